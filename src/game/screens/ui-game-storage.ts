/*
 * Keeps the drawer as it was from one start to the next: it is read before the first screen and
 * written at each update. Both ways use the same action.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { UiGameSlice } from "./ui-game-state.ts";

const { uiGameDrawerStateUpdate } = UiGameSlice.actions;

/**
 * Shared by reading and writing, so that the two can't drift apart in name or type.
 */
const UI_GAME_DRAWER_OPEN = storedKey("UI_GAME_DRAWER_OPEN", isBoolean);

export const uiGameStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const isFoldedOut = LocalStore.getBoolean(UI_GAME_DRAWER_OPEN, false);
    dispatch(uiGameDrawerStateUpdate({ isFoldedOut }));
  },

  persist: actionTable((on) => {
    on(uiGameDrawerStateUpdate, (_, { isFoldedOut }) =>
      LocalStore.setBoolean(UI_GAME_DRAWER_OPEN, isFoldedOut),
    );
  }),
};
