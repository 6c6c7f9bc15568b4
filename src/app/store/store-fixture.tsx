/** Shows components as in a state of one's choice, in tests and in the gallery. */
import { configureStore, createAction } from "@reduxjs/toolkit";
import { type ReactNode, useState } from "react";
import { Provider } from "react-redux";
import { rootReducer } from "#app/lists/root-reducer.ts";
import type { AppMiddleware, RootState } from "#core/store/root-state.ts";
import { getDisplayProperties } from "#device/display.ts";

type Change = (state: RootState) => RootState;

const change = createAction<Change>("CHANGE");

/** A store whose state can be changed without the actions that lead there. */
export function createFreeStore(first: Change, middlewares: readonly AppMiddleware[] = []) {
  const store = configureStore({
    reducer: (state: RootState | undefined, action) => {
      const next = rootReducer(state, action);
      return change.match(action) ? action.payload(next) : next;
    },
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(middlewares),
  });
  const changeState = (by: Change) => void store.dispatch(change(by));
  changeState((state) =>
    state.update("system", (system) => ({ ...system, display: getDisplayProperties() })),
  );
  changeState(first);
  return { store, changeState };
}

export function WithState({ change, children }: { change: Change; children: ReactNode }) {
  const [{ store }] = useState(() => createFreeStore(change));
  return <Provider store={store}>{children}</Provider>;
}
