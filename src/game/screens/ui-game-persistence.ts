/*
 * Writes the drawer's state to local storage at each uiGameDrawerStateUpdate, under the key that
 * uiGameRestore reads at the start.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { UiGameSlice } from "./ui-game-state.ts";

export const uiGamePersistence = actionTable<RootState>((on) => {
  on(UiGameSlice.actions.uiGameDrawerStateUpdate, (_, { isFoldedOut }) =>
    LocalStore.setBoolean("UI_GAME_DRAWER_OPEN", isFoldedOut),
  );
});
