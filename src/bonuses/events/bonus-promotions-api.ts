import { path, sendRequest } from "#core/api/request.ts";
import type { ApiBonusPromotion } from "#core/data/promotion-records.ts";
import { isList } from "#core/utils/shapes.ts";

export const bonusPromotionsApi = {
  /** Those that run now, and those to come. The availabilities tell from when to when. */
  fetchBonusPromotions: () =>
    sendRequest("GET", path`v2/bonus_promotions`, {}, { bonusPromotions: isList<ApiBonusPromotion> }),
};
