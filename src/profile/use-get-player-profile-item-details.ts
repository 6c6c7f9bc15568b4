/*
 * Gives the profile entry its counter, its bonus flag and its click action. The hook reads the
 * waiting bonus, new avatars, friend requests and the current highlight from the store; the action
 * then opens the one that ranks first, and the plain profile if nothing waits.
 */
import { BonusHooks } from "#bonuses/rewards/bonus-hooks.ts";
import { selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { AvatarSelectors } from "./avatars-state.ts";
import { PlayerProfileThunks } from "./player-profile-thunks.ts";

/** What waits in the player's own profile, and the way to what comes first. */
export function useGetPlayerProfileItemDetails() {
  const dispatch = useAppDispatch();
  const { overlayType, bonusId } = BonusHooks.useSelectConnectBonusOverlayProps();
  const newAvatarsCount = useAppSelector(AvatarSelectors.selectNewAvatarsCount);
  const friendRequestsCount = useAppSelector((state) => state.get("friends").get("requestsCount"));
  const isHighlighted = useAppSelector((state) => selectCurrent(state)?.type === "LOBBY_PROFILE_ITEM");

  // Both are needed to open the bonus overlay. Comparing with undefined lets an id of 0 count.
  const hasConnectBonus = overlayType !== undefined && bonusId !== undefined;
  // The order of the branches is the ranking: with 2 new avatars and 3 friend requests the avatars
  // open.
  const handleAction = () => {
    if (hasConnectBonus) dispatch(UiActions.showOverlay(overlayType, { bonusId }));
    // The tour leads to the name first.
    else if (isHighlighted) dispatch(PlayerProfileThunks.showOverlay());
    else if (newAvatarsCount > 0) dispatch(PlayerProfileThunks.showOverlay("avatars"));
    else if (friendRequestsCount > 0) dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
    else dispatch(PlayerProfileThunks.showOverlay());
  };
  // The bonus is not part of the number: 2 avatars and 3 requests give 5, with or without it.
  return { playerProfileCount: friendRequestsCount + newAvatarsCount, hasConnectBonus, handleAction };
}
