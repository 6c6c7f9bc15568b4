/** Completes what was paid earlier: in another run of the app, on the browser's payment page, or beside the app. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectCurrentUserDevice, selectCurrentUserId } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { deliverPurchase } from "./deliver-purchase-thunks.ts";
import {
  shopContinuablePurchaseStart,
  shopOpenPurchaseReceive,
  shopPurchaseCancelled,
  shopPurchaseCompleteSuccess,
  shopPurchaseConsumeSuccess,
  shopPurchaseProviderSuccess,
  shopPurchaseServerHandledError,
} from "./purchase-actions.ts";
import { isUndecided } from "./purchase-errors.ts";
import { handlePurchaseError } from "./purchase-failure-thunks.ts";
import type { ContinuablePurchase } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { reinitializeShop } from "./reinitialize-shop-thunks.ts";

const selectPurchase = (state: RootState, reference: string) =>
  state.get("shop").get("continuablePurchases").get(reference);

/** Never rejects. A second tap does nothing. */
export const resumeContinuablePurchase =
  (purchaseReference: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (PurchasesUnderWay.has(purchaseReference)) return;
    PurchasesUnderWay.add(purchaseReference);
    const found = selectPurchase(getState(), purchaseReference);
    const shopType = getState().get("shop").get("continuableShopType");
    dispatch(shopContinuablePurchaseStart({ purchaseReference }));
    if (!(await dispatch(mayCredit(found)))) {
      // It stays as it is, for the account that has paid it.
      PurchasesUnderWay.drop(purchaseReference);
      dispatch(shopPurchaseCancelled());
      return;
    }

    let step: "consume" | "complete" = "consume";
    try {
      if (found) await dispatch(consumeOnce(found));
      step = "complete";
      const completed = await selectStore(getState()).completePurchase({
        purchaseReference,
        deviceId: selectCurrentUserDevice(getState()).id,
        paymentData: found?.paymentData ?? {},
      });
      await dispatch(deliverPurchase(completed));
    } catch (error) {
      PurchasesUnderWay.drop(purchaseReference);
      await dispatch(
        handlePurchaseError({
          error,
          identifier: found?.purchase.identifier,
          purchaseReference,
          typeOrOrigin: shopType,
          shouldContactSupportOnError: step === "complete",
          isConsumeError: step === "consume",
        }),
      );
      return;
    }
    dispatch(reinitializeShop(shopType)).catch((error) => void dispatch(ErrorHandler.log(error)));
  };

/** Asks a player who is about to get what another account has paid. */
const mayCredit =
  (found: ContinuablePurchase | undefined): AppThunk<Promise<boolean>> =>
  async (_, getState) => {
    const [buyerId, userId] = [found?.purchase.userId, selectCurrentUserId(getState())];
    if (!buyerId || !userId || buyerId === userId) return true;
    return showConfirmDialog(
      t("popups.openPurchaseOpen.attention"),
      t("popups.openPurchaseOpen.differentAccount"),
    ).then(
      () => true,
      () => false,
    );
  };

/** Whatever the store may still hold. */
const consumeOnce =
  ({ purchase, type, state, paymentData }: ContinuablePurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!paymentData || (type === "INCOMPLETE" && state === "CONSUME_SUCCESS")) return;
    const { reference: purchaseReference } = purchase;
    // Once it is consumed, the store forgets the payment: from then on only this device knows of it.
    if (type !== "INCOMPLETE") dispatch(shopOpenPurchaseReceive({ purchase }));
    dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
    await selectStore(getState()).consume(paymentData);
    dispatch(shopPurchaseConsumeSuccess({ purchaseReference }));
  };

/**
 * The payment page has sent the player back with these parameters. Gives whether the server has decided on them. Never
 * rejects.
 */
export const completeRedirectPurchase =
  (parameters: Partial<Record<string, string>>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { reference = "" } = parameters;
    PurchasesUnderWay.add(reference);
    try {
      const deviceId = selectCurrentUserDevice(getState()).id;
      const completed = await ApiClient.completeRedirectPurchase(parameters, deviceId);
      dispatch(shopPurchaseCompleteSuccess({ purchaseReference: completed.purchase.reference }));
      await dispatch(deliverPurchase(completed));
      return true;
    } catch (error) {
      PurchasesUnderWay.drop(reference);
      const isOpen = isUndecided(error);
      const isPending = isApiError(error) && error.serverInfo.type === "pending";
      // Nobody needs to tell it what it has decided. What it holds as paid, the next shop hears from it.
      if (!isOpen && !isPending) dispatch(shopPurchaseServerHandledError({ purchaseReference: reference }));
      await dispatch(handlePurchaseError({ error, purchaseReference: isOpen ? reference : undefined }));
      return !isOpen;
    }
  };
