/*
 * Checks how `uiReducer` alone answers events from all over the app: which screens it opens,
 * replaces, closes or leaves as they are. Most of it is one table, whose rows hold the screens
 * open before, one event, and the screens open after it. Both sides are written as show actions
 * and run through the same reducer, so a row compares two results and needn't know how the state
 * stores them. The tests after the table cover what depends on several events in a row or on
 * fields beside the two lists: the instant deal, the highlighted game and the fake level.
 */
import { describe, expect, it } from "vitest";
import { ApiError } from "#core/api/request.ts";
import { VoucherState, VoucherTarget } from "#core/data/shop-records.ts";
import { UnlimitedMaxbetError } from "#game/bridge/game-wrapper-errors.ts";
import { overlayShow, popupShow } from "./ui-actions.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import type { PopupData } from "./ui-records.ts";
import { uiReducer } from "./ui-state.ts";

/**
 * These two give show actions, whose payload is the entry with its `type` and `data`. Where data
 * is left out it becomes an empty object, so `popup("shop-hot-deal")` opens the same as
 * `popup("shop-hot-deal", {})`.
 */
const popup = forPopup(popupShow);
const overlay = forOverlay(overlayShow);

/**
 * Wide enough for the typed show actions as well as for the plain objects of the table, whose
 * payloads are often partial.
 */
type AnyAction = { type: string; payload?: unknown };
/**
 * Each call starts from a fresh initial state, so no case sees what another has opened.
 */
const reduce = (...actions: AnyAction[]) => actions.reduce(uiReducer, uiReducer(undefined, { type: "" }));

/** What is open, oldest first. */
const open = (...actions: AnyAction[]) => {
  // The state keeps the newest first, hence the reversing. All overlays come before all popups in
  // the result, whichever opened first, so a row checks the order within each kind but not between
  // the two.
  const ui = reduce(...actions);
  return [...ui.get("overlays").reverse(), ...ui.get("popups").reverse()];
};

/** What was open before, what happens, and what is open then. */
type Case = [before: AnyAction[], type: string, payload: unknown, after: AnyAction[]];

/**
 * An offered bonus carries this number as `bonus.id`, and the screen that opens for it holds it as
 * `bonusId`. The number alone doesn't decide what closes: when the `email_profile_connect` bonus 7
 * is claimed, its own overlay goes, but the daily bonus with the same 7 stays. The daily overlay
 * even stays after its own claim has succeeded, and goes when that claim fails, to make room for
 * `bonus-claim-error`.
 */
const bonusId = 7;
/**
 * Most rows about the running game use this one. Its outro clears away the intro and the popups
 * that belong to play, such as `waiting-for-server` and the question whether to leave, but keeps
 * `vip-level-up`. While the outro is open, `WRAPPER_INACTIVITY` changes nothing; with nothing open
 * it brings the warning.
 */
const gameId = 4;
/**
 * Opens when a purchase starts and has to go with every outcome. All rows of a purchase that goes
 * wrong begin with it open and end without it, also those where no other popup takes its place,
 * such as a cancellation. A row that left it behind would have the player wait for something that
 * is already over.
 */
const verifying = popup("purchase-verifying");
/**
 * Here the show action is itself the event: opening this popup must close `verifying`. The table
 * wants type and payload apart, so the row takes them from the action, and expects the same
 * action's popup as the only one left.
 */
const paymentPending = popup("purchase-processing-browser", { type: "pending" });
/**
 * Holds just the reference, to which some rows add a game; the cast lets the partial record pass.
 * The origin of a successful purchase decides what follows. From `shop-game` the overlay closes
 * and the success popup opens, followed by `vip-level-up`. From `shop-piggy-bank` neither of the
 * two popups opens, although the VIP level has changed there as well.
 */
const purchase = { reference: "R1" } as PopupData["purchase-success"]["purchase"];
/**
 * The same purchase in two states, told apart by `hasFailed` alone. When R1 succeeds, the popup
 * with `false` goes and the one with `true` stays. When it fails and support should be contacted,
 * the one with `true` opens. That row also sets `isCountryCodeMismatchError`, to show that the
 * contact with support wins and only one popup comes.
 */
