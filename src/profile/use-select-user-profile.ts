import { useAppSelector } from "#core/store/hooks.ts";
import { selectUserProfileById } from "./user-profiles-state.ts";

/** Name and face of a player; nothing until the server has told them. */
export const useSelectUserProfile = (userId: number) => useAppSelector(selectUserProfileById(userId));
