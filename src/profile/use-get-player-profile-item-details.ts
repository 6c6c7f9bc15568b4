import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserId } from "./current-user-state.ts";
import { PlayerProfileThunks } from "./player-profile-thunks.ts";

/** What waits in the player's own profile, and the way there. */
export function useGetPlayerProfileItemDetails() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectCurrentUserId);
  const friendRequestsCount = useAppSelector((state) => state.get("friends").get("requestsCount"));
  return {
    playerProfileCount: friendRequestsCount,
    handleAction: () => {
      if (userId !== undefined) dispatch(PlayerProfileThunks.show(userId));
    },
  };
}
