import type { ApiBonus } from "#bonuses/bonus-records.ts";
import { path, sendRequest } from "#core/api/request.ts";

export const slotToursApi = {
  /** Gives the bonus for the goals that were reached. */
  endTour: (userSlotTourId: number) =>
    sendRequest<{ bonus: ApiBonus<"slot_tour"> }>("POST", path`v2/user_slot_tours/${userSlotTourId}/end`),
};
