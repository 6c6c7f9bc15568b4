import { path, sendRequest } from "#core/api/request.ts";
import type { ApiSlotBattle, ApiSlotBattleDetails } from "#core/data/competition-records.ts";

export const slotBattleApi = {
  /** The next one, once it is announced, or else the one that runs or has run last. */
  fetchSlotBattle: () => sendRequest<{ slotbattle: ApiSlotBattle | null }>("GET", path`v2/slotbattle`),
  fetchSlotBattleDetails: (battleId: number) =>
    sendRequest<{ slotbattleDetails: ApiSlotBattleDetails }>("GET", path`v2/slotbattle/${battleId}/details`),
};
