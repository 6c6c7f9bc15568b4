/** Purchases, and the codes and vouchers that take their place. */
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { isApiError } from "#core/api/request.ts";
import type { PayloadOf } from "#core/state/action-table.ts";
import {
  purchaseLimitExceeded,
  shopAccountRequiredForPurchase,
  shopContinuablePurchaseStart,
  shopMirnInitializeError,
  shopPurchaseCancelled,
  shopPurchaseCardError,
  shopPurchaseError,
  shopPurchaseErrorSpinCostTooHigh,
  shopPurchaseInvalidPaymentDetailError,
  shopPurchasePaymentDetailsCancelled,
  shopPurchasePending,
  shopPurchaseStart,
  shopPurchaseSuccess,
  shopSpecialDealCurrencyMismatch,
  shopSpecialDealPurchaseError,
  shopSpecialDealPurchaseStart,
} from "#shop/purchase/purchase-actions.ts";
import {
  shopPaymentDetailsDeleteError,
  shopPaymentDetailsDeleteStart,
  shopPaymentDetailsDeleteSuccess,
} from "#shop/shop-actions.ts";
import {
  bonusCodeRedeemError,
  bonusCodeRedeemFinish,
  bonusCodeRedeemStart,
  voucherCreateError,
} from "#shop/vouchers/voucher-actions.ts";
import { DEAL_POPUP_TYPES } from "../place-lists.ts";
import type { OverlayType, PopupType } from "../ui-records.ts";
import { type Change, dropPopups, entriesOf, hideOverlay, hidePopup, showPopup } from "../ui-stacks.ts";
import type { UiState } from "../ui-state.ts";
import { type Reactions, setField } from "./reactions.ts";

/**
 * Each handler returns a list of changes, applied in the order written. Whatever a purchase comes
 * to, its line takes away the "purchase-verifying" popup that the start put up. An outcome added
 * here has to do the same, or this table leaves the player waiting.
 */
export const reactToPurchases: Reactions = (on) => {
  on([shopPurchaseStart, shopSpecialDealPurchaseStart], () => [showPopup("purchase-verifying")]);
  // The reference goes along as data, so that the hide names the one purchase that is being
  // continued.
  on(shopContinuablePurchaseStart, (_, { purchaseReference }) => [
    hidePopup("purchase-google-play", { purchaseReference }),
    showPopup("purchase-verifying"),
  ]);
  on(shopPurchasePending, () => [
    hidePopup("purchase-verifying"),
    dropPopups(DEAL_POPUP_TYPES),
    showPopup("purchase-processing-browser", { type: "pending" }),
  ]);
  // The state comes first and the payload second, so deliver can't be passed as it is: it takes
  // the payload alone.
  on(shopPurchaseSuccess, (_, success) => deliver(success));
  on([shopPurchaseCancelled, shopPurchasePaymentDetailsCancelled], () => [
    hidePopup("purchase-payment-method"),
    hidePopup("purchase-verifying"),
  ]);
  // The whole list is built before any of its changes is applied. So explainPurchaseError sees the
  // popups and overlays that were open when the failure came in.
  on(shopPurchaseError, (ui, failure) => [
    hidePopup("purchase-verifying"),
    ...explainPurchaseError(ui, failure),
  ]);
  on(shopPurchaseErrorSpinCostTooHigh, (_, { requiredMinimumFillPercentage }) => [
    hidePopup("purchase-verifying"),
    showPopup("piggy-bank-fill-level-purchase-error", { requiredMinimumFillPercentage }),
  ]);
  // The limitType only chooses the popup and is left out of its data; the other fields of the
  // payload are passed on.
  on(purchaseLimitExceeded, (_, { limitType, ...limit }) => [
    hidePopup("purchase-verifying"),
    limitType === "default_unregistered"
      ? showPopup("purchase-exceeds-default-unregistered-limit", limit)
      : showPopup("purchase-exceeds-limit", limit),
  ]);
  on(shopPurchaseCardError, () => [hidePopup("purchase-verifying"), showPopup("purchase-card-error")]);
  on(shopPurchaseInvalidPaymentDetailError, () => [
    hidePopup("purchase-verifying"),
    showPopup("purchase-invalid-payment-detail-error"),
  ]);
  on(shopMirnInitializeError, () => [hidePopup("purchase-verifying"), showPopup("purchase-error")]);
  // Looks through all open popups, not just the uppermost. With "offer-over" open, only the
  // waiting popup goes; with none of the listed types open, "purchase-error" follows.
  on(shopSpecialDealPurchaseError, (ui) => [
    hidePopup("purchase-verifying"),
    ...(ui.get("popups").some(({ type }) => TELLING_WHY_NOT.includes(type))
      ? []
      : [showPopup("purchase-error")]),
  ]);
  on(shopSpecialDealCurrencyMismatch, () => [hidePopup("purchase-verifying")]);
  on(shopAccountRequiredForPurchase, (ui) => [hidePopup("purchase-verifying"), ...askToRegister(ui)]);
  // Puts up "loading", which both outcomes below have to take away again.
  on(shopPaymentDetailsDeleteStart, () => [
    hidePopup("payment-details-delete-confirmation"),
    showPopup("loading"),
  ]);
  on(shopPaymentDetailsDeleteSuccess, () => [
    hidePopup("loading"),
    showPopup("payment-details-delete-success"),
  ]);
  on(shopPaymentDetailsDeleteError, () => [hidePopup("loading"), showPopup("unexpected-error")]);

  // codes and vouchers
  on(bonusCodeRedeemStart, () => [showPopup("app-resume-loading")]);
  // Adds its own popup and leaves "app-resume-loading" to bonusCodeRedeemFinish.
  on(bonusCodeRedeemError, (_, { bonusCode }) => [showPopup("campaign-not-found", { key: bonusCode })]);
  on(bonusCodeRedeemFinish, () => [hidePopup("app-resume-loading")]);
  on(voucherCreateError, (_, voucher) => [showPopup("voucher-error", voucher)]);
};

