/*
 * Describes the requests for slot tours, each with the shape that its answer must have. Reading a
 * tour and reading the player's own run of it are separate calls, and so are the two ways to start
 * one, by tickets or by voucher. The ids differ accordingly: `slotTourId` names the tour,
 * `userSlotTourId` one player's run of it.
 */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import { path, sendRequest } from "#core/api/request.ts";
import { sendOnce } from "#core/api/send-until-heard.ts";
import { isNullable, isOptional, isRecordOf } from "#core/utils/shapes.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { ApiSlotTour, UserSlotTourRecord } from "../competition-records.ts";

/**
 * Both ways to start a tour answer with this, so the new balances and the new tour arrive
 * together.
 */
export interface StartedTour {
  user: UserBalances;
  userSlotTour: UserSlotTourRecord;
}

export const slotToursApi = {
  // The answer is still in the API's form; the `fetch` thunk maps it with the display's image
  // factor before it reaches the state.
  fetchTourById: (slotTourId: number) =>
    sendRequest("GET", path`v2/slot_tours/${slotTourId}`, {}, { slotTour: isRecordOf<ApiSlotTour> }),

  /** Without a tour when the player is on none. */
  fetchCurrentTour: () =>
    sendRequest(
      "GET",
      path`v2/user_slot_tours/current`,
      {},
      { userSlotTour: isOptional(isNullable(isRecordOf<UserSlotTourRecord>)) },
    ),

  /** The server chooses a tour that is worth the tickets. */
  startStandardTour: (ticketCost: number) =>
    sendOnce<StartedTour>(
      "POST",
      path`v2/user_slot_tours`,
      { ticketCost },
      { user: isRecordOf, userSlotTour: isRecordOf },
    ),

  // Here the caller names the tour in the path and pays with a voucher, where a standard tour
  // sends only a ticket cost.
  startSpecialTour: (slotTourId: number, userVoucherId: number) =>
    sendOnce<StartedTour>(
      "POST",
      path`v2/slot_tours/${slotTourId}/user_slot_tours`,
      { userVoucherId },
      { user: isRecordOf, userSlotTour: isRecordOf },
    ),

  /** Gives the bonus for the goals that were reached. */
  endTour: (userSlotTourId: number) =>
    sendOnce(
      "POST",
      path`v2/user_slot_tours/${userSlotTourId}/end`,
      {},
      { bonus: isRecordOf<ApiBonus<"slot_tour">> },
    ),
};
