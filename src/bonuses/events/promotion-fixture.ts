/*
 * Builds store state in which one bonus promotion is running. The updater from withPromotion
 * replaces the entities of both the promotions and the availabilities, so entries put there before
 * are lost, while the other fields of both slices stay. The availability points at the promotion
 * through targetId 1.
 */
import type { RootState } from "#core/store/root-state.ts";
import { MAX_DATE_STRING } from "#core/time/time-constants.ts";
import { AvailabilityTarget } from "#shop/shop-records.ts";
import { BonusPromotionType } from "../promotion-records.ts";
import type { CurrentBonusPromotion } from "./bonus-promotion-selectors.ts";

/**
 * The id has to agree with the map key and the targetId in withPromotion, or the two records no
 * longer belong together.
 */
export const promotionOf = (bonusType: string, percentage: number): CurrentBonusPromotion => ({
  id: 1,
  key: "",
  state: "started",
  priority: 1,
  percentage,
  bonusType,
  type: BonusPromotionType.CREDITS,
  endingAt: MAX_DATE_STRING,
});

/** Lets bonuses of the type pay so many per cent more. */
export const withPromotion = (bonusType: string, percentage: number) => (state: RootState) =>
  state
    .update("bonusPromotions", (promotions) => ({
      ...promotions,
      entities: new Map([[1, promotionOf(bonusType, percentage)]]),
    }))
    .update("availabilities", (availabilities) => ({
      ...availabilities,
      entities: new Map([
        [
          1,
          { id: 1, targetId: 1, targetType: AvailabilityTarget.BONUS_PROMOTION, endingAt: MAX_DATE_STRING },
        ],
      ]),
    }));
