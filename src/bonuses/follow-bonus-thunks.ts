/** A bonus is the player's, however the app has heard of it: what it has to do, and to tell, then. */
import type { AppThunk } from "#core/store/root-state.ts";
import { Reminders } from "#device/notifications/reminders-thunks.ts";
import { AvatarThunks } from "#profile/avatars/avatars-thunks.ts";
import { goOnWithLevel } from "#profile/levels/new-level-thunks.ts";
import { type BonusRecord, bonusHasAvatar } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";

/** Settles when all is told. Nobody has to wait for that. */
export const followBonus =
  (bonus: BonusRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // From now on the way to the profile counts them.
    if (bonusHasAvatar(bonus)) dispatch(AvatarThunks.fetchUserAvatars());
    if (bonus.type === "level_up") await dispatch(goOnWithLevel(bonus.userLevelId));
    // The next one comes tomorrow, for one day more in a row, unless today's has taken the place of yesterday's.
    if (bonus.type === "daily" && !BonusSelectors.isDailyBonusClaimable(getState()))
      dispatch(Reminders.updateAfterClaimedDailyBonus(bonus.loginStreak));
  };