/** Where a deal can't be bought, and the player knows the reason already. */
const TELLING_WHY_NOT: readonly PopupType[] = ["deal-not-available", "offer-over", "known-handled-error"];

/**
 * Closes what the purchase has settled, including a "purchase-unclear" that explainPurchaseError
 * may have shown earlier. The word of success is put up before the new VIP level. From the origin
 * "shop-piggy-bank" neither is shown, even when vipLevelChanged is true. Without a gameId no
 * "shop-game" overlay is touched.
 */
const deliver = ({
  purchase,
  origin,
  footerType,
  vipLevelChanged,
}: PayloadOf<typeof shopPurchaseSuccess>) => [
  ...(purchase.gameId ? [hideOverlay("shop-game", { gameId: purchase.gameId })] : []),
  hidePopup("purchase-verifying"),
  hidePopup("purchase-unclear"),
  // The piggy bank breaks before the player's eyes; that tells enough.
  ...(origin === "shop-piggy-bank" ? [] : [showPopup("purchase-success", { purchase, footerType })]),
  ...(origin !== "shop-piggy-bank" && vipLevelChanged ? [showPopup("vip-level-up")] : []),
  setField("shouldShowNoCreditsPopup", true),
  dropWordsOnUndelivered(purchase.reference),
];

/** That it can be completed, or could not be. */
const dropWordsOnUndelivered =
  (reference: string): Change =>
  (ui) =>
    ui.update("popups", (popups) =>
      popups.filterNot(
        ({ type, data }) => type === "purchase-continuable" && data.purchaseReference === reference,
      ),
    );

/**
 * The first condition that holds decides, so the order of the checks counts: a failure that is
 * both offered and unclear only closes the deals. The first three answers close them; a country
 * mismatch, "not_redeemable" and the plain error leave them open.
 */
function explainPurchaseError(ui: UiState, failure: PayloadOf<typeof shopPurchaseError>) {
  const { error, purchaseReference, typeOrOrigin } = failure;
  // It would lie above the word on what was paid, with a button that takes the money once more.
  const closeDeal = dropPopups(DEAL_POPUP_TYPES);
  if (failure.isOffered) return [closeDeal];
  if (failure.shouldContactSupportOnError) {
    const hasFailed = true;
    const errorMessage = undefined;
    // The reference has to be in the data: dropWordsOnUndelivered finds this popup by it if the
    // purchase succeeds after all.
    const data = { purchaseReference, hasFailed, errorMessage, typeOrOrigin };
    return [closeDeal, showPopup("purchase-continuable", data)];
  }
  if (failure.isUnclear) return [closeDeal, showPopup("purchase-unclear")];
  if (failure.isCountryCodeMismatchError) return [showPopup("purchase-country-code-mismatch-error")];
  // An error that didn't come from the API has no refusal and ends at "purchase-error". The answer
  // to "not_redeemable" is among TELLING_WHY_NOT, so a shopSpecialDealPurchaseError that follows
  // while it is open adds no second popup.
  const refusal = isApiError(error) ? error.serverInfo.type : undefined;
  if (refusal === "not_redeemable") return [showPopup("deal-not-available")];
  return refusal === "email_required" ? askToRegister(ui) : [showPopup("purchase-error")];
}

/** A deal would lie above the registration, and comes back after it. */
const askToRegister = (ui: UiState) => [
  dropPopups(DEAL_POPUP_TYPES),
  showPopup("profile-connect", { type: "REGISTER_SHOP", wayBack: findWayToShop(ui) }),
];

/** Where the player wanted to buy. */
export function findWayToShop(ui: UiState) {
  // Gives the type of the first open entry that matches. If several match, the order of entriesOf
  // decides, not that of the arguments.
  const find = (...types: (OverlayType | PopupType)[]) =>
    entriesOf(ui).find(({ type }) => types.includes(type))?.type;
  // A deal goes before any overlay: "special-deal" above "vip-lounge" leads back to the popup.
  // With only "vip-lounge" open the way leads there, and with none of the four to "shop".
  // askToRegister drops the deals, but this still finds them, as it reads the state from before.
  const popup = find("shop-hot-deal", "special-deal");
  return popup ? wayTo("popup", popup) : wayTo("overlay", find("piggy-bank", "vip-lounge") ?? "shop");
}