const continuable = (hasFailed: boolean) =>
  popup("purchase-continuable", {
    purchaseReference: "R1",
    hasFailed,
    errorMessage: undefined,
    typeOrOrigin: "shop-game",
  });
/**
 * An error with the server's reason in `serverInfo.type`, which picks the popup: `not_redeemable`
 * gives `deal-not-available`, `email_required` asks the player to register, and a reason such as
 * `other` ends in the general `purchase-error`.
 */
const refused = (type: string) => ({ error: Object.assign(new ApiError("", 422), { serverInfo: { type } }) });
/**
 * Two ways lead here: a purchase refused with `email_required`, and
 * `SHOP_ACCOUNT_REQUIRED_FOR_PURCHASE`. The second also has to close the deals that are open,
 * which is why its row opens `shop-hot-deal` four times, once without a type and once for each of
 * three types, and the VIP upgrade as well.
 */
const registerForShop = popup("profile-connect", { type: "REGISTER_SHOP" });

/**
 * Serves both as the payload of the event and as the data of the expected popup, so a field that
 * the reducer lost, renamed or added would make the row fail.
 */
const voucher = {
  userVoucherId: 1,
  voucherTarget: VoucherTarget.SLOT_TOUR,
  voucherState: VoucherState.EXPIRED,
};

/**
 * The keys become the titles of the groups. An empty list before means that nothing is open, and
 * an empty list after that nothing may be left. Many rules show only in two rows that differ in
 * one field. `ANNOUNCEMENT_SET_READ` closes the announcement for the type `popup` but not for
 * `skyscraper`. `CURRENT_USER_RECEIVE` closes the team's screens for a user without `teamId` and
 * keeps them for one with it. A claimed recipe bonus brings thanks only with
 * `shouldShowSuccessFeedback`. Whoever changes such a condition needs both rows.
 */
