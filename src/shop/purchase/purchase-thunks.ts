/** The road of one purchase: opened at the game server, paid and consumed in the store, delivered by the server. */
import { lacksEmailProfile } from "#accounts/connect/profiles-state.ts";
import { isApiError } from "#core/api/request.ts";
import { requiresEmailProfileBeforePurchase } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { bringPurchase } from "./bring-purchase-thunks.ts";
import { findPaidPurchase, findUnclearPurchase } from "./continuable-purchases-selectors.ts";
import { holdToOffer } from "./hold-to-offer-thunks.ts";
import { offerPurchase } from "./offer-purchases-thunks.ts";
import { joinPartnerProgramme, openPurchase, type WantedPurchase } from "./open-purchase-thunks.ts";
import {
  shopAccountRequiredForPurchase,
  shopPurchaseError,
  shopPurchasePending,
  shopPurchaseProviderSuccess,
  shopPurchaseStart,
} from "./purchase-actions.ts";
import { AccountRequiredError } from "./purchase-errors.ts";
import { handlePurchaseError } from "./purchase-failure-thunks.ts";
import type { Product } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { handleGooglePlayPurchases, restoreIncompletePurchases } from "./restore-purchases-thunks.ts";
import { payInStore } from "./store-payments-thunks.ts";

/** On a slow phone the second of two taps comes before the popup that covers the button. */
let isOpening = false;

/** Settles when the player has got everything. When it rejects, the player has been told why. */
export const purchase =
  (wanted: WantedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { product, origin } = wanted;
    // While the profiles aren't known, the game server decides.
    if (lacksEmailProfile(getState()) && requiresEmailProfileBeforePurchase(getState())) {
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
    await dispatch(offerEarlierPurchase(wanted));
    const isKnownToPartners = selectCurrentUser(getState()).mirnInitialized !== false;
    const opening = dispatch(openPurchase(wanted));
    const joining = isKnownToPartners || dispatch(joinPartnerProgramme());
    const [purchaseReference] = await Promise.all([opening, joining]).catch((error) => {
      // It may be opened all the same: the next attempt gives it up.
      opening.then(PurchasesUnderWay.drop, () => {});
      throw error;
    });
    await dispatch(holdToOffer(wanted.product, purchaseReference));
    return purchaseReference;
  };

/** Whoever has paid for the same before, and not got it, is offered that and pays nothing more. Rejects then. */
const offerEarlierPurchase =
  ({ product, origin }: WantedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const unclear = findUnclearPurchase(getState(), product)?.reference ?? "";
    // The store and the game server know more by now. What was paid, the player gets with this tap.
    if (unclear) await dispatch(restoreIncompletePurchases());
    const state = getState().get("shop").get("continuablePurchases").get(unclear)?.state;
    if (state === "PENDING") dispatch(shopPurchasePending({ purchaseReference: unclear }));
    const isTold = state === "PENDING" || PurchasesUnderWay.has(unclear);
    const paid = findPaidPurchase(getState(), product);
    const isUnclear = state === "INITIATED" || PurchasesUnderWay.has(paid?.reference);
    if (!paid && !isUnclear && !isTold) return;
    const error = new UserCancelledError("It is paid already, or may be");
    if (paid) await dispatch(offerPurchase(paid, origin));
    dispatch(
      shopPurchaseError({ error, isOffered: !isUnclear, isUnclear, shouldContactSupportOnError: false }),
    );
    throw error;
  };

const payAndDeliver =
  (product: Product, purchaseReference: string, origin: WantedPurchase["origin"]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { prepare } = selectStore(getState());
      if (prepare) await dispatch(prepare({ product, purchaseReference, gameId: product.gameId }));
      const paymentData = await dispatch(payInStore(product, purchaseReference));
      dispatch(shopPurchaseProviderSuccess({ paymentData, purchaseReference }));
      await dispatch(bringPurchase(purchaseReference, { origin }));
    } catch (error) {
      PurchasesUnderWay.drop(purchaseReference);
      // It may still hold an earlier one, and sell no other until that has been completed.
      if (!isApiError(error) && !(error instanceof UserCancelledError))
        await dispatch(handleGooglePlayPurchases());
      const { identifier } = product;
      await dispatch(handlePurchaseError({ error, identifier, purchaseReference, typeOrOrigin: origin }));
      throw error;
    }
  };
