/** Which module draws a popup that is more than a title, a message and buttons. */
import type { AnyScreenModule, DataProps, ScreenModule } from "#overlays/screens/lazy-screen.tsx";
import type { PopupData, PopupType } from "#overlays/ui-records.ts";
import type { GenericPopupType } from "./generic-popups.ts";

/** Every popup gets its data, the type that it was opened by, and whether it is still on its way in. */
export type PopupProps<Type extends PopupType> = DataProps<PopupData[Type]> & {
  /**
   * Some modules serve two types, such as hot-deal-popup-container.tsx for "shop-hot-deal" and
   * "shop-vip-upgrade". This prop lets such a module tell which one it was opened for.
   */
  popupType: Type;
  /**
   * Popups passes the same value to all that it draws, so a form that lies unseen under another
   * popup gets the value of the transition going on above it.
   */
  isInEnterTransition: boolean;
};

/**
 * What is left once the generic popups are taken out, and "app-resume-loading", which PopupScreen
 * draws as a plain loader. A new popup type that is in neither group lands here, and popupRoutes
 * then fails the type check until it has an entry.
 */
type RoutedPopup = Exclude<PopupType, GenericPopupType | "app-resume-loading">;

/** With all that a purchase may have to say: once it has taken money, the server may have a new version, and that no more. */
const paymentForm = async () => {
  // All five requests start together, and the result comes when the last has arrived. If one of
  // them fails, the whole fails, so the form doesn't open without the popups that may follow it.
  // Promise.all keeps the order of the list, so the first result is the form, whichever arrives
  // first. Reading popupRoutes above its declaration works because this body runs only when it is
  // called.
  const [form] = await Promise.all([
    import("#shop/browser-payment/purchase-payment-method-popup.tsx"),
    popupRoutes["purchase-continuable"](),
    popupRoutes["purchase-processing-browser"](),
    popupRoutes["purchase-success"](),
    popupRoutes["vip-level-up"](),
  ]);
  // The other four modules are dropped as values, but a module once loaded stays with the module
  // loader. When "purchase-success" is opened later, its import() gives the same module without a
  // new request.
  return form;
};

/**
 * The values are functions, so nothing is fetched until a popup's function is called. The written
 * type does two things: it demands an entry for each routed type, and it lets paymentForm refer to
 * this table while the table refers to paymentForm, which TypeScript couldn't infer in a circle.
 * paymentForm has to be declared above, since its value is read while this object is built.
 */
