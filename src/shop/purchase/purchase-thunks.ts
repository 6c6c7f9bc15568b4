/** The road of one purchase: opened at the game server, paid and consumed in the store, delivered by the server. */
import { areProfilesKnown, hasEmailProfile } from "#accounts/connect/profiles-state.ts";
import { isApiError } from "#core/api/request.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { requiresEmailProfileBeforePurchase } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectCurrentUser, selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { deliverPurchase } from "./deliver-purchase-thunks.ts";
import { joinPartnerProgramme, openPurchase, type WantedPurchase } from "./open-purchase-thunks.ts";
import {
  shopAccountRequiredForPurchase,
  shopPurchaseCompleteSuccess,
  shopPurchaseConsumeError,
  shopPurchaseConsumeSuccess,
  shopPurchaseProviderSuccess,
  shopPurchaseStart,
} from "./purchase-actions.ts";
import { AccountRequiredError } from "./purchase-errors.ts";
import { handlePurchaseError } from "./purchase-failure-thunks.ts";
import type { Product } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { restoreStorePurchases } from "./undelivered-purchases-thunks.ts";

/** On a slow phone the second of two taps comes before the popup that covers the button. */
let isOpening = false;

/** Settles when the player has got everything. When it rejects, the player has been told why. */
export const purchase =
  (wanted: WantedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { product, origin } = wanted;
    // While the profiles aren't known, the game server decides.
    const isUnregistered = areProfilesKnown(getState()) && !hasEmailProfile(getState());
    if (isUnregistered && requiresEmailProfileBeforePurchase(getState())) {
      dispatch(shopAccountRequiredForPurchase());
      throw new AccountRequiredError();
    }
    if (isOpening) throw new UserCancelledError("A purchase is being opened already");
    isOpening = true;
    dispatch(shopPurchaseStart({ identifier: product.identifier, origin }));
    const purchaseReference = await dispatch(open(wanted)).finally(() => {
      isOpening = false;
    });
    await dispatch(payAndDeliver(product, purchaseReference, origin));
  };

const open =
  (wanted: WantedPurchase): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const isKnownToPartners = selectCurrentUser(getState()).mirnInitialized !== false;
    const [purchaseReference] = await Promise.all([
      dispatch(openPurchase(wanted)),
      isKnownToPartners || dispatch(joinPartnerProgramme()),
    ]);
    return purchaseReference;
  };

const payAndDeliver =
  (product: Product, purchaseReference: string, origin: WantedPurchase["origin"]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const store = selectStore(getState());
    const deviceId = selectCurrentUserDevice(getState()).id;
    let step: "pay" | "consume" | "complete" = "pay";
    try {
      // A game's own product is named after the game, a discount on it isn't.
      const gameId = origin === "shop-game" ? (product.gameId ?? product.id) : undefined;
      if (store.prepare) await dispatch(store.prepare({ product, purchaseReference, gameId }));
      const paymentData = await store.purchase(product, getState(), purchaseReference);
      dispatch(shopPurchaseProviderSuccess({ paymentData, purchaseReference }));
      step = "consume";
      await store.consume(paymentData);
      dispatch(shopPurchaseConsumeSuccess({ purchaseReference }));
      step = "complete";
      const completed = await store.completePurchase({ purchaseReference, deviceId, paymentData });
      dispatch(shopPurchaseCompleteSuccess({ purchaseReference: completed.purchase.reference }));
      await dispatch(deliverPurchase(completed, origin));
    } catch (error) {
      PurchasesUnderWay.drop(purchaseReference);
      const isConsumeError = step === "consume";
      if (isConsumeError) dispatch(shopPurchaseConsumeError({ purchaseReference }));
      if (step !== "complete") await dispatch(findPaymentsInStore(error));
      await dispatch(
        handlePurchaseError({
          error,
          identifier: product.identifier,
          purchaseReference,
          typeOrOrigin: origin,
          isConsumeError,
          shouldContactSupportOnError: step === "complete",
        }),
      );
      throw error;
    }
  };

/** The store has failed: it may hold what was paid, now or earlier. */
const findPaymentsInStore =
  (failure: unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (failure instanceof UserCancelledError || isApiError(failure)) return;
    try {
      await dispatch(restoreStorePurchases());
    } catch (error) {
      // The next shop that opens asks again.
      dispatch(ErrorHandler.log(error));
    }
  };
