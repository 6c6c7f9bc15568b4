/** What has come of a payment that the player had to confirm at the bank. The bank leads back to the app with it. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { fetchProfiles } from "#accounts/connect/profiles-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { mapApiPurchase } from "#core/data/shop-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { shopOpenPurchaseReceive, shopPurchaseProviderSuccess } from "../purchase/purchase-actions.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";

export const handlePurchaseUrlParamsBrowser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isHandled(location.search)) return;
  const parameters = getParams(location.search);
  const { reference = "", resultCode } = parameters;
  const find = () => getState().get("shop").get("continuablePurchases").get(reference);
  if (!find()) await dispatch(takeUpAgain(reference));
  const purchase = find();
  if (!purchase) {
    // The bank has led to another browser, where the player may not have logged in: a new guest has bought nothing.
    await dispatch(fetchProfiles());
    if (isGuestAccount(getState())) return;
  }

  if (resultCode === "cancelled") {
    dispatch(UiActions.showPopup("purchase-processing-browser", { type: "cancelled" }));
  } else if (reference) {
    // So that the player is offered to complete it, should the server not answer now. Only these parameters prove it.
    if (purchase?.state === "INITIATED" && !FAILED.test(resultCode ?? "")) {
      const paymentData = { bankAnswer: parameters };
      dispatch(shopPurchaseProviderSuccess({ purchaseReference: reference, paymentData }));
    }
    if (!(await dispatch(StorePurchaseFlow.completeRedirectPurchase(parameters)))) return;
  }
  setHandled(location.search);
};

/** Who looks into the app before going on at the bank has made it give the purchase up. */
const takeUpAgain =
  (reference: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = reference && (await ApiClient.fetchPurchaseByReference(reference).catch(() => undefined));
    if (!answer || answer.purchase.userId !== selectCurrentUserId(getState())) return;
    const isDelivered = isNumber(answer.purchase.completedRank);
    if (!isDelivered) dispatch(shopOpenPurchaseReceive({ purchase: mapApiPurchase(answer.purchase) }));
  };

const FAILED = /^(cancelled|refused|error)$/i;

/** The page keeps its address, also when it is loaded anew. */
const keyOf = (result: string) => `PAYMENT_RESULT${result}`;

// Without a storage each start handles it once: the server delivers no purchase twice.
function isHandled(result: string) {
  try {
    return sessionStorage.getItem(keyOf(result)) !== null;
  } catch {
    return false;
  }
}

function setHandled(result: string) {
  try {
    sessionStorage.setItem(keyOf(result), "handled");
  } catch {}
}
