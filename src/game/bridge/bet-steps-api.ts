import { path, sendRequest } from "#core/api/request.ts";
import type { Supplier } from "#core/data/game-records.ts";

export const betStepsApi = {
  /** The total bets that a supplier's games offer at the player's level. */
  fetchBetStepsList: (supplier: Supplier) =>
    sendRequest<{ betStepList: { entries: number[]; levelId: number } }>(
      "GET",
      path`v2/bet_steps/${supplier}`,
    ),
};
