import { type ReactNode, useContext, useLayoutEffect, useMemo, useRef, useSyncExternalStore } from "react";
import { Provider, useStore } from "react-redux";
import { PlaceInGroup } from "./transition-group.tsx";

/**
 * A screen on its way out still shows what the player has left, though the state may have forgotten it already: without
 * this, another tab or an empty form would flash up at the last moment.
 */
export function LeftBehind({ children }: { children: ReactNode }) {
  const { isIn } = useContext(PlaceInGroup);
  const store = useStore();
  const state = useSyncExternalStore(store.subscribe, store.getState);
  const lastSeen = useRef(state);
  useLayoutEffect(() => {
    if (isIn) lastSeen.current = state;
  }, [isIn, state]);
  const shown = useMemo(
    () => (isIn ? store : { ...store, getState: () => lastSeen.current, subscribe: () => () => {} }),
    [isIn, store],
  );
  return <Provider store={shown}>{children}</Provider>;
}
