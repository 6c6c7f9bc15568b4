import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";

/** What is open on the game's own screen. */
export interface UiGameState {
  /** The dialog in which the player chooses a bet. */
  renderBetSelect: boolean;
  isMenuShown: boolean;
  isDrawerFoldedOut: boolean;
}

const initialState: UiGameState = { renderBetSelect: false, isMenuShown: false, isDrawerFoldedOut: false };

export const selectUiGame =
  <Field extends keyof UiGameState>(field: Field) =>
  (state: RootState) =>
    state.get("uiGame")[field];

function closePanels(state: UiGameState) {
  state.renderBetSelect = false;
  state.isMenuShown = false;
}

export const UiGameSlice = createSlice({
  name: "uiGame",
  initialState,
  reducers: {
    uiGameBetSelectUpdate(state, { payload }: PayloadAction<{ enabled: boolean }>) {
      state.renderBetSelect = payload.enabled;
    },
    uiGameMenuUpdate(state, { payload }: PayloadAction<{ enabled: boolean }>) {
      state.isMenuShown = payload.enabled;
    },
    /** The drawer stays as the player has left it, in the next game too. */
    uiGameDrawerStateUpdate(state, { payload }: PayloadAction<{ isFoldedOut: boolean }>) {
      state.isDrawerFoldedOut = payload.isFoldedOut;
    },
    /** The player has touched the game itself, which the page around it doesn't hear. */
    wrapperSlotClicked: closePanels,
  },
  extraReducers: (builder) => {
    builder.addCase(GamePlayActions.enter, closePanels);
  },
});
