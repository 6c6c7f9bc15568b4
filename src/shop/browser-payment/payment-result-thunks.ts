/** What has come of a payment that the player had to confirm at the bank. The bank leads back to the app with it. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { fetchProfiles } from "#accounts/connect/profiles-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { shopPurchaseProviderSuccess } from "../purchase/purchase-actions.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";

export const handlePurchaseUrlParamsBrowser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const parameters = getParams(location.search);
  const { reference, resultCode } = parameters;
  const purchase = getState()
    .get("shop")
    .get("continuablePurchases")
    .get(reference ?? "");
  if (!purchase) {
    // The bank has led to another browser, where the player may not have logged in: a new guest has bought nothing.
    await dispatch(fetchProfiles());
    if (isGuestAccount(getState())) return;
  }
  if (isHandled(location.search)) return;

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
