import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber, isText } from "#core/utils/shapes.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { inviteLinkReceive, inviteLinkRestore } from "./friends-actions.ts";

const INVITE_LINK = storedKey("INVITE_LINK", isText);
/** Whose link it is: another account on this device would make friends for the one before. */
const INVITE_LINK_USER_ID = storedKey("INVITE_LINK_USER_ID", isNumber);

export const friendsStorage: FeatureStorage = {
  afterLogin(dispatch, getState) {
    if (LocalStore.getNumber(INVITE_LINK_USER_ID, undefined) !== selectCurrentUserId(getState())) return;
    const inviteLink = LocalStore.getString(INVITE_LINK, undefined);
    if (inviteLink) dispatch(inviteLinkRestore({ inviteLink }));
  },
  persist: actionTable((on) => {
    on(inviteLinkReceive, (state, { inviteLink }) => {
      const userId = selectCurrentUserId(state);
      if (userId === undefined) return;
      LocalStore.setString(INVITE_LINK, inviteLink);
      LocalStore.setNumber(INVITE_LINK_USER_ID, userId);
    });
  }),
};
