/*
 * Hands the store this folder's one reducer, under the key `ui`.
 */
import { uiReducer } from "./ui-state.ts";

export const overlaysReducers = {
  ui: uiReducer,
};