const cases: Record<string, Case[]> = {
  "a bonus is offered": [
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "welcome" } }, [popup("welcome-bonus")]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "daily" } }, [overlay("daily-bonus", { bonusId })]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "consent" } }, [popup("consent-bonus", { bonusId })]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "timed" } }, []],
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "in_app_survey" }, footerType: "RATE_REMINDER" },
      [popup("survey-bonus", { bonusId, footerType: "RATE_REMINDER" })],
    ],
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [{ userId: 5 }, { userId: 6 }] } },
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
    ],
    // Another friend has asked meanwhile. A second popup would be left over when the bonus is claimed.
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 }), popup("xp")],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [{ userId: 6 }, { userId: 5 }] } },
      [popup("reactivation-bonus", { bonusId, friendId: 5 }), popup("xp")],
    ],
    // Nobody has asked the player back. The bonus can be claimed all the same.
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [] } },
      [popup("reactivation-bonus", { bonusId, friendId: undefined })],
    ],
  ],

  "a bonus is claimed": [
    [
      [popup("compensation-bonus", { bonusId, footerType: "RATE_REMINDER" })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "compensation", footerType: "LOGIN_REMINDER" },
      [
        popup("bonus-claim-success", {
          bonusId,
          footerType: "LOGIN_REMINDER",
          rateMeOrigin: "COMPENSATION_BONUS",
        }),
      ],
    ],
    [
      [popup("survey-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "in_app_survey" },
      [popup("bonus-claim-success", { bonusId, footerType: undefined, rateMeOrigin: undefined })],
    ],
    [
      [popup("recipe-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "recipe", shouldShowSuccessFeedback: true },
      [popup("bonus-claim-success", { bonusId, footerType: undefined, rateMeOrigin: "RECIPE_BONUS" })],
    ],
    [[popup("recipe-bonus", { bonusId })], "BONUS_CLAIM_SUCCESS", { bonusId, bonusType: "recipe" }, []],
    [
      [],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "vip" },
      [popup("bonus-claim-success-vip", { bonusId })],
    ],
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "reactivation" },
      [],
    ],
    [
      [overlay("email-connect-bonus", { bonusId }), overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "email_profile_connect" },
      [overlay("daily-bonus", { bonusId })],
    ],
    [
      [overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "daily" },
      [overlay("daily-bonus", { bonusId })],
    ],
  ],

  "a bonus can't be claimed": [
    [
      [overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_ERROR",
      { bonusId, bonusType: "daily" },
      [popup("bonus-claim-error", { bonusId })],
    ],
    [
      [popup("consent-bonus", { bonusId })],
      "BONUS_CLAIM_ERROR",
      { bonusId, bonusType: "consent" },
      [popup("consent-bonus", { bonusId }), popup("bonus-claim-error", { bonusId })],
    ],
    [[], "BONUS_CLAIM_ERROR", { bonusId, bonusType: "newcomer_lottery" }, []],
    [[], "BONUS_ALREADY_CLAIMED", { bonusId, bonusType: "newcomer_lottery", bonus: undefined }, []],
    [
      [popup("recipe-bonus", { bonusId })],
      "BONUS_ALREADY_CLAIMED",
      { bonusId, bonusType: "recipe", bonus: undefined },
      [popup("bonus-already-claimed", { bonusId, bonusType: "recipe", bonus: undefined })],
    ],
    // It would come back for ever, and no claim could end it.
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
      "BONUS_ALREADY_CLAIMED",
      { bonusId, bonusType: "reactivation", bonus: undefined },
      [popup("bonus-already-claimed", { bonusId, bonusType: "reactivation", bonus: undefined })],
    ],
  ],

  "codes and vouchers": [
    [[], "BONUS_CODE_REDEEM_START", { bonusCode: "X" }, [popup("app-resume-loading")]],
    [[], "BONUS_CODE_REDEEM_ERROR", { bonusCode: "X" }, [popup("campaign-not-found", { key: "X" })]],
    [[popup("app-resume-loading")], "BONUS_CODE_REDEEM_FINISH", { bonusCode: "X" }, []],
    [[], "VOUCHER_CREATE_ERROR", voucher, [popup("voucher-error", voucher)]],
  ],

  "the app and its network": [
    [[popup("error-game-connection"), popup("offline")], "SYSTEM_IS_ONLINE", undefined, []],
    [[], "SYSTEM_IS_OFFLINE", undefined, [popup("offline")]],
    [[], "SYSTEM_APP_PAUSE", { pausedAt: 1 }, [popup("app-resume-loading")]],
    [[], "SYSTEM_APP_PAUSE", { pausedAt: 1, preventDefaultAppResumeBehaviour: true }, []],
    [[popup("purchase-payment-method")], "SYSTEM_APP_PAUSE", {}, [popup("purchase-payment-method")]],
    [[popup("app-resume-loading")], "SYSTEM_APP_RESUME_SUCCESS", undefined, []],
    [[popup("app-resume-loading")], "SYSTEM_APP_RESUME_ERROR", {}, []],
    [[], "ERROR_MAINTENANCE", undefined, [popup("error-maintenance")]],
    [[], "ERROR_MULTIPLE_SESSIONS", undefined, [popup("error-multiple-sessions")]],
    [[], "ERROR_UNAUTHORIZED", undefined, [popup("error-unauthorized")]],
    [[], "ERROR_UNEXPECTED", undefined, [popup("error-unexpected-restart")]],
    [
      [],
      "bootup/error",
      { errorType: "APPLE_PROFILE_INVALID" },
      [popup("profile-connect", { type: "APPLE_PROFILE_INVALID" })],
    ],
    [[], "bootup/error", { errorType: "MAINTENANCE" }, []],
    [[], "UPDATE_RECOMMENDED", undefined, [popup("update-recommended")]],
    [[], "NOTIFICATIONS_PERMISSION_DENIED", undefined, [popup("notification-permission-denied")]],
  ],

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
        continuable(true),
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
    [[verifying], popupShow.type, paymentPending.payload, [paymentPending]],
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
    [[verifying], "SHOP_PURCHASE_ERROR", refused("email_required"), [registerForShop]],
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
    [
      [verifying, popup("deal-not-available")],
      "SHOP_SPECIAL_DEAL_PURCHASE_ERROR",
      undefined,
      [popup("deal-not-available")],
    ],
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
      [registerForShop],
    ],
    ...(["default_unregistered", "monthly"] as const).map((limitType): Case => {
      // Goes unchanged into the event and into the expected popup. `limitType` is added to the
      // event alone: it chooses between the two popups and must not end up in their data, where
      // the strict comparison would find it.
      const limit = {
        leftToSpend: 5,
        limitCurrency: "EUR",
        purchaseInformation: { amount: 9, currency: "EUR" },
      };
      const isDefault = limitType === "default_unregistered";
      const type = isDefault ? "purchase-exceeds-default-unregistered-limit" : "purchase-exceeds-limit";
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

  "accounts and consents": [
    [[overlay("facebook-connect")], "PROFILE_FACEBOOK_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [[overlay("apple-connect")], "PROFILE_APPLE_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [[overlay("google-connect")], "PROFILE_GOOGLE_SWITCH_ABORT", undefined, []],
    [[overlay("email-connect")], "PROFILE_EMAIL_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [
      [overlay("register-required-info")],
      "PROFILE_EMAIL_VERIFICATION_SEND_START",
      undefined,
      [popup("profile-send-email-verification")],
    ],
    [[], "PROFILE_EMAIL_VERIFICATION_IN_PROGRESS", undefined, [popup("profile-send-email-verification")]],
    [
      [popup("profile-send-email-verification")],
      "PROFILE_EMAIL_RECEIVE_VERIFICATION_TOKEN",
      { verificationToken: "T" },
      [overlay("email-connect")],
    ],
    [
      [overlay("terms-and-conditions"), popup("terms-and-conditions")],
      "CONSENTS_ACCEPT_SUCCESS",
      { type: "terms_and_conditions" },
      [],
    ],
    [
      [popup("consent-marketing", { origin: "a" }), popup("consent-marketing", { origin: "b" })],
      "CONSENTS_ACCEPT_SUCCESS",
      { type: "marketing", origin: "a" },
      [popup("consent-marketing", { origin: "b" })],
    ],
    [[popup("consent-marketing-revoke")], "CONSENTS_REVOKE_SUCCESS", { type: "marketing" }, []],
  ],

  "the running game": [
    [[], "gamePlay/enterError", {}, [popup("game-load-error")]],
    [[], "WRAPPER_ERROR_RESOURCE", undefined, [popup("game-load-error")]],
    [[], "WRAPPER_ERROR_LOADING", undefined, [popup("game-load-error")]],
    [[], "gamePlay/openGameSessionShow", { gameId }, [popup("resume-game-session", { gameId })]],
    [[popup("resume-game-session", { gameId })], "gamePlay/openGameSessionClose", { gameId }, []],
    [
      [popup("resume-game-session", { gameId })],
      "gamePlay/openGameSessionClose",
      { gameId, shouldDisplayInformationPopup: true },
      [popup("closed-game-session-information")],
    ],
    [[], "WRAPPER_WAITING_FOR_SERVER", { isWaiting: true }, [popup("waiting-for-server")]],
    [[popup("waiting-for-server")], "WRAPPER_WAITING_FOR_SERVER", { isWaiting: false }, []],
    [[], "WRAPPER_INACTIVITY", undefined, [popup("game-inactivity-warning")]],
    [[popup("waiting-for-server")], "WRAPPER_DISCONNECTED", undefined, [popup("error-game-connection")]],
    [[], "WRAPPER_ERROR_UNKNOWN", undefined, [popup("game-general-error")]],
    [[], "WRAPPER_ERROR", { error: new Error("lost") }, [popup("game-general-error")]],
    [
      [],
      "WRAPPER_ERROR",
      { error: new UnlimitedMaxbetError("ostrevo", 500) },
      [popup("unlimited-maxbet-error", { currentBet: 500 })],
    ],
    [[], "SHOW_BIG_WIN", { step: 2, win: 900 }, [overlay("big-win", { step: 2, win: 900 })]],
    [
      [overlay("big-win", { step: 2, win: 900 })],
      "SHOW_BIG_WIN",
      { step: 1, win: 500 },
      [overlay("big-win", { step: 1, win: 500 })],
    ],
    [
      [overlay("big-win", { step: 2, win: 900 }), overlay("slot-tours-completed")],
      "gamePlay/leaveStart",
      { gameId },
      [],
    ],
    [
      [
        overlay("game-intro", { gameId }),
        popup("waiting-for-server"),
        popup("sorvak-disconnected"),
        popup("vip-level-up"),
        popup("game-leave-confirmation", { gameTitle: "Reels" }),
      ],
      "GAME_OUTRO_SHOW",
      { gameId },
      [overlay("game-outro", { gameId }), popup("vip-level-up")],
    ],
    [[overlay("game-outro", { gameId })], "GAME_OUTRO_HIDE", { gameId }, []],
    [
      [overlay("game-outro", { gameId })],
      "WRAPPER_INACTIVITY",
      undefined,
      [overlay("game-outro", { gameId })],
    ],
  ],

  "announcements and surveys": [
    [[], "ANNOUNCEMENT_POPUP_SHOW", { announcementId: 1 }, [popup("announcement", { announcementId: 1 })]],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENT_SET_READ",
      { announcementId: 1, type: "popup" },
      [],
    ],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENT_SET_READ",
      { announcementId: 1, type: "skyscraper" },
      [popup("announcement", { announcementId: 1 })],
    ],
    [
      [
        popup("announcement", { announcementId: 1 }),
        popup("announcement", { announcementId: 2 }),
        popup("vip-level-up"),
      ],
      "ANNOUNCEMENTS_RECEIVE",
      { type: "popup", announcements: [{ id: 2 }] },
      [popup("announcement", { announcementId: 2 }), popup("vip-level-up")],
    ],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENTS_RECEIVE",
      { type: "skyscraper", announcements: [] },
      [popup("announcement", { announcementId: 1 })],
    ],
    [
      [
        overlay("in-app-survey", { surveyId: 1, voucherId: 1 }),
        overlay("in-app-survey", { surveyId: 2, voucherId: 2 }),
      ],
      "UI_IN_APP_SURVEY_HIDE",
      undefined,
      [overlay("in-app-survey", { surveyId: 1, voucherId: 1 })],
    ],
  ],

  "teams and spin-offs": [
    [
      [],
      "teams/kickMemberCoolDownError",
      { teamId: 3, userId: 5, secondsRemaining: 60 },
      [popup("team-kick-cooldown", { secondsRemaining: 60 })],
    ],
    [[overlay("team-overview-tabs"), popup("team-level")], "CURRENT_USER_RECEIVE", { user: { id: 1 } }, []],
    [[popup("team-level")], "CURRENT_USER_RECEIVE", { user: { id: 1, teamId: 3 } }, [popup("team-level")]],
    [[overlay("edit-team")], "teams/teamUpdateSuccess", { team: { id: 3 } }, []],
    [
      [
        overlay("team-missions-no-member"),
        overlay("team-missions-invited", { teamId: 3 }),
        overlay("team", { teamId: 3 }),
      ],
      "teams/teamChangeSuccess",
      { team: { id: 3 } },
      [overlay("team-missions-joined", { teamId: 3 })],
    ],
    [
      [overlay("team-missions-no-member")],
      "teams/teamCreateSuccess",
      { team: { id: 3 } },
      [overlay("team-missions-created")],
    ],
    [[overlay("spin-off")], "SPIN_OFF_NOTIFY_RETIRED", undefined, []],
    [[overlay("spin-off")], "SPIN_OFF_RESET", undefined, []],
  ],
};

