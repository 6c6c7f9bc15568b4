import { path, sendRequest } from "#core/api/request.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { Supplier } from "#lobby/state/game-records.ts";

export const betStepsApi = {
  /** The total bets that a supplier's games offer at the player's level. */
  fetchBetStepsList: (supplier: Supplier) =>
    sendRequest(
      "GET",
      path`v2/bet_steps/${supplier}`,
      {},
      { betStepList: isRecordOf<{ entries: number[]; levelId: number }> },
    ),
};
