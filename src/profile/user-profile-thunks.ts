/** Names and faces of players. A list asks for all of its players in the same moment, so one answer brings them. */
import { ApiClient } from "#core/api/api-client.ts";
import { isServerOut } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { mapApiPublicUserProfile } from "./profile-records.ts";
import { selectUserProfileById, UserProfilesSlice } from "./user-profiles-state.ts";

/** Those asked for in this moment, and what settles with their answer. */
let collection: { userIds: number[]; answer: Promise<void> } | undefined;

/** Settles when name and face of the player are there, or the server has none. Rejects when no answer came. */
const loadUserProfile =
  (userId: number): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    if (selectUserProfileById(userId)(getState())) return Promise.resolve();
    return dispatch(requestUserProfile(userId));
  };

/** Several lists may show the same players, and ask for them at the same time. */
const requestUserProfile = (userId: number): AppThunk<Promise<void>> =>
  asOneWish(`fetch user profile ${userId}`, (dispatch) => {
    collection ??= dispatch(beginCollection());
    collection.userIds.push(userId);
    return collection.answer;
  });

const beginCollection = (): AppThunk<NonNullable<typeof collection>> => (dispatch) => {
  const userIds: number[] = [];
  const answer = Promise.resolve().then(() => {
    collection = undefined;
    return dispatch(requestUserProfiles(userIds));
  });
  return { userIds, answer };
};

const requestUserProfiles =
  (userIds: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { userProfiles } = await ApiClient.fetchUserProfiles(userIds);
      const factor = selectSystem(getState()).display?.imageFactor;
      dispatch(
        UserProfilesSlice.actions.userProfilesReceive({
          userProfiles: userProfiles.map((profile) => mapApiPublicUserProfile(profile, factor)),
        }),
      );
    } catch (error) {
      if (isServerOut(error)) throw error;
    }
  };

/** Settles when name and face of the player are there, or can't be had. */
const fetchUserProfileIfNeeded =
  (userId: number): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(loadUserProfile(userId)).catch(() => {});

export const UserProfileThunks = { loadUserProfile, fetchUserProfileIfNeeded };
