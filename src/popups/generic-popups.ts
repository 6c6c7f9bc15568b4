/** The popups that are a title, a message and buttons: one line for each. */
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { TourLife } from "#competitions/slot-tours/tour-life-thunks.ts";
import type { TextValues } from "#core/i18n/text-keys.ts";
import { openAppStore, openAppStoreHelp } from "#core/start/open-app-store.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { SystemThunks } from "#core/system/system-thunks.ts";
import { Device } from "#device/device.ts";
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { InGameThunks } from "#game/session/in-game-thunks.ts";
import { goToLobby } from "#lobby/state/go-to-lobby-thunks.ts";
import type { PopupData, PopupEntry, PopupType } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PaymentDetails } from "#shop/browser-payment/payment-details-thunks.ts";
import type { PopupTemplateProps } from "#ui-kit/popups/popup-template.tsx";
import offline from "./offline.module.css";
import screenshotPinwallFull from "./screenshot-pinwall-full.module.css";
import slotBattleOver from "./slot-battle-over.module.css";

type Action<Type extends PopupType> = (type: Type, data: PopupData[Type], dispatch: AppDispatch) => void;

interface GenericPopup<Type extends PopupType>
  extends Pick<
    PopupTemplateProps,
    "titleKey" | "messageKey" | "buttonTextKey" | "buttonSecondTextKey" | "styleCSS" | "styles" | "loader"
  > {
  onAction?: Action<Type>;
  onSecondAction?: Action<Type>;
  onActionCloseBtn?: Action<Type>;
  /** What of the data fills the title and the message. */
  getValues?: (data: PopupData[Type]) => TextValues;
}

const hide: Action<PopupType> = (type, data, dispatch) => dispatch(UiActions.hidePopup(type, data));
/** The game's outro takes the popup away. */
const leave: Action<PopupType> = (_type, _data, dispatch) => dispatch(GameSessionThunks.leave());

const OKAY = { buttonTextKey: "common.ok", onAction: hide } as const;
const OKAY_ERROR = { ...OKAY, titleKey: "error.title", styleCSS: "popup-red-error" } as const;
const OKAY_ERROR_RESTART = {
  ...OKAY_ERROR,
  onAction: (_type: PopupType, _data: unknown, dispatch: AppDispatch) => dispatch(SystemThunks.appRestart()),
} as const;
const TO_LOBBY = { titleKey: "error.title", buttonTextKey: "common.toLobby", onAction: leave } as const;

