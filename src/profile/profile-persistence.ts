/*
 * Writes the player's name and avatar address to local storage when the profile is updated or the
 * avatar changes.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { avatarChange, currentUserProfileUpdateSuccess } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

/**
 * The values come from the current user in the state, not from the action's payload.
 */
export const profilePersistence = actionTable<RootState>((on) => {
  on([currentUserProfileUpdateSuccess, avatarChange], (state) =>
    LocalStore.setObject("AVATAR_AND_NAME", pluck(selectCurrentUser(state), ["name", "avatarUrl"])),
  );
});
