/** Looks for purchases that were left half-way, without holding up the lobby. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";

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

export const EarlierPurchases = {
  /** Once, after the login. */
  settle: () => run("restoreIncompletePurchases", "handleGooglePlayPurchases"),
  /** Whenever the app comes back: the player may have been in the store. */
  find: () => run("handleGooglePlayPurchases"),
};
