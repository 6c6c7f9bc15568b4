import { path, sendRequest } from "#core/api/request.ts";
import { isNullable, isOptional, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiSlotBattle, ApiSlotBattleDetails } from "../competition-records.ts";

export const slotBattleApi = {
  /** The next one, once it is announced, or else the one that runs or has run last. */
  fetchSlotBattle: () =>
    sendRequest(
      "GET",
      path`v2/slotbattle`,
      {},
      { slotbattle: isOptional(isNullable(isRecordOf<ApiSlotBattle>)) },
    ),
  fetchSlotBattleDetails: (battleId: number) =>
    sendRequest(
      "GET",
      path`v2/slotbattle/${battleId}/details`,
      {},
      { slotbattleDetails: isRecordOf<ApiSlotBattleDetails> },
    ),
};
