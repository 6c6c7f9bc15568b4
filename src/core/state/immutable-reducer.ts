/**
 * Reducers of the slices that are immutable maps; the newer slices are made by the toolkit's `createSlice`.
 * Declare such a slice's fields at its initial value, `Map<{ … }>({ … })`: comparing two types of maps takes
 * the compiler seconds.
 */
import type { Action, Reducer } from "@reduxjs/toolkit";
import { actionTable, type On } from "./action-table.ts";

/**
 * Builds a reducer from one line per action: `on(actionCreator, (state, payload) => newState)`.
 * The compiler checks the payload against the action, and the result against the slice.
 */
export function immutableReducer<State extends object>(
  initialState: State,
  describe: (on: On<State, State>) => void = () => {},
): Reducer<State> {
  const change = actionTable(describe);
  return (state = initialState, action: Action) => change(state, action) ?? state;
}
