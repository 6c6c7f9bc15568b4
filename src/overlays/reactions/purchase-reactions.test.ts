/*
 * Checks the screens around a purchase: its start, success and many ways to fail, then the
 * deletion of payment details, and codes and vouchers. Most purchase cases begin with the
 * verifying popup open, because every outcome has to close it. The helpers above the table build
 * payloads and popups that several cases share, and some cases are mapped from lists where only
 * one value differs.
 */
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { ApiError } from "#core/api/request.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { PopupData } from "../ui-records.ts";
import { type Case, overlay, popup, testReactions } from "./reactions-fixture.ts";

const gameId = 4;
const verifying = popup("purchase-verifying");
const paymentPending = popup("purchase-processing-browser", { type: "pending" });
/**
 * Just a reference, cast to the full type. The success case adds a gameId by spreading it.
 */
const purchase = { reference: "R1" } as PopupData["purchase-success"]["purchase"];
/**
 * Two of these differ only in hasFailed. A success must close both, while an error that needs
 * support opens the one with true.
 */
const continuable = (hasFailed: boolean) =>
  popup("purchase-continuable", {
    purchaseReference: "R1",
    hasFailed,
    errorMessage: undefined,
    typeOrOrigin: "shop-game",
  });
/**
 * Object.assign returns the same ApiError with serverInfo added, so it still passes as an instance
 * of that class. The type given here decides the popup: not_redeemable, email_required and an
 * unknown one lead to three different results.
 */
const refused = (type: string) => ({ error: Object.assign(new ApiError("", 422), { serverInfo: { type } }) });
/**
 * Takes its parameters from wayTo itself, so the two can't drift apart. The way back names the
 * shop by default, or the piggy bank or hot deal if that was open.
 */
const registerFor = (...wayBack: Parameters<typeof wayTo>) =>
  popup("profile-connect", { type: "REGISTER_SHOP", wayBack: wayTo(...wayBack) });
/**
 * Serves as payload and as expected popup data, so the values must arrive unchanged.
 */
const voucher = {
  userVoucherId: 1,
  voucherTarget: VoucherTarget.SLOT_TOUR,
  voucherState: VoucherState.EXPIRED,
};

