import { path, sendRequest } from "#core/api/request.ts";
import { isList } from "#core/utils/shapes.ts";
import type { ApiBonusPromotion } from "../promotion-records.ts";

export const bonusPromotionsApi = {
  /** Those that run now, and those to come. The availabilities tell from when to when. */
  fetchBonusPromotions: () =>
    sendRequest("GET", path`v2/bonus_promotions`, {}, { bonusPromotions: isList<ApiBonusPromotion> }),
};
