import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { AvatarsSlice } from "../avatars-state.ts";
import { avatarChange } from "../current-user-actions.ts";
import { type AvatarRecord, mapApiUserAvatar } from "../profile-records.ts";

const { userAvatarsReceive, userAvatarAdd } = AvatarsSlice.actions;

/** Where the player was when an avatar became the active one. */
export const AvatarOrigin = { AVATAR_INFO: "avatar_info" } as const;
type AvatarOriginName = (typeof AvatarOrigin)[keyof typeof AvatarOrigin];

/** Gives whether the avatars are those that the server has now. */
const fetchUserAvatars = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  try {
    const answer = await ApiClient.fetchUserAvatars();
    const factor = selectSystem(getState()).display?.imageFactor;
    const userAvatars = answer.userAvatars.map((avatar) => mapApiUserAvatar(avatar, factor, Date.now()));
    dispatch(userAvatarsReceive({ userAvatars }));
    return true;
  } catch {
    return false;
  }
};

/** Takes one of the avatars that have dropped into the player's collection. */
const chooseAvatar =
  (userAvatarId: number, avatar: AvatarRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const answer = await ApiClient.chooseAvatar(userAvatarId, avatar.id);
      const factor = selectSystem(getState()).display?.imageFactor;
      dispatch(userAvatarAdd({ userAvatar: mapApiUserAvatar(answer.userAvatar, factor, Date.now()) }));
      dispatch(UiActions.showPopup("avatar-info", { userAvatarId }));
    } catch {
      dispatch(UiActions.showPopup("avatar-add-error"));
    }
  };

/** From now on everybody sees the player with this face. */
const activateAvatar =
  ({ imageUrl }: AvatarRecord, userAvatarId: number, origin: AvatarOriginName): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await ApiClient.activateAvatar(userAvatarId, origin);
      if (imageUrl) dispatch(avatarChange({ avatarUrl: imageUrl }));
    } catch {
      dispatch(UiActions.showPopup("avatar-add-error"));
    }
  };

export const AvatarThunks = { fetchUserAvatars, chooseAvatar, activateAvatar };
