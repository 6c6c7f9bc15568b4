/**
 * What opens and closes by itself when something happens elsewhere: an action's line gives the changes, in their
 * order. Whoever sends the action needn't know that there are popups.
 */
import type { Action } from "@reduxjs/toolkit";
import {
  profileAppleSwitchConfirmationAbort,
  profileEmailReceiveVerificationToken,
  profileEmailSwitchConfirmationAbort,
  profileEmailVerificationInProgress,
  profileEmailVerificationSendStart,
  profileFacebookSwitchConfirmationAbort,
  profileGoogleSwitchConfirmationAbort,
} from "#accounts/connect/profiles-actions.ts";
import { consentsAcceptSuccess, consentsRevokeSuccess } from "#accounts/settings/consents-actions.ts";
import {
  announcementPopupShow,
  announcementSetRead,
  announcementsReceive,
} from "#bonuses/announcements/announcements-actions.ts";
import {
  bonusAlreadyClaimed,
  bonusClaimError,
  bonusClaimSuccess,
  bonusGone,
  bonusReceive,
} from "#bonuses/bonus-actions.ts";
import { uiInAppSurveyHide } from "#bonuses/surveys/in-app-survey-actions.ts";
import { spinOffNotifyRetired, spinOffReset } from "#competitions/spin-off/spin-off-actions.ts";
import { isApiError } from "#core/api/request.ts";
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
} from "#core/errors/error-actions.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { actionTable } from "#core/state/action-table.ts";
import {
  systemAppPause,
  systemAppResumeError,
  systemAppResumeSuccess,
  systemIsOffline,
  systemIsOnline,
  updateRecommended,
} from "#core/system/system-actions.ts";
import { notificationsPermissionDenied } from "#device/notifications/notifications-actions.ts";
import { UnlimitedMaxbetError } from "#game/bridge/game-wrapper-errors.ts";
import {
  wrapperDisconnected,
  wrapperError,
  wrapperErrorLoading,
  wrapperErrorResource,
  wrapperErrorUnknown,
  wrapperInactivity,
  wrapperOutOfCredits,
  wrapperWaitingForServer,
} from "#game/bridge/wrapper-actions.ts";
import { gameOutroHide, gameOutroShow } from "#game/session/game-outro-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { bigWinShow, resetShowInstantDealPopup } from "#game/session/in-game-actions.ts";
import { highlightGameHide, highlightGameShow } from "#lobby/state/game-highlight-actions.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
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
import { teamMissionActions } from "#teams/missions/team-mission-actions.ts";
import {
  kickMemberCoolDownError,
  teamChangeSuccess,
  teamCreateSuccess,
  teamUpdateSuccess,
  teamUserKicked,
  userTeamUnknownError,
} from "#teams/teams-actions.ts";
import {
  KEPT_AFTER_CLAIM,
  KEPT_AFTER_ERROR,
  KEPT_WITHOUT_BONUS,
  offerBonus,
  removeBonusStory,
  removeBonusUi,
} from "./bonus-screens.ts";
import { DEAL_POPUP_TYPES, GAME_ERROR_POPUP_TYPES } from "./popup-lists.ts";
import { popupShow } from "./ui-actions.ts";
import type { PopupData } from "./ui-records.ts";
import {
  type Change,
  dropPopups,
  hideNewestOverlay,
  hideOverlay,
  hidePopup,
  hidePopupIgnoring,
  showOverlay,
  showPopup,
} from "./ui-stacks.ts";
import type { UiFields, UiState } from "./ui-state.ts";

