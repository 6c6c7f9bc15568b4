import { createBalanceAction } from "#core/state/balance-action.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { ArcadeSubmissionRecord } from "./arcade-room-records.ts";

/** The points are on the leaderboard, and the tickets are spent. */
export const submitScoreSuccess = createBalanceAction<{
  submission: ArcadeSubmissionRecord;
  user: UserBalances;
}>("arcadeRoom/submitScoreSuccess");
