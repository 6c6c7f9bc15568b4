/*
 * Keeps on the device which promotions the player has seen. After login the stored ids are added
 * to the state, and from then on each setPromotionSeenIds writes the state's list back.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isListOf, isNumber } from "#core/utils/shapes.ts";
import { BonusPromotionsSlice, selectPromotionSeenIds } from "./bonus-promotions-state.ts";

const { setPromotionSeenIds } = BonusPromotionsSlice.actions;

const PROMOTION_SEEN_IDS = storedKey("PROMOTION_SEEN_IDS", isListOf(isNumber));

export const bonusPromotionsStorage: FeatureStorage = {
  afterLogin: (dispatch) =>
    dispatch(setPromotionSeenIds({ promotionSeenIds: LocalStore.getList(PROMOTION_SEEN_IDS, []) })),

  persist: actionTable((on) => {
    // Stores the merged list from the state, as the payload may hold only the newest ids.
    on(setPromotionSeenIds, (state) => LocalStore.setList(PROMOTION_SEEN_IDS, selectPromotionSeenIds(state)));
  }),
};
