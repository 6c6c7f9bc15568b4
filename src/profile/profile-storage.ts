import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { isNullable, isOptional, isRecordWith, isText } from "#core/utils/shapes.ts";
import { avatarChange, currentUserProfileUpdateSuccess } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

const AVATAR_AND_NAME = storedKey(
  "AVATAR_AND_NAME",
  isRecordWith<{ name?: string | null; avatarUrl?: string | null }>({
    name: isOptional(isNullable(isText)),
    avatarUrl: isOptional(isNullable(isText)),
  }),
);

export const profileStorage: FeatureStorage = {
  persist: actionTable((on) => {
    on([currentUserProfileUpdateSuccess, avatarChange], (state) =>
      LocalStore.setObject(AVATAR_AND_NAME, pluck(selectCurrentUser(state), ["name", "avatarUrl"])),
    );
  }),
};
