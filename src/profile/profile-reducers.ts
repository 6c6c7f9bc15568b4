/*
 * Gathers the reducers of the profile feature under their state keys. Selectors read by these
 * names, such as `state.get("userProfiles")`, so a key can't be renamed here alone.
 */
import { AvatarsSlice } from "./avatars-state.ts";
import { currentUserReducer } from "./current-user-state.ts";
import { levelReducer } from "./level-state.ts";
import { PlayerProfilesSlice } from "./player-profiles-state.ts";
import { uiUserProfileReducer } from "./ui-user-profile-state.ts";
import { UserProfilesSlice } from "./user-profiles-state.ts";

export const profileReducers = {
  avatars: AvatarsSlice.reducer,
  currentUser: currentUserReducer,
  level: levelReducer,
  playerProfiles: PlayerProfilesSlice.reducer,
  uiUserProfile: uiUserProfileReducer,
  userProfiles: UserProfilesSlice.reducer,
};