describe.each(Object.entries(cases))("%s", (_, group) => {
  // The title gives only the number of the row within its group, so the event's type goes along as
  // the message of a failed comparison.
  it.each(group)("case %#", (before, type, payload, after) => {
    // `toStrictEqual` tells a missing field from one that is `undefined`. That is why rows spell
    // out `footerType: undefined` or `friendId: undefined` where the reducer sets the key without
    // a value; leaving it out would make them fail.
    expect(open(...before, { type, payload }), type).toStrictEqual(open(...after));
  });
});

it("offers the instant deal once for each run out of credits", () => {
  const deal = popup("shop-hot-deal", { shopType: "INSTANT_DEAL" });
  // Written by hand, it lacks the `now` that `popupHide` would take from the clock.
  const close = { type: "POPUP_HIDE", payload: deal.payload };
  const outOfCredits = { type: "WRAPPER_OUT_OF_CREDITS" };
  expect(open(outOfCredits)).toEqual(open(deal));
  // The popup is closed, and the credits run out again with nothing in between. The offer must
  // stay away, so the state has to remember it for longer than the popup is open.
  expect(open(outOfCredits, close, outOfCredits)).toEqual([]);
  // Entering a game, the explicit reset, a big win and a purchase each make the offer due again.
  // The loop runs every one of them from a fresh state, so none can rely on another.
  const fresh = ["gamePlay/enter", "RESET_SHOW_INSTANT_DEAL_POPUP"].map((type) => ({ type }));
  const won = { type: "SHOW_BIG_WIN", payload: { step: 1, win: 1 } };
  const bought = { type: "SHOP_PURCHASE_SUCCESS", payload: { purchase, origin: "shop-piggy-bank" } };
  for (const event of [...fresh, won, bought]) {
    // The big win opens an overlay of its own, so the deal only has to be among the open screens.
    // `open` gives entries and not actions, hence the payload.
    expect(open(outOfCredits, close, event, outOfCredits), event.type).toContainEqual(deal.payload);
  }
});

