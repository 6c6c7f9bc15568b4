/** How the overlays rank, come and go. */
import type { TransitionData } from "./screens/transition.tsx";
import type { OverlayType } from "./ui-records.ts";

/** Before all others, in this order. */
export const PRIORITY_OVERLAY_TYPES: readonly OverlayType[] = [
  "daily-bonus",
  "facebook-connect",
  "slot-tours-tutorial",
];

/** All others. What is in neither list never shows. */
export const KNOWN_OVERLAY_TYPES: readonly OverlayType[] = [
  "apple-connect",
  "apple-connect-bonus",
  "arcade-room",
  "big-win",
  "delete-games",
  "edit-team",
  "email-connect",
  "email-connect-bonus",
  "events",
  "facebook-connect-confirmation",
  "game-highroller-level-selection",
  "game-intro",
  "game-outro",
  "game-search",
  "google-connect",
  "google-connect-bonus",
  "highroller-bundle",
  "highroller-bundles-available",
  "highroller-levels-established-tutorial",
  "highroller-levels-general-tutorial",
  "highroller-levels-intro",
  "highroller-levels-outro",
  "in-app-survey",
  "league-ladder-overview",
  "legendary-level-reached",
  "level-up",
  "mystery-bonus",
  "new-shop-level",
  "newcomer-lottery-bonus",
  "partner-apps",
  "piggy-bank",
  "piggy-bank-full",
  "player-profile",
  "preferences",
  "prestige-gem-earned",
  "register-required-info",
  "screenshot-view-consumer",
  "screenshot-view-creator",
  "shop",
  "shop-game",
  "slot-battle",
  "slot-tours-completed",
  "slot-tours-hub",
  "slot-tours-locked",
  "slot-tours-map",
  "slot-tours-unlocked",
  "spin-off",
  "team",
  "team-league-bonus",
  "team-leagues-elite-division",
  "team-level-up",
  "team-locked",
  "team-mission-bonus",
  "team-mission-completed",
  "team-missions-created",
  "team-missions-info-screen",
  "team-missions-invited",
  "team-missions-joined",
  "team-missions-no-member",
  "team-missions-tutorial",
  "team-missions-unlocked",
  "team-overview-tabs",
  "terms-and-conditions",
  "timed-bonus",
  "user-switch-loader",
  "video",
  "vip-lounge",
];

/** Of these the last: a level is celebrated before what it opens. */
export const LAST_OVERLAY_TYPES: readonly OverlayType[] = ["highroller-bundles-available"];

/** They come by themselves while the reels turn, and wait for the end of the spin. Level-ups wait one by one. */
export const INGAME_SHOWABLE_OVERLAY_TYPES: readonly OverlayType[] = [
  "daily-bonus",
  "highroller-bundles-available",
  "legendary-level-reached",
  "new-shop-level",
  "piggy-bank-full",
  "prestige-gem-earned",
  "register-required-info",
  "team-level-up",
  "team-mission-completed",
];

/** A game that starts or comes back closes all others. */
export const OVERLAYS_KEPT_ON_HIDE_ALL: readonly OverlayType[] = ["level-up", "team-level-up"];

/** Celebrations over the running game: only their own buttons take touches. */
export const POINTER_TRANSPARENT_OVERLAY_TYPES: readonly OverlayType[] = [
  "big-win",
  "mystery-bonus",
  "newcomer-lottery-bonus",
  "slot-tours-completed",
];

/** The game goes on under these: it keeps its touches and the space bar. */
export const KEY_TRANSPARENT_OVERLAY_TYPES: readonly OverlayType[] = [
  "big-win",
  "newcomer-lottery-bonus",
  "slot-tours-completed",
];

/** The page stays as bright as it is behind them. */
export const TRANSPARENT_BLOCKER_OVERLAY_TYPES: readonly OverlayType[] = [
  "big-win",
  "level-up",
  "new-shop-level",
  "team-level-up",
  "team-mission-completed",
  "legendary-level-reached",
  "prestige-gem-earned",
  "newcomer-lottery-bonus",
  "slot-tours-completed",
  "highroller-levels-intro",
  "highroller-levels-outro",
];

type Look = Pick<TransitionData, "enterType" | "leaveType">;
const FROM_BOTTOM: Look = { enterType: "slide-up", leaveType: "slide-down" };
const FROM_TOP: Look = { enterType: "slide-down", leaveType: "slide-up" };
export const FADE: Look = { enterType: "fade-in", leaveType: "fade-in" };

/** The others fade, without a sound of their own. */
export const OVERLAY_TRANSITIONS: { readonly [Type in OverlayType]?: Look } = {
  "apple-connect": FROM_BOTTOM,
  "apple-connect-bonus": FROM_BOTTOM,
  "daily-bonus": FROM_BOTTOM,
  "email-connect": FROM_BOTTOM,
  "email-connect-bonus": FROM_BOTTOM,
  events: FROM_BOTTOM,
  "facebook-connect": FROM_BOTTOM,
  "google-connect": FROM_BOTTOM,
  "google-connect-bonus": FROM_BOTTOM,
  "partner-apps": FROM_BOTTOM,
  "player-profile": FROM_BOTTOM,
  "team-missions-invited": FROM_BOTTOM,
  "team-missions-no-member": FROM_BOTTOM,
  "team-missions-tutorial": FROM_BOTTOM,
  "team-overview-tabs": FROM_BOTTOM,
  "timed-bonus": FROM_BOTTOM,

  preferences: FROM_TOP,
  shop: FROM_TOP,
  "vip-lounge": FROM_TOP,
};