const changesFor = actionTable<UiState, readonly Change[]>((on) => {
  // bonuses
  on(bonusReceive, (_, { bonus, footerType }) => offerBonus(bonus, footerType));
  on(bonusClaimSuccess, (_, claim) => [...celebrate(claim), ...removeBonusUi(claim, KEPT_AFTER_CLAIM)]);
  on(bonusClaimError, (_, claim) =>
    claim.bonusType === "newcomer_lottery"
      ? []
      : [
          ...removeBonusUi(claim, KEPT_AFTER_ERROR),
          showPopup("bonus-claim-error", { bonusId: claim.bonusId }),
        ],
  );
  on(bonusAlreadyClaimed, (_, claim) =>
    claim.bonusType === "newcomer_lottery"
      ? []
      : [
          ...removeBonusUi(claim),
          removeBonusStory(claim),
          ...endLevelUp(claim),
          claim.bonusType === "recipe" && claim.bonus
            ? showPopup("recipe-bonus-already-claimed", claim)
            : showPopup("bonus-already-claimed", claim),
        ],
  );
  on(bonusGone, (_, bonus) => [
    ...removeBonusUi(bonus, KEPT_WITHOUT_BONUS),
    removeBonusStory(bonus),
    ...endLevelUp(bonus),
  ]);

  // codes and vouchers
  on(bonusCodeRedeemStart, () => [showPopup("app-resume-loading")]);
  on(bonusCodeRedeemError, (_, { bonusCode }) => [showPopup("campaign-not-found", { key: bonusCode })]);
  on(bonusCodeRedeemFinish, () => [hidePopup("app-resume-loading")]);
  on(voucherCreateError, (_, voucher) => [showPopup("voucher-error", voucher)]);

  // the app, its network and its errors
  on(systemIsOnline, () => [hidePopup("error-game-connection"), hidePopup("offline")]);
  on(systemIsOffline, () => [showPopup("offline")]);
  on(systemAppPause, (ui, { preventDefaultAppResumeBehaviour }) =>
    preventDefaultAppResumeBehaviour || isPaying(ui) ? [] : [showPopup("app-resume-loading")],
  );
  on([systemAppResumeSuccess, systemAppResumeError], () => [hidePopup("app-resume-loading")]);
  on(errorMaintenance, () => [showPopup("error-maintenance")]);
  on(errorMultipleSessions, () => [showPopup("error-multiple-sessions")]);
  on(errorUnauthorized, () => [showPopup("error-unauthorized")]);
  on(errorUnexpected, () => [showPopup("error-unexpected-restart")]);
  on(BootupSlice.actions.sessionStart, () => [
    dropPopups(["error-maintenance", "error-multiple-sessions", "error-unauthorized"]),
  ]);
  on(BootupSlice.actions.error, (_, { errorType }) =>
    errorType === "APPLE_PROFILE_INVALID" ? [showPopup("profile-connect", { type: errorType })] : [],
  );
  on(updateRecommended, () => [showPopup("update-recommended")]);
  on(notificationsPermissionDenied, () => [showPopup("notification-permission-denied")]);

  // purchases
  on([shopPurchaseStart, shopSpecialDealPurchaseStart], () => [showPopup("purchase-verifying")]);
  on(shopContinuablePurchaseStart, (_, { purchaseReference }) => [
    hidePopup("purchase-google-play", { purchaseReference }),
    showPopup("purchase-verifying"),
  ]);
  // A payment that takes longer, or was called off on its own page, is told by its popup alone.
  on(popupShow, (_, { type }) =>
    type === "purchase-processing-browser" ? [hidePopup("purchase-verifying")] : [],
  );
  on(shopPurchaseSuccess, (_, success) => deliver(success));
  on([shopPurchaseCancelled, shopPurchasePaymentDetailsCancelled], () => [
    hidePopup("purchase-payment-method"),
    hidePopup("purchase-verifying"),
  ]);
  on(shopPurchaseError, (_, failure) => [hidePopup("purchase-verifying"), ...explainPurchaseError(failure)]);
  on(shopPurchaseErrorSpinCostTooHigh, (_, { requiredMinimumFillPercentage }) => [
    hidePopup("purchase-verifying"),
    showPopup("piggy-bank-fill-level-purchase-error", { requiredMinimumFillPercentage }),
  ]);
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
  on(shopSpecialDealPurchaseError, (ui) => [
    hidePopup("purchase-verifying"),
    // It has been explained already.
    ...(ui.get("popups").some(({ type }) => type === "deal-not-available")
      ? []
      : [showPopup("purchase-error")]),
  ]);
  on(shopSpecialDealCurrencyMismatch, () => [hidePopup("purchase-verifying")]);
  on(shopAccountRequiredForPurchase, () => [
    hidePopup("purchase-verifying"),
    dropPopups(DEAL_POPUP_TYPES),
    showPopup("profile-connect", { type: "REGISTER_SHOP" }),
  ]);
  on(shopPaymentDetailsDeleteStart, () => [
    hidePopup("payment-details-delete-confirmation"),
    showPopup("loading"),
  ]);
  on(shopPaymentDetailsDeleteSuccess, () => [
    hidePopup("loading"),
    showPopup("payment-details-delete-success"),
  ]);
  on(shopPaymentDetailsDeleteError, () => [hidePopup("loading"), showPopup("unexpected-error")]);

  // accounts and consents
  on(profileFacebookSwitchConfirmationAbort, () => [hideOverlay("facebook-connect")]);
  on(profileAppleSwitchConfirmationAbort, () => [hideOverlay("apple-connect")]);
  on(profileGoogleSwitchConfirmationAbort, () => [hideOverlay("google-connect")]);
  on(profileEmailSwitchConfirmationAbort, () => [hideOverlay("email-connect")]);
  on([profileEmailVerificationSendStart, profileEmailVerificationInProgress], () => [
    hideOverlay("register-required-info"),
    showPopup("profile-send-email-verification"),
  ]);
  on(profileEmailReceiveVerificationToken, () => [
    dropPopups(["profile-send-email-verification"]),
    showOverlay("email-connect"),
  ]);
  on(consentsAcceptSuccess, (_, { type, origin }) => {
    if (type === "terms_and_conditions") {
      return [hidePopup("terms-and-conditions"), hideOverlay("terms-and-conditions")];
    }
    if (type === "marketing") return [hidePopup("consent-marketing", { origin })];
    return type === "age_gate" ? [set("forcedPage", undefined)] : [];
  });
  on(consentsRevokeSuccess, () => [hidePopup("consent-marketing-revoke")]);

  // the game highlighted in the lobby
  on(highlightGameShow, (ui, game) => {
    const { gameId, enforceHighlight } = game;
    const shown = ui.get("highlightGame");
    const isPopupInTheWay = shown.gameId === gameId && enforceHighlight && !shown.enforceHighlight;
    return [
      ...(isPopupInTheWay ? [hidePopup("highlight-game")] : []),
      hidePopup("resume-game-session", { gameId }),
      set("highlightGame", game),
      ...(enforceHighlight ? [] : [showPopup("highlight-game")]),
    ];
  });
  on(highlightGameHide, () => [
    hidePopup("highlight-game"),
    hidePopup("highlight-game-highroller-levelup"),
    set("highlightGame", {}),
  ]);

  // the running game
  on([GamePlayActions.enter, resetShowInstantDealPopup], () => [set("shouldShowNoCreditsPopup", true)]);
  on([GamePlayActions.enterError, wrapperErrorResource, wrapperErrorLoading], () => [
    showPopup("game-load-error"),
  ]);
  // The session that was to be resumed is this one, or has given way to it.
  on(GamePlayActions.sessionParameterReceive, () => [dropPopups(["resume-game-session"])]);
  on(GamePlayActions.openGameSessionShow, (_, { gameId }) => [showPopup("resume-game-session", { gameId })]);
  on(GamePlayActions.openGameSessionClose, (_, { gameId, shouldDisplayInformationPopup }) => [
    hidePopup("resume-game-session", { gameId }),
    ...(shouldDisplayInformationPopup ? [showPopup("closed-game-session-information")] : []),
  ]);
  on(wrapperOutOfCredits, (ui) =>
    ui.get("shouldShowNoCreditsPopup")
      ? [set("shouldShowNoCreditsPopup", false), showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" })]
      : [],
  );
  on(wrapperWaitingForServer, (_, { isWaiting }) => [
    isWaiting ? showPopup("waiting-for-server") : hidePopup("waiting-for-server"),
  ]);
  on(wrapperInactivity, () => [showPopup("game-inactivity-warning")]);
  on(wrapperDisconnected, () => [hidePopup("waiting-for-server"), showPopup("error-game-connection")]);
  on(wrapperError, (_, { error }) => [
    error instanceof UnlimitedMaxbetError
      ? showPopup("unlimited-maxbet-error", { currentBet: error.currentBet })
      : showPopup("game-general-error"),
  ]);
  on(wrapperErrorUnknown, () => [showPopup("game-general-error")]);
  // In autoplay the last one may still show. It would come again after this one, or keep an equal one away.
  on(bigWinShow, (_, { step, win }) => [
    set("shouldShowNoCreditsPopup", true),
    hideNewestOverlay("big-win"),
    showOverlay("big-win", { step, win }),
  ]);
  // One that has waited under another screen would come in the lobby, or in the next game.
  on(GamePlayActions.leaveStart, () => [
    hideNewestOverlay("big-win"),
    hideNewestOverlay("newcomer-lottery-bonus"),
    hideOverlay("slot-tours-completed"),
    hideOverlay("team-mission-completed"),
  ]);
  on(gameOutroShow, (_, { gameId }) => [
    hideOverlay("game-intro", { gameId }),
    ...GAME_ERROR_POPUP_TYPES.map((type) => hidePopup(type)),
    showOverlay("game-outro", { gameId }),
  ]);
  on(gameOutroHide, (_, { gameId }) => [hideOverlay("game-outro", { gameId })]);

  // announcements and surveys
  on(announcementPopupShow, (_, { announcementId }) => [showPopup("announcement", { announcementId })]);
  on(announcementSetRead, (_, { announcementId, type }) =>
    type === "popup" ? [hidePopup("announcement", { announcementId })] : [],
  );
  on(announcementsReceive, (_, { type, announcements }) =>
    type === "popup" ? [dropAnnouncementsBut(announcements.map(({ id }) => id))] : [],
  );
  on(uiInAppSurveyHide, () => [hideNewestOverlay("in-app-survey")]);

  // teams and spin-offs
  // They mean nothing to a player without a team. A login may be the first to tell that there is none any more.
  on([teamUserKicked, userTeamUnknownError], () => closeOwnTeam);
  on(currentUserReceive, (_, { user }) => (user.teamId ? [] : closeOwnTeam));
  on(kickMemberCoolDownError, (_, { secondsRemaining }) => [
    showPopup("team-kick-cooldown", { secondsRemaining }),
  ]);
  on(teamMissionActions.fetchNext, () => [hideOverlay("team-mission-completed")]);
  on(teamUpdateSuccess, () => [hideOverlay("edit-team")]);
  on(teamChangeSuccess, (_, { team: { id: teamId } }) => [
    hideOverlay("team-missions-invited", { teamId }),
    hideOverlay("team-missions-no-member"),
    hideOverlay("team", { teamId }),
    showOverlay("team-missions-joined", { teamId }),
  ]);
  on(teamCreateSuccess, () => [hideOverlay("team-missions-no-member"), showOverlay("team-missions-created")]);
  on([spinOffNotifyRetired, spinOffReset], () => [hideOverlay("spin-off")]);
});

/** Whoever looks a card's number up elsewhere finds the form again as it was. */
const isPaying = (ui: UiState) =>
  ui
    .get("popups")
    .some(({ type }) => type === "purchase-payment-details" || type === "purchase-payment-method");

export const react = (ui: UiState, action: Action) =>
  (changesFor(ui, action) ?? []).reduce((next, change) => change(next), ui);

const closeOwnTeam = [
  hidePopup("team-invite"),
  hidePopup("team-level"),
  hideOverlay("team-overview-tabs"),
  hideOverlay("edit-team"),
  hideOverlay("team-level-up"),
  hideOverlay("team-mission-completed"),
  hideNewestOverlay("team-missions-joined"),
  hideOverlay("team-missions-created"),
];

type Payload<Creator extends (...args: never[]) => { payload: unknown }> = ReturnType<Creator>["payload"];

const celebrate = ({
  bonusId,
  bonusType,
  footerType,
  shouldShowSuccessFeedback,
}: Payload<typeof bonusClaimSuccess>) => {
  const thank = (rateMeOrigin: PopupData["bonus-claim-success"]["rateMeOrigin"]) => [
    showPopup("bonus-claim-success", { bonusId, footerType, rateMeOrigin }),
  ];
  if (bonusType === "compensation") return thank("COMPENSATION_BONUS");
  if (bonusType === "in_app_survey") return thank(undefined);
  if (bonusType === "recipe" && shouldShowSuccessFeedback) return thank("RECIPE_BONUS");
  if (bonusType === "vip") return [showPopup("bonus-claim-success-vip", { bonusId })];
  return endLevelUp({ bonusType });
};

/** The new level shows as soon as its bonus no longer waits for the player. */
const endLevelUp = ({ bonusType }: Pick<Payload<typeof bonusClaimSuccess>, "bonusType">) =>
  bonusType === "level_up" ? [set("fakeLevelId", undefined)] : [];

const deliver = ({ purchase, origin, footerType, vipLevelChanged }: Payload<typeof shopPurchaseSuccess>) => [
  ...(purchase.gameId ? [hideOverlay("shop-game", { gameId: purchase.gameId })] : []),
  hidePopup("purchase-verifying"),
  // The piggy bank breaks before the player's eyes; that tells enough.
  ...(origin === "shop-piggy-bank" ? [] : [showPopup("purchase-success", { purchase, footerType })]),
  ...(origin !== "shop-piggy-bank" && vipLevelChanged ? [showPopup("vip-level-up")] : []),
  set("shouldShowNoCreditsPopup", true),
  hidePopupIgnoring("typeOrOrigin")("purchase-continuable", {
    purchaseReference: purchase.reference,
    hasFailed: false,
    errorMessage: undefined,
    typeOrOrigin: undefined,
  }),
];

function explainPurchaseError(failure: Payload<typeof shopPurchaseError>) {
  const { error, purchaseReference, typeOrOrigin } = failure;
  // It would lie above the word on what was paid, with a button that takes the money once more.
  const closeDeal = dropPopups(DEAL_POPUP_TYPES);
  if (failure.isOffered) return [closeDeal];
  if (failure.shouldContactSupportOnError) {
    const hasFailed = true;
    const errorMessage = undefined;
    const data = { purchaseReference, hasFailed, errorMessage, typeOrOrigin };
    return [closeDeal, showPopup("purchase-continuable", data)];
  }
  if (failure.isCountryCodeMismatchError) return [showPopup("purchase-country-code-mismatch-error")];
  const refusal = isApiError(error) ? error.serverInfo.type : undefined;
  if (refusal === "not_redeemable") return [showPopup("deal-not-available")];
  if (refusal === "email_required") return [showPopup("profile-connect", { type: "REGISTER_SHOP" })];
  return [showPopup("purchase-error")];
}

const dropAnnouncementsBut =
  (listedIds: readonly number[]): Change =>
  (ui) =>
    ui.update("popups", (popups) =>
      popups.filter(
        (popup) => popup.type !== "announcement" || listedIds.includes(popup.data.announcementId),
      ),
    );

const set =
  <Field extends keyof UiFields>(field: Field, value: UiFields[Field]): Change =>
  (ui) =>
    ui.set(field, value);