it("shows the highlighted game in a popup, unless the lobby itself points at it", () => {
  const show = (gameId: number, enforceHighlight: boolean) => ({
    type: "HIGHLIGHT_GAME_SHOW",
    payload: { gameId, enforceHighlight },
  });
  // It asks about game 4, the same that is then highlighted, and has to give way: only the
  // highlight is open afterwards.
  const resume = popup("resume-game-session", { gameId: 4 });
  // The popup carries no game. Which one it is stands in the state's own field `highlightGame`, so
  // the lists alone can't tell game 4 from game 5.
  const highlight = popup("highlight-game");
  expect(open(resume, show(4, false))).toEqual(open(highlight));
  // Enforcing the highlight of the game that the popup already shows closes the popup.
  expect(open(show(4, false), show(4, true))).toEqual([]);
  // Here the enforced game is another one. The popup stays open, and 5 takes the place of 4 in
  // `highlightGame`, as the next line checks.
  expect(open(show(4, false), show(5, true))).toEqual(open(highlight));
  expect(reduce(show(4, false), show(5, true)).get("highlightGame").gameId).toBe(5);
  // Hiding has to undo both parts, the popup and the remembered game. `toEqual` also accepts a
  // `gameId` that is present but `undefined`.
  const hidden = reduce(show(4, false), { type: "HIGHLIGHT_GAME_HIDE" });
  expect(hidden.get("popups").size).toBe(0);
  expect(hidden.get("highlightGame")).toEqual({});
});

// The wait for a level's bonus can end in three ways: it is claimed now, it had been claimed
// before, or it is gone. Each has to clear `fakeLevelId` and close the level's overlay as well.
it.each(["BONUS_CLAIM_SUCCESS", "BONUS_ALREADY_CLAIMED", "BONUS_GONE"])(
  "shows the new level once its bonus no longer waits: %s",
  (type) => {
    const levelUp = overlay("level-up", { bonusId });
    // The fake level is set before the overlay opens, and both are in place when the bonus ends.
    const pending = [{ type: "UI_FAKE_LEVEL_ID_SET", payload: { fakeLevelId: 11 } }, levelUp];
    // One payload serves all three events. Its `bonusId` is the one that the overlay holds, and
    // `level_up` names the kind of bonus.
    const end = { type, payload: { bonusId, bonusType: "level_up" } };
    // Makes sure that the 11 is there while the bonus waits. Otherwise the check for `undefined`
    // that follows would pass even if the level had never been set.
    expect(reduce(...pending).get("fakeLevelId")).toBe(11);
    expect(reduce(...pending, end).get("fakeLevelId")).toBeUndefined();
    expect(reduce(...pending, end).get("overlays").size).toBe(0);
  },
);