export const GENERIC_POPUPS = {
  // bonuses, codes and invitations
  "bonus-claim-error": {
    ...OKAY_ERROR,
    messageKey: "popups.claimBonusError.description",
  },
  "bonus-already-claimed": {
    ...OKAY,
    titleKey: "popups.bonusAlreadyClaimed.title",
    messageKey: "popups.bonusAlreadyClaimed.description",
  },
  "campaign-not-found": {
    ...OKAY,
    titleKey: "popups.campaignNotFound.title",
    messageKey: "popups.campaignNotFound.description",
  },
  "campaign-not-targeted": {
    ...OKAY,
    titleKey: "popups.campaignNotTargeted.title",
    messageKey: "popups.campaignNotTargeted.description",
  },
  "invite-link-invalid": { ...OKAY_ERROR, messageKey: "popups.inviteLink.invalid" },
  "invite-link-sender-reached-friend-limit": {
    ...OKAY_ERROR,
    messageKey: "popups.inviteLink.senderReachedMaximumNumberOfFriends",
  },
  "invite-link-cannot-accept-own-request": {
    ...OKAY_ERROR,
    messageKey: "popups.inviteLink.selfInvitation",
  },
  "branch-adblock-error": { ...OKAY_ERROR, messageKey: "popups.adblockActivated.description" },
  "avatar-add-error": { ...OKAY_ERROR, messageKey: "popups.avatarError.description" },

  // the app, its device and its errors
  "notification-permission-denied": {
    styleCSS: "popup-red-error",
    titleKey: "popups.pushPermissionError.headline",
    messageKey: "popups.pushPermissionError.description",
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "game.slotui.settings.headline",
    onSecondAction: () => Device.openNativeNotificationSettings(),
  },
  "inbox-not-available": { ...OKAY_ERROR, messageKey: "popups.inboxNotAvailable.description" },
  "error-no-email-client": {
    ...OKAY_ERROR,
    titleKey: "popup.noEmailClient.headline",
    messageKey: "popup.noEmailClient.description",
    getValues: ({ email }) => ({ email }),
  },
  "video-ads-show-error": {
    ...OKAY,
    titleKey: "error.title",
    messageKey: "popups.videoAdsError.notReady.description",
  },
  "unexpected-error": { ...OKAY_ERROR, messageKey: "popups.unexpectedError.description" },
  "error-unexpected-restart": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.unexpectedError.description",
    buttonTextKey: "popups.unauthorizedError.reload",
  },
  "error-maintenance": { ...OKAY_ERROR_RESTART, messageKey: "popups.maintenanceError.description" },
  "error-multiple-sessions": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.multipleSessionsError.description",
    buttonTextKey: "popups.multipleSessionsError.button",
  },
  "error-unauthorized": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.unauthorizedError.description",
    buttonTextKey: "popups.unauthorizedError.reload",
  },
  "update-recommended": {
    titleKey: "popups.updateRecommended.title",
    messageKey: "popups.updateRecommended.description",
    buttonTextKey: "popups.updateRecommended.gotoAppStore",
    onAction: (_type, _data, dispatch) => dispatch(openAppStore()),
    onActionCloseBtn: hide,
  },
  "quit-app": {
    titleKey: "popups.quitApp.title",
    messageKey: "popups.quitApp.description",
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "popups.quitApp.quit",
    onSecondAction: () => Device.quitApp(),
  },
  loading: { titleKey: "popups.loading.title", loader: true },
  offline: {
    styles: offline,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.offline.title",
    messageKey: "popups.offline.description",
  },

  // purchases
  "purchase-verifying": { titleKey: "popups.iapVerifying.title", loader: true },
  "purchase-error": {
    ...OKAY_ERROR,
    titleKey: "popups.iapError.headline",
    messageKey: "popups.iapError.default",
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
  "piggy-bank-fill-level-purchase-error": {
    ...OKAY_ERROR,
    titleKey: "overlays.piggyBank.minFillLevelRequired.headline",
    messageKey: "overlays.piggyBank.minFillLevelRequired",
    getValues: ({ requiredMinimumFillPercentage }) => ({ requiredMinimumFillPercentage }),
  },
  "google-play-version-purchase-error": {
    titleKey: "popups.error.updateGoogleStore.headline",
    messageKey: "popups.error.updateGoogleStore.description",
    buttonTextKey: "popups.error.updateGoogleStore.button",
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
    onSecondAction: (_type, _data, dispatch) => dispatch(PaymentDetails.deletePaymentDetails()),
  },
  "payment-details-delete-success": {
    ...OKAY,
    titleKey: "overlays.preferences.account.profile.deletepayment.title",
    messageKey: "popups.deletepayment.confirm",
  },

  // games
  "game-unavailable": { ...OKAY, titleKey: "error.title", messageKey: "popups.profile.slotNotAvailable" },
  "game-inactivity-warning": {
    ...TO_LOBBY,
    titleKey: "popups.warningInactivity.headline",
    messageKey: "popups.warningInactivity.description",
  },
  "game-general-error": {
    ...TO_LOBBY,
    styleCSS: "popup-red-error",
    messageKey: "popups.generalGameError.description",
  },
  "game-load-error": {
    ...TO_LOBBY,
    styleCSS: "popup-red-error",
    titleKey: "popups.loadGameError.header",
    messageKey: "popups.loadGameError.description",
  },
  "error-game-connection": {
    styleCSS: "popup-red-error",
    titleKey: "popups.gameConnectionError.title",
    messageKey: "popups.gameConnectionError.description",
    buttonTextKey: "popups.gameConnectionError.retry",
    onAction: (_type, _data, dispatch) => dispatch(InGameThunks.reconnect()),
  },
  "game-leave-confirmation": {
    titleKey: "popups.closeGameSession.title",
    messageKey: "popups.closeGameSession.description2",
    getValues: ({ gameTitle }) => ({ gameTitle }),
    buttonTextKey: "common.no",
    onAction: hide,
    buttonSecondTextKey: "common.yes",
    onSecondAction: leave,
  },
  "closed-game-session-information": {
    ...OKAY,
    messageKey: "popups.closeGameSession.information.description",
  },
  "game-loading-error-submitted": {
    titleKey: "common.thankyou",
    messageKey: "popups.gameIntro.reportLoading.description",
    buttonTextKey: "common.toLobby",
    onAction: (type, data, dispatch) => dispatch(goToLobby({ type, data }, { suppressGameOutroBox: true })),
  },
  "report-game-error-other": {
    titleKey: "gameIntro.blacklisted.game.error.button",
    messageKey: "popup.otherGameError.description",
    getValues: ({ email }) => ({ email }),
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "popup.otherGameError.button",
    onSecondAction(type, data, dispatch) {
      dispatch(contactSupport("HELP"));
      hide(type, data, dispatch);
    },
  },

  // teams
  "team-already-member": { ...OKAY_ERROR, messageKey: "popup.teamInvite.error.alreadyMember" },
  "team-invite-link-invalid": {
    ...OKAY_ERROR,
    titleKey: "popup.teamInvite.error.title",
    messageKey: "popup.teamInvite.error.expired",
  },
  "team-leave-no-co-admin": {
    ...OKAY_ERROR,
    titleKey: "popup.team.leave.noCoAdmin.headline",
    messageKey: "popup.team.leave.noCoAdmin",
  },
  "team-create-not-enough-credits": {
    ...OKAY_ERROR,
    messageKey: "overlays.teamMissionsNoMember.create.not.enough.credits",
  },

  // slot battles, spin-offs and arcade rooms
  "slot-battle-over": {
    ...OKAY,
    styles: slotBattleOver,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.slotbattle.close.title",
    messageKey: "popups.slotbattle.close.text",
  },
  "no-slot-battle-running": {
    ...OKAY,
    styles: slotBattleOver,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.slotbattle.inbound.error",
  },
  "no-spin-off-running": {
    ...OKAY,
    titleKey: "error.title",
    messageKey: "popups.spinOff.inbound.error",
  },
  "arcade-room-submission-error": {
    ...OKAY,
    titleKey: "popups.ArcadeRoom.submission.error.header",
    messageKey: "popups.ArcadeRoom.submission.error.body",
  },

  // slot tours
  "end-slot-tour-confirmation": {
    titleKey: "popups.slotTours.endTour.headline",
    messageKey: "popups.slotTours.endTour.description",
    buttonTextKey: "popups.slotTours.endTour.button.play.on",
    onAction: hide,
    buttonSecondTextKey: "popups.slotTours.endTour.button.end",
    onSecondAction: (_type, _data, dispatch) => dispatch(TourLife.endTour()),
  },
  "already-playing-slot-tour": {
    titleKey: "popups.slotTours.switchTour.headline",
    messageKey: "popups.slotTours.switchTour.description",
    buttonTextKey: "popups.slotTours.switchTour.button",
    onAction(type, data, dispatch) {
      dispatch(SlotTourUiThunks.openTourMapFromHub());
      hide(type, data, dispatch);
    },
    onActionCloseBtn: hide,
  },
  "tour-not-enough-tickets": {
    ...OKAY,
    titleKey: "overlays.slotTours.hub.classicTour.notEnoughTickets",
    messageKey: "popups.slotTours.notEnoughTickets.description",
  },
  "tour-goal-session-info": {
    titleKey: "popups.slotTours.goalSessionInfo.headline",
    messageKey: "popups.slotTours.goalSessionInfo.description",
    buttonTextKey: "popups.slotTours.switchTour.button",
    onAction(type, data, dispatch) {
      hide(type, data, dispatch);
      dispatch(UiActions.showOverlay("slot-tours-map"));
    },
    buttonSecondTextKey: "popups.slotTours.endTour.button.play.on",
    onSecondAction(type, data, dispatch) {
      hide(type, data, dispatch);
      dispatch(UiActions.hideOverlay("slot-tours-map"));
    },
  },
  "tour-goal-already-completed": {
    ...OKAY,
    titleKey: "popups.slotTours.goalAlreadyCompleted.title",
    messageKey: "popups.slotTours.goalAlreadyCompleted",
    getValues: ({ gameTitle }) => ({ gameTitle }),
  },

  // the pinwall
  "screenshot-upload-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.uploadError.header",
    messageKey: "popups.screenshotPinwall.uploadError.body1",
    buttonTextKey: "warning.retry",
    onAction(type, data, dispatch) {
      dispatch(ScreenshotThunks.uploadScreenshot(data.screenshotId));
      hide(type, data, dispatch);
    },
    onActionCloseBtn: hide,
  },
  "screenshot-pinwall-full": {
    styles: screenshotPinwallFull,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.screenshotPinwall.pinwallFull.header",
    messageKey: "popups.screenshotPinwall.pinwallFull.body1",
    buttonTextKey: "popups.screenshotPinwall.pinwallFull.cta",
    onAction(type, data, dispatch) {
      hide(type, data, dispatch);
      dispatch(UiActions.hideCurrentOverlay());
      dispatch(ScreenshotThunks.openPinwallTabOfScreenshotGallery());
    },
    onActionCloseBtn: hide,
  },
  "screenshot-delete-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.deletionError.header",
    messageKey: "popups.screenshotPinwall.deletionError.body.singular",
  },
  "screenshots-delete-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.deletionError.header",
    messageKey: "popups.screenshotPinwall.deletionError.body.plural",
  },
} satisfies { readonly [Type in PopupType]?: GenericPopup<Type> };

export type GenericPopupType = keyof typeof GENERIC_POPUPS;

/** What `PopupTemplate` draws of a popup, its buttons tied to it; nothing for a popup that has a component of its own. */
export function resolveGenericPopup(
  { type, data }: PopupEntry,
  dispatch: AppDispatch,
): PopupTemplateProps | undefined {
  const popups: { readonly [Type in PopupType]?: GenericPopup<PopupType> } = GENERIC_POPUPS as object;
  const popup = popups[type];
  if (!popup) return undefined;
  const tie = (action?: Action<PopupType>) => action && (() => action(type, data, dispatch));
  const { getValues, onAction, onSecondAction, onActionCloseBtn, ...looks } = popup;
  return {
    ...looks,
    translationReplacementKeys: getValues?.(data),
    onAction: tie(onAction),
    onSecondAction: tie(onSecondAction),
    onActionCloseBtn: tie(onActionCloseBtn),
  };
}
