/** Looks for purchases that were left half-way, without holding up the lobby. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import type { StoreTransaction } from "./purchase-records.ts";

type Work = AppThunk<Promise<void> | void>;

const runLater =
  (load: () => Promise<readonly Work[]>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await FirstScreen.isThere();
      for (const work of await load()) await dispatch(work);
    } catch (error) {
      dispatch(ErrorHandler.log(error));
    }
  };

type Flow = typeof import("./store-purchase-flow.ts")["StorePurchaseFlow"];

const withFlow = (choose: (flow: Flow) => readonly Work[]) =>
  runLater(async () => choose((await import("./store-purchase-flow.ts")).StorePurchaseFlow));

/** The bank, where the player had to confirm a payment in the browser, has led back to the app. */
const receivePaymentResult = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { reference, resultCode } = getParams(location.search);
  if (!reference && !resultCode) return;
  await dispatch(
    runLater(async () => {
      const code = await import("../browser-payment/payment-result-thunks.ts");
      return [code.handlePurchaseUrlParamsBrowser()];
    }),
  );
};

const find = () => withFlow((flow) => [flow.restoreIncompletePurchases(), flow.handleGooglePlayPurchases()]);

export const EarlierPurchases = {
  /** Once, after the login. */
  settle: (): AppThunk<Promise<void>> => async (dispatch) => {
    await dispatch(receivePaymentResult());
    await dispatch(find());
  },
  /** Whenever the app comes back, from the store perhaps; and after a game, which no word on them has interrupted. */
  find,
  /** The device's store reports a payment by itself. */
  receive: (transaction: StoreTransaction) => withFlow((flow) => [flow.handleStoreTransaction(transaction)]),
};
