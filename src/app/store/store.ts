/** The one store: what an action passes on its way to the reducers, and when the screens hear of it. */
import { configureStore, type StoreEnhancer } from "@reduxjs/toolkit";
import { rootReducer } from "#app/lists/root-reducer.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { Emitter } from "#core/utils/emitter.ts";

/**
 * An action passes the middlewares in their order, after the thunk runner. What a middleware does once the
 * later stages have returned therefore runs in the reverse order.
 */
export const createAppStore = (middlewares: readonly AppMiddleware[]) =>
  configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(middlewares),
    enhancers: (defaults) => defaults({ autoBatch: false }).concat(notifyOncePerTurn),
    devTools: import.meta.env.DEV,
  });

/** A game sends many events in a row: the screens hear of them together, once the current turn is over. */
const notifyOncePerTurn: StoreEnhancer = (createStore) => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  const changes = new Emitter<{ CHANGE: [] }>();
  let isPending = false;
  store.subscribe(() => {
    if (isPending) return;
    isPending = true;
    setTimeout(() => {
      isPending = false;
      changes.emit("CHANGE");
    });
  });
  return {
    ...store,
    subscribe(listener) {
      changes.on("CHANGE", listener);
      return () => changes.off("CHANGE", listener);
    },
  };
};
