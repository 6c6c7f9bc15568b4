/** Tells the player why a shop can't be set up, where the reason is known. */
import type { AppThunk } from "#core/store/root-state.ts";
import { isNumber, isRecord, isText } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { shopProviderCurrencyReset } from "../shop-actions.ts";
import { isCurrencyError, KnownHandledError, UNAVAILABLE_CURRENCY } from "./purchase-errors.ts";
import { isHotDealShopType, type ShopType } from "./purchase-records.ts";

/** How the store says that its own app is too old. */
const OUTDATED_STORE = [
  /billing.*(not supported|update)/i,
  /(outdated|update).*google play/i,
  /google play.*(outdated|update)/i,
];

/** Without a connection, without an account that may buy, or for a product that isn't sold in the country. */
const ANDROID_ERROR_CODES: readonly unknown[] = [-3, -2, -1, 2, 3, 4, 6];

/** Gives the error that the shop keeps. */
export const explainShopError =
  (error: unknown, shopType: ShopType, storeCurrency?: string): AppThunk<unknown> =>
  (dispatch, getState) => {
    const text = textOf(error);
    if (OUTDATED_STORE.some((pattern) => pattern.test(text ?? ""))) {
      dispatch(UiActions.showPopup("google-play-version-purchase-error"));
      return error;
    }
    if (isCurrencyError(error)) {
      const currency = storeCurrency ?? getState().get("shop").get("providerCurrency") ?? "";
      // The next attempt takes the prices as the game server has them.
      dispatch(shopProviderCurrencyReset());
      return dispatch(tell(`${UNAVAILABLE_CURRENCY} ${currency}`, undefined, shopType));
    }
    const { errorCode, response } = isRecord(error) ? error : {};
    const isKnown = ANDROID_ERROR_CODES.includes(errorCode) || ANDROID_ERROR_CODES.includes(response);
    return text && isKnown ? dispatch(tell(text, errorCode ?? response, shopType)) : error;
  };

/** A store's plugin has names of its own. */
function textOf(error: unknown) {
  const { message, errorMessage } = isRecord(error) ? error : {};
  return [message, errorMessage].find(isText);
}

const tell =
  (errorMessage: string, code: unknown, shopType: ShopType): AppThunk<KnownHandledError> =>
  (dispatch) => {
    if (shopType === "HOT_DEAL") dispatch(UiActions.hidePopup("shop-hot-deal", {}));
    else if (isHotDealShopType(shopType)) dispatch(UiActions.hidePopup("shop-hot-deal", { shopType }));
    dispatch(UiActions.showPopup("known-handled-error", { errorMessage, shopType }));
    return new KnownHandledError(errorMessage, isNumber(code) ? code : undefined);
  };
