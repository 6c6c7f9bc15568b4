/*
 * Keeps parts of the profile in local storage: name and avatar, and the ids of the avatar drops
 * already seen. The ids are put back into the state before the first screen; name and avatar are
 * only written here. Writing follows the actions that change these values and takes them from the
 * state.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { isListOf, isNullable, isNumber, isOptional, isRecordWith, isText } from "#core/utils/shapes.ts";
import { AvatarsSlice, selectSeenAvatarDropIds } from "./avatars-state.ts";
import { avatarChange, currentUserProfileUpdateSuccess } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

/**
 * Either field may be missing, null or text.
 */
const AVATAR_AND_NAME = storedKey(
  "AVATAR_AND_NAME",
  isRecordWith<{ name?: string | null; avatarUrl?: string | null }>({
    name: isOptional(isNullable(isText)),
    avatarUrl: isOptional(isNullable(isText)),
  }),
);

const { avatarDropsSee, seenAvatarDropsRestore } = AvatarsSlice.actions;
const AVATAR_DROPS_SEEN = storedKey("AVATAR_DROPS_SEEN", isListOf(isNumber));

export const profileStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    // With nothing stored the list is empty, and the restore is dispatched all the same.
    const seenAvatarDropIds = LocalStore.getList(AVATAR_DROPS_SEEN, []);
    dispatch(seenAvatarDropsRestore({ seenAvatarDropIds }));
  },
  persist: actionTable((on) => {
    on([currentUserProfileUpdateSuccess, avatarChange], (state) =>
      LocalStore.setObject(AVATAR_AND_NAME, pluck(selectCurrentUser(state), ["name", "avatarUrl"])),
    );
    // Stores the whole list of seen ids, not just those the action brought.
    on(avatarDropsSee, (state) => LocalStore.setList(AVATAR_DROPS_SEEN, selectSeenAvatarDropIds(state)));
  }),
};
