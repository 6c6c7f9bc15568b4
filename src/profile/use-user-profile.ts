import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { useSelectUserProfile } from "./use-select-user-profile.ts";
import { UserProfileThunks } from "./user-profile-thunks.ts";

/** As `useSelectUserProfile`, and asks the server for a player whom nobody has asked for yet. */
export function useUserProfile(userId: number) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId)), [dispatch, userId]);
  return useSelectUserProfile(userId);
}
