import type { ApiBonus } from "#bonuses/bonus-records.ts";
import { path, sendRequest } from "#core/api/request.ts";
import type { ApiSlotTour, UserSlotTourRecord } from "#core/data/competition-records.ts";
import type { UserBalances } from "#core/data/player-records.ts";

export interface StartedTour {
  user: UserBalances;
  userSlotTour: UserSlotTourRecord;
}

export const slotToursApi = {
  fetchTourById: (slotTourId: number) =>
    sendRequest<{ slotTour: ApiSlotTour }>("GET", path`v2/slot_tours/${slotTourId}`),

  /** Without a tour when the player is on none. */
  fetchCurrentTour: () =>
    sendRequest<{ userSlotTour?: UserSlotTourRecord | null }>("GET", path`v2/user_slot_tours/current`),

  /** The server chooses a tour that is worth the tickets. */
  startStandardTour: (ticketCost: number) =>
    sendRequest<StartedTour>("POST", path`v2/user_slot_tours`, { ticketCost }),

  startSpecialTour: (slotTourId: number, userVoucherId: number) =>
    sendRequest<StartedTour>("POST", path`v2/slot_tours/${slotTourId}/user_slot_tours`, { userVoucherId }),

  /** Gives the bonus for the goals that were reached. */
  endTour: (userSlotTourId: number) =>
    sendRequest<{ bonus: ApiBonus<"slot_tour"> }>("POST", path`v2/user_slot_tours/${userSlotTourId}/end`),
};
