/** Before the first payment the game server wants to know in which country the player lives, and a phone number. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { obfuscatePhoneNumber } from "#core/utils/app-utils.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { shopPurchasePaymentDetailsCancelled } from "../purchase/purchase-actions.ts";
import type { Order } from "../purchase/purchase-records.ts";
import { shopPaymentDetailsClear, shopPaymentDetailsUpdate } from "../shop-actions.ts";
import type { PaymentDetailsRecord } from "../shop-records.ts";
import { allCountriesAppFirst, type Country } from "./country-table.ts";
import { PaymentDetails } from "./payment-details-thunks.ts";

/** The purchase that waits for the player's answer. */
let waiting: { reference: string; resolve: () => void; reject: (reason: unknown) => void } | undefined;

/** A payment was refused for the saved details: the player looks at them once more. */
let areDoubtful = false;

/** Settles at once for a player who has saved them. */
const ask =
  (order: Order): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(PaymentDetails.fetch());
    if (!areDoubtful && areComplete(getState().get("shop").get("paymentDetails"))) return;
    // Its form could not be shown.
    waiting?.reject(new UserCancelledError());
    const { purchaseReference: reference } = order;
    const answer = new Promise<void>((resolve, reject) => {
      waiting = { reference, resolve, reject };
    });
    dispatch(UiActions.showPopup("purchase-payment-details", order));
    dispatch(UiActions.hidePopup("purchase-verifying"));
    await answer;
  };

/** Countries leave the list. */
const areComplete = ({ countryCode, countryCallingCode, phoneNumber }: PaymentDetailsRecord = {}) => {
  const countries = allCountriesAppFirst();
  return (
    !!phoneNumber &&
    countries.some(({ code }) => code === countryCode) &&
    countries.some((country) => country.countryAndCountryCallingCode === countryCallingCode)
  );
};

export interface EnteredDetails {
  country: Country;
  callingCountry: Country;
  phoneNumber: string;
  shouldSave: boolean;
}

/** What the game server doesn't accept. */
export type DetailsRefusal = "country" | "phoneNumber" | "unknown";

/** Goes on to the payment, or gives the reason why the form stays. */
const continueBrowserPurchase = (
  order: Order,
  entered: EnteredDetails,
): AppThunk<Promise<DetailsRefusal | undefined>> =>
  asOneWish(`pay for ${order.purchaseReference} as ${JSON.stringify(entered)}`, async (dispatch) => {
    const { country, callingCountry, phoneNumber, shouldSave } = entered;
    const paymentDetails = {
      countryCode: country.code,
      countryCallingCode: callingCountry.countryAndCountryCallingCode,
      phoneNumber: obfuscatePhoneNumber(phoneNumber),
    };
    try {
      await ApiClient.updatePaymentDetails(order.purchaseReference, paymentDetails, shouldSave);
    } catch (error) {
      const type = isApiError(error) ? error.serverInfo.type : undefined;
      if (type === "country_code_mismatch") return "country";
      return type === "invalid_payment_detail" ? "phoneNumber" : "unknown";
    }
    areDoubtful = false;
    dispatch(shouldSave ? shopPaymentDetailsUpdate({ paymentDetails }) : shopPaymentDetailsClear());
    dispatch(UiActions.hidePopup("purchase-payment-details", order));
    if (waiting?.reference === order.purchaseReference) waiting.resolve();
    return undefined;
  });

/** The player turns back. The purchase, which hears of it, is then called off. */
const closePopupAndRejectPaymentDetailsPromise =
  (order: Order): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.hidePopup("purchase-payment-details", order));
    dispatch(shopPurchasePaymentDetailsCancelled());
    if (waiting?.reference === order.purchaseReference) waiting.reject(new UserCancelledError());
  };

export const PaymentDetailsQuestion = {
  ask,
  continueBrowserPurchase,
  closePopupAndRejectPaymentDetailsPromise,
  doubt() {
    areDoubtful = true;
  },
};
