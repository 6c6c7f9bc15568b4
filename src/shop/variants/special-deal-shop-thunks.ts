/** Deals that a voucher has opened to the player. */
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { openSpecialDeals } from "../deals/special-deal-selectors.ts";
import { fetchSpecialDeal } from "../deals/special-deal-thunks.ts";
import { explainShopError } from "../purchase/explain-shop-error-thunks.ts";
import {
  shopSpecialDealCurrencyMismatch,
  shopSpecialDealPurchaseError,
  shopSpecialDealPurchaseStart,
} from "../purchase/purchase-actions.ts";
import { CurrencyMismatchError, isCurrencyError } from "../purchase/purchase-errors.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import type { ActiveSpecialDeal } from "../shop-records.ts";
import { selectShopStatus } from "../shop-state.ts";
import { UserVouchers } from "../vouchers/user-vouchers-thunks.ts";
import { ShopHelpers } from "./shop-helpers.ts";

/** Its shop is set up with the tap on the price, which takes long enough for a second one. */
const purchase = (specialDeal: ActiveSpecialDeal): AppThunk<Promise<void>> =>
  asOneWish(`buy deal ${specialDeal.voucherId}`, async (dispatch) => {
    // Both taps on a deal carry the same voucher id and therefore the same wish.
    dispatch(shopSpecialDealPurchaseStart());
    try {
      // Only a currency mismatch is handled here. Other errors, and a failure of
      // showInStoreCurrency itself, go on to the outer catch, so the caller gets no rejection from
      // either.
      await dispatch(initializeAndBuy(specialDeal)).catch((error: unknown) => {
        if (!(error instanceof CurrencyMismatchError)) throw error;
        return dispatch(showInStoreCurrency(specialDeal));
      });
    } catch (error) {
      if (isCurrencyError(error)) {
        dispatch(explainShopError(error, "SPECIAL_DEAL"));
        dispatch(shopSpecialDealCurrencyMismatch());
      } else dispatch(shopSpecialDealPurchaseError());
    }
  });

/** The store sells in another currency than the deal was shown in: the player decides again. */
const showInStoreCurrency =
  ({ id, voucherId }: ActiveSpecialDeal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Must come before the lookup: the deal passed in still has the old currency.
    await dispatch(fetchSpecialDeal(id));
    dispatch(shopSpecialDealCurrencyMismatch());
    // Looked up by voucher, since the state may have changed during the request. If the deal is
    // gone, no popup opens.
    const specialDeal = openSpecialDeals(getState()).find((deal) => deal.voucherId === voucherId);
    if (specialDeal) dispatch(UiActions.showPopup("special-deal", { specialDeal }));
  };

const initializeAndBuy =
  (specialDeal: ActiveSpecialDeal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The list of products is just this deal, so no request for products is needed.
    const initialize = () =>
      dispatch(StorePurchaseFlow.initialize(() => async () => [specialDeal], { shopType: "SPECIAL_DEAL" }));
    await initialize();
    // Initializing can settle without an error and still leave the shop unready, so the status
    // decides.
    if (selectShopStatus(getState(), "SPECIAL_DEAL") !== "READY") {
      throw new Error("SpecialDealShop initialization failed");
    }
    const { voucherId: userVoucherId } = specialDeal;
    const wanted = { product: specialDeal, origin: "shop-special-deal", userVoucherId } as const;
    // Turns a rejection into a value, so that the shop can be set up again before the failure is
    // reported.
    const failure = await dispatch(StorePurchaseFlow.purchase(wanted)).catch((error: unknown) => ({ error }));
    // Errors that leave the shop usable end here, without an error action from this thunk.
    if (failure && !ShopHelpers.shouldReinitializeShopOnError(failure.error)) return;
    // A deal that can't be had any more isn't offered again.
    if (failure) dispatch(UserVouchers.fetchUserVouchers());
    // Runs after a sale as well as after a failure that calls for it.
    await initialize();
    // Replaces the original error, so a currency mismatch raised by the purchase itself doesn't
    // reach showInStoreCurrency; one raised by initialize does.
    if (failure) throw new Error("SpecialDealShop purchase error");
  };

export const SpecialDealShop = { fetchById: fetchSpecialDeal, purchase };
