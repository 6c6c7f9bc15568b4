/*
 * Brings the stored state of the drawer into the store before the first screen, folded in if none
 * is stored.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { UiGameSlice } from "./ui-game-state.ts";

export const uiGameRestore: Restore = {
  beforeFirstScreen(dispatch) {
    const isFoldedOut = LocalStore.getBoolean("UI_GAME_DRAWER_OPEN", false);
    dispatch(UiGameSlice.actions.uiGameDrawerStateUpdate({ isFoldedOut }));
  },
};
