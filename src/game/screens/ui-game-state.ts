import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** What is open on the game's own screen. */
export interface UiGameState {
  /** The dialog in which the player chooses a bet. */
  renderBetSelect: boolean;
  isDrawerFoldedOut: boolean;
}

const initialState: UiGameState = { renderBetSelect: false, isDrawerFoldedOut: false };

export const selectUiGame =
  <Field extends keyof UiGameState>(field: Field) =>
  (state: RootState) =>
    state.get("uiGame")[field];

export const UiGameSlice = createSlice({ name: "uiGame", initialState, reducers: {} });
