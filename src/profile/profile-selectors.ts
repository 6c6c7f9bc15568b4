/** The player as others see them. */
import { createSelector } from "@reduxjs/toolkit";
import { selectFacebookProfileFacebookId } from "#accounts/connect/profiles-state.ts";
import { NUMBER_OF_RENDERED_BIGGEST_WINS } from "#core/constants.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isGameEmbedded, selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import { selectCurrentUser, selectCurrentUserId } from "./current-user-state.ts";
import { selectPlayerProfiles } from "./player-profiles-state.ts";
import type { BiggestWinRecord } from "./profile-records.ts";

/** What others may see of the player. */
export const userProfile = createSelector(
  [selectCurrentStatus, selectCurrentUser, selectFacebookProfileFacebookId],
  (vipLevelKey, user, facebookId) => ({ ...user, facebookId, ...(user.publicVipLevel && { vipLevelKey }) }),
);

/**
 * One shared list, so that a player without wins gets the same reference after each recalculation.
 */
const noWins: readonly BiggestWinRecord[] = [];

/** The player's own list, with the biggest win of the game that runs. */
export const selectBiggestWins = createSelector(
  [
    selectCurrentUserId,
    selectPlayerProfiles,
    (state: RootState) => (isGameEmbedded(state) ? selectGamePlayGameId(state) : undefined),
    (state: RootState) => state.get("gameStatistics").get("biggestSessionWin"),
  ],
  (userId, profiles, gameId, credits) => {
    // Compared with undefined, so an id of 0 would still be looked up.
    const wins = (userId !== undefined && profiles[userId]?.biggestWins) || noWins;
    // No game runs, or its win is undefined or 0: the stored list goes out as it is, uncut.
    if (gameId === undefined || !credits) return wins;
    const known = wins.find((win) => win.gameId === gameId);
    // An equal win changes nothing either, and the list keeps its reference.
    if (known && known.credits >= credits) return wins;
    // The filter drops the game's older entry and makes a new array, so `sort` doesn't touch the
    // list in the store. With 500 elsewhere and 300 here, a win of 400 gives 500, 400. On a tie
    // the new entry, added last, stays behind.
    return [...wins.filter((win) => win !== known), { credits, gameId }]
      .sort((one, other) => other.credits - one.credits)
      .slice(0, NUMBER_OF_RENDERED_BIGGEST_WINS);
  },
);
