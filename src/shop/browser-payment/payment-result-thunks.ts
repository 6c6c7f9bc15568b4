/** What has come of a payment that the player had to confirm at the bank. The bank leads back to the app with it. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { fetchProfiles } from "#accounts/connect/profiles-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { shopOpenPurchaseReceive } from "../purchase/purchase-actions.ts";
import { isDelivered } from "../purchase/purchase-records.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { mapApiPurchase } from "../shop-records.ts";

/** The page keeps its address when it is loaded anew, and the browser's history has it for longer. */
const PAYMENT_RESULTS_TOLD = storedKey("PAYMENT_RESULTS_TOLD", isListOf(isText));
const MOST_REMEMBERED = 20;

/** Once. Without an answer of the server the next start tries again. */
export const handlePurchaseUrlParamsBrowser = (): AppThunk<Promise<void>> => async (dispatch) => {
  const parameters = getParams(location.search);
  const { reference = "", resultCode = "" } = parameters;
  const result = `${reference} ${resultCode}`;
  const told = LocalStore.getList(PAYMENT_RESULTS_TOLD, []);
  if (told.includes(result) || !(await dispatch(findPurchase(reference)))) return;
  LocalStore.setList(PAYMENT_RESULTS_TOLD, [...told, result].slice(-MOST_REMEMBERED));
  if (resultCode === "cancelled") {
    dispatch(UiActions.showPopup("purchase-processing-browser", { type: "cancelled" }));
  } else if (reference) {
    await dispatch(StorePurchaseFlow.completeRedirectPurchase(parameters));
  }
};

/** Gives whether there is anything to tell of the purchase. */
const findPurchase =
  (reference: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (getState().get("shop").get("continuablePurchases").has(reference)) return true;
    const answer = reference ? await ApiClient.fetchPurchaseByReference(reference) : undefined;
    if (answer?.purchase.userId !== selectCurrentUserId(getState())) {
      // The bank has led to another browser, where the player may not have logged in: a new guest has bought nothing.
      await dispatch(fetchProfiles());
      if (isGuestAccount(getState())) return false;
    }
    if (!answer) return true;
    // Whoever got it has heard of it.
    if (isDelivered(answer.purchase)) return false;
    // Who looks into the app before going on at the bank has made it give the purchase up.
    dispatch(shopOpenPurchaseReceive({ purchase: mapApiPurchase(answer.purchase) }));
    return true;
  };
