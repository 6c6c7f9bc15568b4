/** Completes what was paid earlier: in another run of the app, on the browser's payment page, or beside the app. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { bringPurchase } from "./bring-purchase-thunks.ts";
import { isOwnPurchase } from "./continuable-purchases-selectors.ts";
import {
  shopConfirmedPurchasesReceive,
  shopContinuablePurchaseStart,
  shopPurchaseCancelled,
  shopPurchaseProviderSuccess,
} from "./purchase-actions.ts";
import { handlePurchaseError } from "./purchase-failure-thunks.ts";
import type { PaymentData } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { reinitializeShop } from "./reinitialize-shop-thunks.ts";

/** Never rejects. A second tap does nothing. */
export const resumeContinuablePurchase =
  (purchaseReference: string, paymentData?: PaymentData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (PurchasesUnderWay.has(purchaseReference)) return;
    PurchasesUnderWay.add(purchaseReference);
    const shop = getState().get("shop");
    const purchase = shop.get("continuablePurchases").get(purchaseReference)?.purchase;
    const shopType = shop.get("continuableShopType");
    dispatch(shopContinuablePurchaseStart({ purchaseReference }));
    // A player who is about to get what another account has paid is asked.
    const isOthers = purchase && !isOwnPurchase(getState(), purchase);
    if (isOthers && !(await mayCredit())) {
      // It stays as it is, for the account that has paid it.
      PurchasesUnderWay.drop(purchaseReference);
      dispatch(shopPurchaseCancelled());
      return;
    }
    const userId = selectCurrentUserId(getState());
    // From now on it is this one's, who hears of it.
    if (isOthers && userId) dispatch(shopConfirmedPurchasesReceive({ purchases: [{ ...purchase, userId }] }));
    try {
      await dispatch(bringPurchase(purchaseReference, { paymentData }));
    } catch (error) {
      PurchasesUnderWay.drop(purchaseReference);
      const identifier = purchase?.identifier;
      await dispatch(handlePurchaseError({ error, identifier, purchaseReference, typeOrOrigin: shopType }));
      return;
    }
    dispatch(reinitializeShop(shopType)).catch((error) => void dispatch(ErrorHandler.log(error)));
  };

const mayCredit = () =>
  showConfirmDialog(
    t("popups.openPurchaseOpen.attention"),
    t("popups.openPurchaseOpen.differentAccount"),
  ).then(
    () => true,
    () => false,
  );

/** The bank has sent the player back with these parameters, which alone prove the payment. Never rejects. */
export const completeRedirectPurchase =
  (parameters: Partial<Record<string, string>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { reference: purchaseReference = "", resultCode = "" } = parameters;
    const paymentData = { bankAnswer: parameters };
    // So that the player is offered to complete it, should the server not answer now.
    if (!FAILED.test(resultCode)) dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
    await dispatch(resumeContinuablePurchase(purchaseReference, paymentData));
  };

const FAILED = /^(refused|error)$/i;
