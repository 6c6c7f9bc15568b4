import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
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

/** On phones the drawer lies on the game's name and bet, on tablets beside them. */
export const isDrawerInTheWay = (state: RootState) =>
  state.get("uiGame").isDrawerFoldedOut && !selectHasTabletLayout(state);

/** The player reads something that lies on the game. The drawer is only a way to other screens. */
export const isPanelOpen = (state: RootState) => {
  const { renderBetSelect, isMenuShown } = state.get("uiGame");
  return renderBetSelect || isMenuShown;
};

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
    /** Where there is room, the drawer stays as the player has left it, in the next game too. */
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
