/** Looks for purchases that were left half-way, without holding up the lobby. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";

const run =
  (...operations: ("restoreIncompletePurchases" | "handleGooglePlayPurchases")[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await FirstScreen.isThere();
      const { StorePurchaseFlow } = await import("./store-purchase-flow.ts");
      for (const operation of operations) await dispatch(StorePurchaseFlow[operation]());
    } catch (error) {
      dispatch(ErrorHandler.log(error));
    }
  };

/** The bank, where the player had to confirm a payment in the browser, has led back to the app. */
const receivePaymentResult = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { reference, resultCode } = getParams(location.search);
  if (!reference && !resultCode) return;
  try {
    await FirstScreen.isThere();
    const code = await import("../browser-payment/payment-result-thunks.ts");
    await dispatch(code.handlePurchaseUrlParamsBrowser());
  } catch (error) {
    dispatch(ErrorHandler.log(error));
  }
};

export const EarlierPurchases = {
  /** Once, after the login. */
  settle: (): AppThunk<Promise<void>> => async (dispatch) => {
    await dispatch(receivePaymentResult());
    await dispatch(run("restoreIncompletePurchases", "handleGooglePlayPurchases"));
  },
  /** Whenever the app comes back: the player may have been in the store. */
  find: () => run("handleGooglePlayPurchases"),
};
