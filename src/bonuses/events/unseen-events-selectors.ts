import { createSelector } from "@reduxjs/toolkit";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { selectSeenArcadeRoomIds } from "#competitions/arcade-room/arcade-room-state.ts";
import { unseenMysteriesCount } from "../mysteries/mysteries-selectors.ts";
import { BonusPromotionSelectors } from "./bonus-promotion-selectors.ts";
import { selectPromotionSeenIds } from "./bonus-promotions-state.ts";

/** How many events there are that the player hasn't met on their page yet. */
export const unseenEventsCount = createSelector(
  [
    BonusPromotionSelectors.getCurrentBonusPromotionsByTypeIds,
    selectPromotionSeenIds,
    ArcadeRoomSelectors.notRetiredArcadeRooms,
    selectSeenArcadeRoomIds,
    unseenMysteriesCount,
  ],
  (promotionIds, seenPromotionIds, rooms, seenRoomIds, mysteriesCount) =>
    promotionIds.filter((id) => !seenPromotionIds.includes(id)).length +
    rooms.filter(({ id }) => !seenRoomIds.includes(id)).length +
    mysteriesCount,
);
