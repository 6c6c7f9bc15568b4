/** What the back button does on each popup. */
import { LanguageSelection } from "#accounts/settings/language-selection-thunks.ts";
import { selectAnnouncement } from "#bonuses/announcements/announcements-state.ts";
import { Announcements } from "#bonuses/announcements/announcements-thunks.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import type { AnnouncementType } from "#bonuses/promotion-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { selectWaitingForServerShowBackButton } from "#game/session/ui-game-play-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { goToLobby } from "#lobby/state/go-to-lobby-thunks.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import type { PopupData, PopupEntry, PopupType, UiEntry } from "#overlays/ui-records.ts";
import { hasTriedPopup } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PaymentDetailsQuestion } from "#shop/browser-payment/ask-payment-details-thunks.ts";
import { cancelPayment } from "#shop/browser-payment/open-payment.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { PushLogin } from "../inbound/push-login/push-login-thunks.ts";
import { type BackRules, leaveGift, stay } from "./back-rules.ts";

/**
 * Returns what is to be dispatched and leaves the dispatching to the caller. The fallback hides
 * exactly this entry, and it applies only when there is no rule: a rule that does nothing still
 * returns a thunk, so the popup stays.
 */
export const leavePopup = (popup: PopupEntry) => followRule(popup) ?? popupHide(popup);

/**
 * The type parameter ties the data to its popup type, so that a rule is called with the data it
 * expects. The table stands further down, which works because it is read at the press, after the
 * module has loaded.
 */
const followRule = <Type extends PopupType>({ type, data }: UiEntry<PopupData, Type>) => {
  const rule: BackRules<PopupData>[Type] = rules[type];
  return rule?.(data);
};

/** Some news has to be answered. */
const leaveNews =
  (type: AnnouncementType, announcementId: number): AppThunk =>
  (dispatch, getState) => {
    // News that is no longer in the store counts as having no close button, so then the second
    // condition alone decides.
    const announcement = selectAnnouncement(type, announcementId)(getState());
    if (announcement?.showCloseButton || hasTriedPopup("announcement")(getState()))
      dispatch(Announcements.setAsRead(announcementId, type));
  };

/** Most waits end by themselves, and the game goes on. */
const stopWaiting =
  (type: "waiting-for-server" | "sorvak-disconnected") => (): AppThunk => (dispatch, getState) => {
    // The first call, made while the table is built, fixes which popup is meant. The flag is read
    // at the press, so the same popup can ignore one press and follow a later one.
    if (selectWaitingForServerShowBackButton(getState())) dispatch(goToLobby({ type }));
  };

const leaveUnsupportedGame =
  (data: PopupData["game-not-supported"]): AppThunk =>
  (dispatch, getState) => {
    const popup = { type: "game-not-supported", data } as const;
    // The popup can be about a game that was not started. With game 7 in play and a popup about 7,
    // the player has to be brought to the lobby; with no game or another one in play, hiding the
    // popup is enough.
    const isInPlay = selectGamePlayGameId(getState()) === data.gameId;
    dispatch(isInPlay ? goToLobby(popup) : popupHide(popup));
  };

/** The game that can't begin is left, as by the popup's own button. */
const leaveRefusedGame =
  (data: PopupData["error-game-session-already-exists"]): AppThunk =>
  (dispatch) => {
    // Hiding needs the same data that the popup was opened with, and leaving the game is a step of
    // its own that follows.
    dispatch(UiActions.hidePopup("error-game-session-already-exists", data));
    dispatch(GameSessionThunks.leave());
  };

/** The server couldn't hear of the answer. */
const leaveTerms = (): AppThunk => (dispatch, getState) => {
  if (hasTriedPopup("terms-and-conditions")(getState()))
    dispatch(UiActions.hidePopup("terms-and-conditions"));
};

/**
 * The bonus comes from the store, as this popup's data is not used for it. If there is no welcome
 * bonus, the id is undefined and the popup is hidden at once.
 */
const leaveWelcome = (): AppThunk => (dispatch, getState) =>
  dispatch(leaveGift(BonusSelectors.welcome(getState())?.id, UiActions.hidePopup("welcome-bonus")));

/**
 * A popup that must not close needs an entry with "stay", because leaving it out means that it
 * closes. An entry has to return something to dispatch: cancelling a payment is a plain call, so
 * it is wrapped in a second function that serves as the thunk. Without that wrapping it would run
 * while the rule is looked up, and an undefined result would hide the popup as well.
 */
const rules: BackRules<PopupData> = {
  // news
  announcement: ({ announcementId }) => leaveNews("popup", announcementId),
  "announcement-story": ({ announcementId, announcementType }) => leaveNews(announcementType, announcementId),

  // games
  "error-game-connection": () => InGameThunks.reconnect(),
  "error-game-session-already-exists": leaveRefusedGame,
  "game-general-error": () => goToLobby({ type: "game-general-error" }),
  "game-inactivity-warning": () => goToLobby({ type: "game-inactivity-warning" }),
  "game-load-error": () => goToLobby({ type: "game-load-error" }),
  "game-not-supported": leaveUnsupportedGame,
  "highlight-game": () => highlightGameHide(),
  "resume-game-session": ({ gameId }) => GameSessionThunks.closeResumeableGameSession(gameId),
  "sorvak-disconnected": stopWaiting("sorvak-disconnected"),
  "waiting-for-server": stopWaiting("waiting-for-server"),

  // accounts
  "language-selection": () => LanguageSelection.leave(),
  "push-login": (message) => PushLogin.stay(message),

  // the app can't go on
  "error-maintenance": () => appRestart(),
  "error-multiple-sessions": () => appRestart(),
  "error-unauthorized": () => appRestart(),
  "error-unexpected-restart": () => appRestart(),

  // purchases
  "purchase-payment-details": (order) =>
    PaymentDetailsQuestion.closePopupAndRejectPaymentDetailsPromise(order),
  "purchase-payment-method": () => () => cancelPayment(),
  "purchase-success": ({ purchase }) => ShopOverlayActions.acknowledgePurchaseSuccess(purchase),

  // gifts
  "compensation-bonus": (data) => leaveGift(data.bonusId, UiActions.hidePopup("compensation-bonus", data)),
  "consent-bonus": (data) => leaveGift(data.bonusId, UiActions.hidePopup("consent-bonus", data)),
  "reactivation-bonus": (data) => leaveGift(data.bonusId, UiActions.hidePopup("reactivation-bonus", data)),
  "survey-bonus": (data) => leaveGift(data.bonusId, UiActions.hidePopup("survey-bonus", data)),
  "synchronisation-bonus": (data) =>
    leaveGift(data.bonusId, UiActions.hidePopup("synchronisation-bonus", data)),
  "welcome-bonus": leaveWelcome,

  // questions to be answered, and what is under way
  "app-resume-loading": stay,
  offline: stay,
  "purchase-google-play": stay,
  "purchase-verifying": stay,
  "terms-and-conditions": leaveTerms,
};
