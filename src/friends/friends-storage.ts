/*
 * Carries the invite link from one run to the next: a received link is written to local storage,
 * and after login a stored one returns to the state as the old link, leaving the new link's place
 * free.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isText } from "#core/utils/shapes.ts";
import { inviteLinkReceive, inviteLinkRestore } from "./friends-actions.ts";

const INVITE_LINK = storedKey("INVITE_LINK", isText);

export const friendsStorage: FeatureStorage = {
  afterLogin(dispatch) {
    const inviteLink = LocalStore.getString(INVITE_LINK, undefined);
    if (inviteLink) dispatch(inviteLinkRestore({ inviteLink }));
  },
  persist: actionTable((on) => {
    on(inviteLinkReceive, (_, { inviteLink }) => LocalStore.setString(INVITE_LINK, inviteLink));
  }),
};
