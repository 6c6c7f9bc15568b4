import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiPublicUserProfile } from "#core/data/profile-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { OpenQuestions } from "#core/utils/open-questions.ts";
import { selectUserProfileById, UserProfilesSlice } from "./user-profiles-state.ts";

/** Several lists may show the same players, and ask for them at the same time. */
const questions = new OpenQuestions<number>();

/** Settles when name and face of the player are there, or the server has none. Rejects when no answer came. */
const loadUserProfile =
  (userId: number): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    if (selectUserProfileById(userId)(getState())) return Promise.resolve();
    return questions.share(userId, () => dispatch(requestUserProfile(userId)));
  };

const requestUserProfile =
  (userId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { userProfile } = await ApiClient.fetchUserProfile(userId);
      const factor = selectSystem(getState()).display?.imageFactor;
      const profile = mapApiPublicUserProfile(userProfile, factor);
      dispatch(UserProfilesSlice.actions.userProfileReceive({ userProfile: profile }));
    } catch (error) {
      if (isApiError(error) && !error.status) throw error;
    }
  };

/** Settles when name and face of the player are there, or can't be had. */
const fetchUserProfileIfNeeded =
  (userId: number): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(loadUserProfile(userId)).catch(() => {});

export const UserProfileThunks = { loadUserProfile, fetchUserProfileIfNeeded };
