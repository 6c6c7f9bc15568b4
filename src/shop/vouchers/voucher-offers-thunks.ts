/** What comes with a voucher, by what it opens. The lobby can do without this code. */
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { beginBonusRecipe } from "#bonuses/recipes/open-bonus-recipe-thunks.ts";
import { fetchInAppSurvey } from "#bonuses/surveys/fetch-in-app-survey-thunks.ts";
import { SlotTourThunks } from "#competitions/slot-tours/slot-tours-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { fetchSpecialDeal } from "../deals/special-deal-thunks.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "../shop-records.ts";

type Fetch = (voucher: UserVoucherRecord, isAskedFor?: boolean) => AppThunk<Promise<void>>;

/** The recipe has begun already while its bonus waits. Of one that was collected, the server tells whether it comes again. */
const beginRecipe: Fetch =
  ({ id, state, target }, isAskedFor) =>
  async (dispatch, getState) => {
    const bonus = BonusGroupSelectors.selectBonusByBonusRecipeId(target.id)(getState());
    const isWaiting = bonus !== undefined && bonus.claimState !== "CLAIMED";
    if (state === VoucherState.SEEN && !isWaiting)
      await dispatch(beginBonusRecipe(target.id, id, isAskedFor));
  };

const fetchSpecialDealOf: Fetch = ({ target }) => fetchSpecialDeal(target.id);

const offers: { readonly [Type in VoucherTarget]?: Fetch } = {
  [VoucherTarget.SPECIAL_DEAL_COINPACK]: fetchSpecialDealOf,
  [VoucherTarget.SPECIAL_DEAL_TICKET]: fetchSpecialDealOf,
  [VoucherTarget.MYSTERY]: ({ target }) => MysteryThunks.fetchMysteryForVoucher(target.id),
  [VoucherTarget.BONUS_RECIPE]: beginRecipe,
  [VoucherTarget.IN_APP_SURVEY]: ({ target }) => fetchInAppSurvey(target.id),
  [VoucherTarget.SLOT_TOUR]: ({ target }) => SlotTourThunks.fetch(target.id),
};

/** The player hears why there is none only when the player has asked for it. */
export const fetchOffer: Fetch = (voucher, isAskedFor) => async (dispatch) => {
  const fetch = lookUp(offers, voucher.target.type);
  if (fetch) await dispatch(fetch(voucher, isAskedFor));
};