// Some cases fix which rule wins. With both shouldContactSupportOnError and
// isCountryCodeMismatchError set, the continuable popup is expected, and the mismatch popup comes
// only when its flag stands alone. An error with isOffered closes the deal and opens nothing. A
// piggy bank purchase shows neither success nor vip-level-up, even with vipLevelChanged set. When
// a special deal fails with its reason already on the screen, that popup stays and no general
// purchase-error joins it.
testReactions({
  "a purchase goes well": [
    [[], "SHOP_PURCHASE_START", {}, [verifying]],
    [[], "SHOP_SPECIAL_DEAL_PURCHASE_START", undefined, [verifying]],
    [
      [popup("purchase-google-play", { purchaseReference: "R1" })],
      "SHOP_CONTINUABLE_PURCHASE_START",
      { purchaseReference: "R1" },
      [verifying],
    ],
    [
      [overlay("shop-game", { gameId }), verifying, continuable(false), continuable(true)],
      "SHOP_PURCHASE_SUCCESS",
      { purchase: { ...purchase, gameId }, origin: "shop-game", vipLevelChanged: true },
      [
        popup("purchase-success", { purchase: { ...purchase, gameId }, footerType: undefined }),
        popup("vip-level-up"),
      ],
    ],
    [
      [verifying],
      "SHOP_PURCHASE_SUCCESS",
      { purchase, origin: "shop-piggy-bank", vipLevelChanged: true },
      [],
    ],
  ],

  "a purchase goes wrong": [
    [[verifying, popup("purchase-payment-method")], "SHOP_PURCHASE_CANCELLED", undefined, []],
    [[verifying], "SHOP_PURCHASE_PAYMENT_DETAILS_CANCELLED", undefined, []],
    [[verifying, popup("shop-hot-deal", {})], "SHOP_PURCHASE_PENDING", {}, [paymentPending]],
    [[verifying, popup("shop-hot-deal", {})], "SHOP_PURCHASE_ERROR", { isOffered: true }, []],
    [
      [verifying, popup("shop-vip-upgrade", { shopType: "VIP_UPGRADE" })],
      "SHOP_PURCHASE_ERROR",
      {
        purchaseReference: "R1",
        typeOrOrigin: "shop-game",
        shouldContactSupportOnError: true,
        isCountryCodeMismatchError: true,
      },
      [continuable(true)],
    ],
    [
      [verifying],
      "SHOP_PURCHASE_ERROR",
      { isCountryCodeMismatchError: true },
      [popup("purchase-country-code-mismatch-error")],
    ],
    [[verifying], "SHOP_PURCHASE_ERROR", refused("not_redeemable"), [popup("deal-not-available")]],
    [[verifying], "SHOP_PURCHASE_ERROR", refused("email_required"), [registerFor("overlay", "shop")]],
    [
      [overlay("piggy-bank"), verifying],
      "SHOP_PURCHASE_ERROR",
      refused("email_required"),
      [overlay("piggy-bank"), registerFor("overlay", "piggy-bank")],
    ],
    // It would lie above the registration.
    [
      [verifying, popup("shop-hot-deal")],
      "SHOP_PURCHASE_ERROR",
      refused("email_required"),
      [registerFor("popup", "shop-hot-deal")],
    ],
    [[verifying], "SHOP_PURCHASE_ERROR", refused("other"), [popup("purchase-error")]],
    [[verifying], "SHOP_MIRN_INITIALIZE_ERROR", {}, [popup("purchase-error")]],
    [[verifying], "SHOP_PURCHASE_CARD_ERROR", {}, [popup("purchase-card-error")]],
    [
      [verifying],
      "SHOP_PURCHASE_INVALID_PAYMENT_DETAIL_ERROR",
      {},
      [popup("purchase-invalid-payment-detail-error")],
    ],
    [
      [verifying],
      "SHOP_PURCHASE_ERROR_SPIN_COST_TOO_HIGH",
      { requiredMinimumFillPercentage: 20 },
      [popup("piggy-bank-fill-level-purchase-error", { requiredMinimumFillPercentage: 20 })],
    ],
    [[verifying], "SHOP_SPECIAL_DEAL_PURCHASE_ERROR", undefined, [popup("purchase-error")]],
    ...[
      popup("deal-not-available"),
      popup("offer-over"),
      popup("known-handled-error", { errorMessage: undefined, shopType: "SPECIAL_DEAL" }),
    ].map((reason): Case => [[verifying, reason], "SHOP_SPECIAL_DEAL_PURCHASE_ERROR", undefined, [reason]]),
    [[verifying], "SHOP_SPECIAL_DEAL_CURRENCY_MISMATCH", undefined, []],
    [
      [
        verifying,
        popup("shop-hot-deal"),
        popup("shop-hot-deal", { shopType: "INSTANT_DEAL" }),
        popup("shop-hot-deal", { shopType: "TIMED_BONUS_DEAL_TIME" }),
        popup("shop-hot-deal", { shopType: "TIMED_BONUS_DEAL_FRIENDS" }),
        popup("shop-vip-upgrade", { shopType: "VIP_UPGRADE" }),
      ],
      "SHOP_ACCOUNT_REQUIRED_FOR_PURCHASE",
      undefined,
      [registerFor("popup", "shop-hot-deal")],
    ],
    ...(["default_unregistered", "monthly"] as const).map((limitType): Case => {
      // The purchase of 9 is more than the 5 left to spend. limitType is kept out of this object,
      // so that it can also be the expected popup data.
      const limit = {
        leftToSpend: 5,
        limitCurrency: "EUR",
        purchaseInformation: { amount: 9, currency: "EUR" },
      };
      const isDefault = limitType === "default_unregistered";
      // The default limit for unregistered players has a popup of its own, while "monthly" gets
      // the general one.
      const type = isDefault ? "purchase-exceeds-default-unregistered-limit" : "purchase-exceeds-limit";
      // limitType is added to the payload alone: it chooses the popup but must not appear in its
      // data.
      return [[verifying], "PURCHASE_LIMIT_EXCEEDED", { ...limit, limitType }, [popup(type, limit)]];
    }),
  ],

  "payment details are deleted": [
    [
      [popup("payment-details-delete-confirmation")],
      "SHOP_PAYMENT_DETAILS_DELETE_START",
      undefined,
      [popup("loading")],
    ],
    [
      [popup("loading")],
      "SHOP_PAYMENT_DETAILS_DELETE_SUCCESS",
      undefined,
      [popup("payment-details-delete-success")],
    ],
    [[popup("loading")], "SHOP_PAYMENT_DETAILS_DELETE_ERROR", undefined, [popup("unexpected-error")]],
  ],

  "codes and vouchers": [
    [[], "BONUS_CODE_REDEEM_START", { bonusCode: "X" }, [popup("app-resume-loading")]],
    [[], "BONUS_CODE_REDEEM_ERROR", { bonusCode: "X" }, [popup("campaign-not-found", { key: "X" })]],
    [[popup("app-resume-loading")], "BONUS_CODE_REDEEM_FINISH", { bonusCode: "X" }, []],
    [[], "VOUCHER_CREATE_ERROR", voucher, [popup("voucher-error", voucher)]],
  ],
});