export const popupRoutes: { readonly [Type in RoutedPopup]: ScreenModule<PopupProps<Type>> } = {
  "advertising-id-activation": () => import("#device/tracking/advertising-id-activation-popup.tsx"),
  announcement: () => import("#bonuses/popups/announcements/announcement-popup.tsx"),
  "announcement-content": () => import("#bonuses/popups/announcements/announcement-content-popup.tsx"),
  "announcement-story": () => import("#bonuses/popups/stories/announcement-story-popup.tsx"),
  "arcade-room-bonus": () => import("#bonuses/popups/arcade-room-bonus-popup.tsx"),
  "arcade-room-info": () => import("#competitions/arcade-room/overlay/arcade-room-info-popup.tsx"),
  "arcade-submit-score": () => import("#competitions/arcade-room/overlay/arcade-submit-score-popup.tsx"),
  "avatar-drop": () => import("#profile/avatars/avatar-drop-popup.tsx"),
  "avatar-info": () => import("#profile/avatars/avatar-info-popup.tsx"),
  "bonus-claim-success": () => import("#bonuses/popups/bonus-claim-success-popup.tsx"),
  "bonus-claim-success-vip": () => import("#bonuses/popups/bonus-claim-success-vip-popup.tsx"),
  "bonus-recipe-story": () => import("#bonuses/popups/stories/bonus-recipe-story-popup.tsx"),
  "compensation-bonus": () => import("#bonuses/popups/compensation-bonus-popup.tsx"),
  "confirm-special-slot-tour-start": () =>
    import("#competitions/slot-tours/hub/confirm-special-tour-start-popup.tsx"),
  "confirm-standard-slot-tour-start": () =>
    import("#competitions/slot-tours/hub/confirm-standard-tour-start-popup.tsx"),
  "consent-bonus": () => import("#bonuses/popups/consent-bonus-popup.tsx"),
  "consent-marketing": () => import("#accounts/consents/consent-marketing-popup.tsx"),
  "consent-marketing-revoke": () => import("#accounts/consents/consent-marketing-revoke-popup.tsx"),
  "consent-text": () => import("#accounts/consents/consent-text-popup.tsx"),
  "error-game-session-already-exists": () => import("#game/session/unfinished/resume-game-session-popup.tsx"),
  "game-not-supported": () => import("#game/screens/game-not-supported-popup.tsx"),
  "highlight-game": () => import("#lobby/highlight/highlight-game-popup.tsx"),
  "highlight-game-highroller-levelup": () => import("#lobby/highlight/highroller-level-up-game-popup.tsx"),
  "highroller-bundle-info": () => import("#vip/highroller/bundles/highroller-bundle-info-popup.tsx"),
  "invite-link-current-user-reached-friend-limit": () =>
    import("#friends/invite-link-current-user-reached-friend-limit-popup.tsx"),
  "known-handled-error": () => import("#shop/purchase/popups/known-handled-error-popup.tsx"),
  "language-selection": () => import("#accounts/settings/language-selection-popup.tsx"),
  "player-profile": () => import("#profile/player-profile/player-profile-popup.tsx"),
  "profile-connect": () => import("#accounts/connect/popups/profile-connect-popup.tsx"),
  "profile-send-email-verification": () =>
    import("#accounts/connect/popups/profile-send-email-verification-popup.tsx"),
  "purchase-continuable": () => import("#shop/purchase/popups/purchase-continuable-popup.tsx"),
  "purchase-exceeds-default-unregistered-limit": () =>
    import("#shop/purchase/popups/purchase-exceeds-default-unregistered-limit-popup.tsx"),
  "purchase-exceeds-limit": () => import("#shop/purchase/popups/purchase-exceeds-limit-popup.tsx"),
  "purchase-google-play": () => import("#shop/purchase/popups/purchase-google-play-popup.tsx"),
  // What is typed there would be lost if the app had to begin again for the payment form.
  "purchase-payment-details": async () => {
    // Loads the details form along with all that paymentForm loads, which makes six modules: this
    // one, the payment form and its four followers. A failure of any of them rejects here too,
    // before the player has typed anything.
    const [details] = await Promise.all([
      import("#shop/browser-payment/details-form/payment-details-popup.tsx"),
      paymentForm(),
    ]);
    // Only the details form is drawn for this type. The payment form was awaited just to have it
    // at hand.
    return details;
  },
  "purchase-payment-method": paymentForm,
  "purchase-processing-browser": () => import("#shop/browser-payment/purchase-processing-browser-popup.tsx"),
  "purchase-success": () => import("#shop/purchase/popups/purchase-success-popup.tsx"),
  "push-login": () => import("#chrome/inbound/push-login/push-login-popup.tsx"),
  "reactivation-bonus": () => import("#bonuses/popups/reactivation-bonus-popup.tsx"),
  "recipe-bonus": () => import("#bonuses/popups/recipe-bonus-popup.tsx"),
  "recipe-bonus-already-claimed": () => import("#bonuses/popups/recipe-bonus-already-claimed-popup.tsx"),
  "report-game-error": () => import("#game/session/trouble/report-game-error-popup.tsx"),
  "report-team-name": () => import("#teams/popups/report-team-name-popup.tsx"),
  "resume-game-session": () => import("#game/session/unfinished/resume-game-session-popup.tsx"),
  "screenshot-unavailable": () => import("#friends/screenshots/view/screenshot-unavailable-popup.tsx"),
  "shop-hot-deal": () => import("#shop/deals/hot-deal-popup-container.tsx"),
  "shop-vip-upgrade": () => import("#shop/deals/hot-deal-popup-container.tsx"),
  "social-share": () => import("#friends/share/social-share-popup.tsx"),
  "sorvak-disconnected": () => import("#game/session/trouble/waiting-for-server-popup.tsx"),
  "special-deal": () => import("#shop/deals/special-deal-popup.tsx"),
  "subscribe-notifications-all": () => import("#device/notifications/subscribe-notifications-popup.tsx"),
  "subscribe-notifications-push-and-local": () =>
    import("#device/notifications/subscribe-notifications-popup.tsx"),
  "survey-bonus": () => import("#bonuses/popups/survey-bonus-popup.tsx"),
  "synchronisation-bonus": () => import("#bonuses/popups/synchronisation-bonus-popup.tsx"),
  "team-invitation-received": () => import("#teams/popups/team-invitation-received-popup.tsx"),
  "team-invite": () => import("#teams/popups/team-invite-popup.tsx"),
  "team-kick-cooldown": () => import("#teams/popups/team-kick-cooldown-popup.tsx"),
  "team-level": () => import("#teams/popups/team-level-popup.tsx"),
  "team-mission-kicked-information": () => import("#teams/popups/team-mission-kicked-information-popup.tsx"),
  "terms-and-conditions": () => import("#accounts/terms/terms-and-conditions-popup.tsx"),
  "unlimited-maxbet-error": () => import("#game/session/trouble/unlimited-maxbet-error-popup.tsx"),
  "unlock-highroller-bundle": () => import("#vip/highroller/bundles/unlock-highroller-bundle-popup.tsx"),
  "user-switch-success": () => import("#accounts/connect/popups/user-switch-success-popup.tsx"),
  "vip-downgrade-confirm": () => import("#vip/popups/vip-downgrade-confirm-popup.tsx"),
  "vip-downgrade-warning": () => import("#vip/popups/vip-downgrade-warning-popup.tsx"),
  "vip-level-up": () => import("#vip/popups/vip-level-up-popup.tsx"),
  "vip-share-confirm": () => import("#vip/popups/vip-share-confirm-popup.tsx"),
  "vip-share-fail": () => import("#vip/popups/vip-share-fail-popup.tsx"),
  "vip-share-success": () => import("#vip/popups/vip-share-success-popup.tsx"),
  "voucher-error": () => import("#shop/vouchers/voucher-error-popup.tsx"),
  "waiting-for-server": () => import("#game/session/trouble/waiting-for-server-popup.tsx"),
  "welcome-bonus": () => import("#bonuses/popups/welcome-bonus-popup.tsx"),
  xp: () => import("#profile/levels/xp/xp-popup.tsx"),
};

/** Nothing for the generic popups. */
export const getPopupModule = (type: PopupType) => {
  // popupRoutes has no keys for generic popups, so it can't be indexed with an arbitrary
  // PopupType. The wider type makes keys optional, which needs no cast and obliges callers to deal
  // with undefined.
  const modules: { readonly [Type in PopupType]?: AnyScreenModule } = popupRoutes;
  // Gives the loading function itself and calls nothing. "app-resume-loading" yields undefined as
  // well, just like a generic popup.
  return modules[type];
};
