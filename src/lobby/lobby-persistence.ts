/*
 * Writes to local storage that the high-roller onboarding has been seen, whenever the action
 * saying so comes by.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { uiLobbyHighrollerOnboardingSeen } from "./state/ui-lobby-actions.ts";

export const lobbyPersistence = actionTable<RootState>((on) => {
  on(uiLobbyHighrollerOnboardingSeen, () =>
    LocalStore.setBoolean("HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING", true),
  );
});
