/** Whether other players see the player's VIP status. */
import { ApiClient } from "#core/api/api-client.ts";
import { SUBSCRIPTION_SERVER_UPDATE_DELAY_MS } from "#core/constants.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserProfileUpdateSuccess } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";

/**
 * A player whose profile doesn't carry the value yet counts as not public.
 */
export const hasPublicVipLevel = (state: RootState) => selectCurrentUser(state).publicVipLevel ?? false;

/**
 * The state changes at once and the server hears of it later. Toggles in a burst share one named
 * timer, and the value from before the first of them has to be the one compared: two toggles from
 * false end at false again, and nothing is sent.
 */
export const togglePublicVipLevel = (): AppThunk => (dispatch, getState) => {
  const publicVipLevelBeforeUpdate = hasPublicVipLevel(getState());
  dispatch(currentUserProfileUpdateSuccess({ publicVipLevel: !publicVipLevelBeforeUpdate }));
  NamedTimers.postponeTimer(
    "PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER",
    SUBSCRIPTION_SERVER_UPDATE_DELAY_MS,
    updatePublicVipLevelOnServer(publicVipLevelBeforeUpdate),
  );
};

export const updatePublicVipLevelOnServer =
  (publicVipLevelBeforeUpdate: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read when the timer runs out, so it is the outcome of the whole burst.
    const publicVipLevel = hasPublicVipLevel(getState());
    if (publicVipLevel === publicVipLevelBeforeUpdate) return;
    try {
      await ApiClient.updatePublicVipLevel(publicVipLevel);
    } catch {
      const update = updatePublicVipLevelOnServer(publicVipLevelBeforeUpdate);
      // When a newer change is already waiting, it takes over, together with the older starting
      // value, which the server still holds. Undoing here would overwrite what the player has
      // chosen since.
      if (NamedTimers.leaveToNewer("PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER", update)) return;
      dispatch(currentUserProfileUpdateSuccess({ publicVipLevel: publicVipLevelBeforeUpdate }));
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };
