/** Purchases, and what is saved for them. */
import { phrase } from "#core/i18n/i18n.ts";
import { openAppStoreHelp } from "#device/open-app-store.ts";
import { PaymentDetails } from "#shop/browser-payment/payment-details-thunks.ts";
import { type GenericPopups, hide, OKAY, OKAY_ERROR } from "./generic-popup.ts";

/**
 * Describes what a player is told about a purchase, a deal or saved payment details, as data for
 * the shared popup template. The entries start from OKAY or OKAY_ERROR where one button that hides
 * the popup is enough, and later keys replace those of the spread. "purchase-verifying" has a
 * loader and neither button text nor handler, so the code that opened it has to hide it again.
 */
export const purchasePopups = {
  "purchase-verifying": { titleKey: "popups.iapVerifying.title", loader: true },
  "purchase-error": {
    ...OKAY_ERROR,
    titleKey: "popups.iapError.headline",
    messageKey: "popups.iapError.default",
  },
  /** Where the line was away for too long. */
  "purchase-unclear": {
    ...OKAY,
    titleKey: "popups.openPurchase.title",
    messageKey: "popups.iapError.unclear",
  },
  "purchase-card-error": {
    ...OKAY_ERROR,
    titleKey: "popups.cardError.headline",
    messageKey: "popups.cardError.description",
  },
  "purchase-invalid-payment-detail-error": {
    ...OKAY_ERROR,
    titleKey: "popups.iapError.headline",
    messageKey: "browserPayment.invalidPaymentDetail",
  },
  "purchase-country-code-mismatch-error": {
    ...OKAY_ERROR,
    messageKey: "popups.shop.purchaseCountryCodeMismatchError.description",
  },
  "deal-not-available": {
    ...OKAY,
    titleKey: "error.title",
    messageKey: "popups.linkCampaignExpired.specialDeal",
  },
  "offer-over": { ...OKAY, titleKey: "error.title", messageKey: "popups.shop.offerOver" },
  "piggy-bank-fill-level-purchase-error": {
    ...OKAY_ERROR,
    titleKey: "overlays.piggyBank.minFillLevelRequired.headline",
    // Fills the percentage from the popup's data into the text: data with 40 gives the phrase 40
    // under the same name.
    getMessage: ({ requiredMinimumFillPercentage }) =>
      phrase("overlays.piggyBank.minFillLevelRequired", { requiredMinimumFillPercentage }),
  },
  "google-play-version-purchase-error": {
    titleKey: "popups.error.updateGoogleStore.headline",
    messageKey: "popups.error.updateGoogleStore.description",
    buttonTextKey: "popups.error.updateGoogleStore.button",
    // Opens the help for the app store and then hides the popup, whereas the close button only
    // hides it.
    onAction(type, data, dispatch) {
      dispatch(openAppStoreHelp());
      hide(type, data, dispatch);
    },
    onActionCloseBtn: hide,
  },
  "payment-details-delete-confirmation": {
    titleKey: "overlays.preferences.account.profile.deletepayment.title",
    messageKey: "popups.deletepayment.confirmrequest.text",
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "overlays.preferences.account.profile.removeWarning.confirm.browser",
    // Confirming starts the deletion and doesn't hide the popup from here; cancelling hides it and
    // deletes nothing.
    onSecondAction: (_type, _data, dispatch) => dispatch(PaymentDetails.deletePaymentDetails()),
  },
  "payment-details-delete-success": {
    ...OKAY,
    titleKey: "overlays.preferences.account.profile.deletepayment.title",
    messageKey: "popups.deletepayment.confirm",
  },
} satisfies GenericPopups;
