import type { AppThunk } from "#core/store/root-state.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { BonusGroupSelectors } from "../bonus-group-selectors.ts";
import { offerBonus } from "../offer-bonus-thunks.ts";
import { selectBonusRecipeById } from "./bonus-recipes-state.ts";
import { BonusRecipes } from "./bonus-recipes-thunks.ts";

/** What a voucher opens begins with its recipe, which tells what is to be shown. */
export const beginBonusRecipe =
  (bonusRecipeId: number, userVoucherId: number, isAskedFor = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(BonusRecipes.fetchBonusRecipe(bonusRecipeId));
    await dispatch(BonusClaims.startBonusRecipe(bonusRecipeId, userVoucherId, isAskedFor));
  };

/**
 * The player has asked for the bonus of a recipe. It is collected at once, unless a story leads to it. Rejects when it
 * had not begun yet, and the server doesn't answer.
 */
export const openBonusRecipe =
  (bonusRecipeId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const bonus = BonusGroupSelectors.selectBonusByBonusRecipeId(bonusRecipeId)(getState());
    if (bonus?.claimState === "CLAIMABLE") {
      const recipe = selectBonusRecipeById(bonusRecipeId)(getState());
      if (recipe?.story) return dispatch(offerBonus(bonus));
      await dispatch(BonusClaims.claimById(bonus.id));
      return;
    }
    const voucher = VoucherSelectors.selectBonusRecipeVouchersByTargetId(getState()).get(bonusRecipeId);
    if (voucher) await dispatch(BonusClaims.startBonusRecipe(bonusRecipeId, voucher.id));
  };
