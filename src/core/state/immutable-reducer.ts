/** Reducers of the slices that are immutable maps; the newer slices are made by the toolkit's `createSlice`. */
import type { Action, Reducer } from "@reduxjs/toolkit";

interface ActionCreator {
  (...args: never[]): { payload: unknown };
  type: string;
}

type PayloadOf<Creator extends ActionCreator> = ReturnType<Creator>["payload"];

type On<State> = <Creator extends ActionCreator>(
  creators: Creator | readonly Creator[],
  change: (state: State, payload: PayloadOf<Creator>) => State,
) => void;

/**
 * Builds a reducer from one line per action: `on(actionCreator, (state, payload) => newState)`.
 * The compiler checks the payload against the action, and the result against the slice.
 */
export function immutableReducer<State>(
  initialState: State,
  describe: (on: On<State>) => void,
): Reducer<State> {
  const changes = new Map<string, (state: State, payload: never) => State>();
  describe((creators, change) => {
    for (const creator of [creators].flat() as ActionCreator[]) {
      if (changes.has(creator.type)) throw new Error(`Two changes for ${creator.type}`);
      changes.set(creator.type, change as (state: State, payload: never) => State);
    }
  });
  return (state = initialState, action: Action) => {
    const change = changes.get(action.type);
    return change ? change(state, (action as { payload?: unknown }).payload as never) : state;
  };
}
