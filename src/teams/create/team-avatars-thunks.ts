/*
 * Fetches the selectable team pictures and stores them as a map from key to address, in the order
 * of the answer. That order matters, as the team form falls back to the first key.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { chooseImage } from "#core/api/api-images.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { AvatarsSlice } from "#profile/avatars-state.ts";

const { teamAvatarsReceive, teamAvatarsMiss } = AvatarsSlice.actions;

/** The pictures that a team can choose from. Those known already do until the next time. */
export const fetchTeamAvatars = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(teamAvatarsMiss(false));
  try {
    const answer = await ApiClient.fetchTeamAvatars();
    const factor = selectSystem(getState()).display?.imageFactor;
    const teamAvatars = answer.teamAvatars.flatMap((avatar): [string, string][] => {
      const url = chooseImage(avatar, "image", factor);
      // An avatar without a suitable image adds nothing to the list, so no key leads to an empty
      // address.
      return url ? [[avatar.key, url]] : [];
    });
    dispatch(teamAvatarsReceive({ teamAvatars: new Map(teamAvatars) }));
  } catch {
    dispatch(teamAvatarsMiss(true));
  }
};
