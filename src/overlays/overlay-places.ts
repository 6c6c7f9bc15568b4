/**
 * When each overlay shows, and how, in one line. Whoever adds an overlay says how it ranks and how it comes over a running
 * game, and then whatever else is true of it.
 */
import type { OverlayType, Page } from "./ui-records.ts";

/** Of normal ones the newest comes first, of the others the one that stands higher here. */
type Rank = "high" | "normal" | "low";

type Coming =
  // It answers a tap, or celebrates what has just been won.
  | "at once"
  // It comes by itself, and doesn't cover turning reels.
  | "after the spin"
  // As above, but each of them is let in for itself, by its bonus.
  | "one by one";

type Trait =
  // A game that starts or comes back closes all others.
  | "stays for a game"
  // It celebrates over the running game: only its own buttons take touches.
  | "over the reels"
  // The game goes on under it, and keeps its touches and the space bar.
  | "game goes on"
  // The page stays as bright as it is behind it.
  | "bright"
  // All others fade, without a sound of their own.
  | "from below"
  | "from above"
  // The lobby and the game take all, the pages before them only what names them.
  | `on ${Exclude<Page, "LOBBY" | "GAME">}`;

export type OverlayWord = Rank | Coming | Trait;

export const OVERLAY_PLACES: { readonly [Type in OverlayType]: readonly [Rank, Coming, ...Trait[]] } = {
  "daily-bonus": ["high", "after the spin", "from below"],
  "facebook-connect": ["high", "at once", "from below", "on LOGIN"],
  "slot-tours-tutorial": ["high", "at once"],

  "apple-connect": ["normal", "at once", "from below", "on LOGIN"],
  "apple-connect-bonus": ["normal", "at once", "from below"],
  "arcade-room": ["normal", "at once"],
  "big-win": ["normal", "at once", "bright", "over the reels", "game goes on"],
  "delete-games": ["normal", "at once"],
  "edit-team": ["normal", "at once"],
  "email-connect": ["normal", "at once", "from below", "on LOGIN"],
  "email-connect-bonus": ["normal", "at once", "from below"],
  events: ["normal", "at once", "from below"],
  "facebook-connect-confirmation": ["normal", "at once"],
  "game-highroller-level-selection": ["normal", "at once"],
  "game-intro": ["normal", "at once"],
  "game-outro": ["normal", "at once"],
  "game-search": ["normal", "at once"],
  "google-connect": ["normal", "at once", "from below", "on LOGIN"],
  "google-connect-bonus": ["normal", "at once", "from below"],
  "highroller-bundle": ["normal", "at once"],
  "highroller-levels-established-tutorial": ["normal", "at once"],
  "highroller-levels-general-tutorial": ["normal", "at once"],
  "highroller-levels-intro": ["normal", "at once", "bright"],
  "highroller-levels-outro": ["normal", "at once", "bright"],
  "in-app-survey": ["normal", "at once"],
  "league-ladder-overview": ["normal", "at once"],
  "legendary-level-reached": ["normal", "after the spin", "bright"],
  "level-up": ["normal", "one by one", "bright", "stays for a game"],
  "mystery-bonus": ["normal", "at once", "over the reels"],
  "new-shop-level": ["normal", "after the spin", "bright"],
  "newcomer-lottery-bonus": ["normal", "at once", "bright", "over the reels", "game goes on"],
  "partner-apps": ["normal", "at once", "from below"],
  "piggy-bank": ["normal", "at once"],
  "piggy-bank-full": ["normal", "after the spin"],
  "player-profile": ["normal", "at once", "from below"],
  preferences: ["normal", "at once", "from above"],
  "prestige-gem-earned": ["normal", "after the spin", "bright"],
  "register-required-info": ["normal", "after the spin"],
  "screenshot-view-consumer": ["normal", "at once"],
  "screenshot-view-creator": ["normal", "at once"],
  shop: ["normal", "at once", "from above"],
  "shop-game": ["normal", "at once"],
  "slot-battle": ["normal", "at once"],
  "slot-tours-completed": ["normal", "at once", "bright", "over the reels", "game goes on"],
  "slot-tours-hub": ["normal", "at once"],
  "slot-tours-locked": ["normal", "at once"],
  "slot-tours-map": ["normal", "at once"],
  "slot-tours-unlocked": ["normal", "at once"],
  "spin-off": ["normal", "at once"],
  team: ["normal", "at once"],
  "team-league-bonus": ["normal", "at once"],
  "team-leagues-elite-division": ["normal", "at once"],
  "team-level-up": ["normal", "after the spin", "bright", "stays for a game"],
  "team-locked": ["normal", "at once"],
  "team-mission-bonus": ["normal", "at once"],
  "team-mission-completed": ["normal", "after the spin", "bright"],
  "team-missions-created": ["normal", "at once"],
  "team-missions-info-screen": ["normal", "at once"],
  "team-missions-invited": ["normal", "at once", "from below"],
  "team-missions-joined": ["normal", "at once"],
  "team-missions-no-member": ["normal", "at once", "from below"],
  "team-missions-tutorial": ["normal", "at once", "from below"],
  "team-missions-unlocked": ["normal", "at once"],
  "team-overview-tabs": ["normal", "at once", "from below"],
  "terms-and-conditions": ["normal", "at once", "on LOGIN"],
  "timed-bonus": ["normal", "at once", "from below"],
  "user-switch-loader": ["normal", "at once", "on LOGIN", "on TERMS_AND_CONDITIONS"],
  video: ["normal", "at once"],
  "vip-lounge": ["normal", "at once", "from above"],

  // A level is celebrated before what it opens.
  "highroller-bundles-available": ["low", "after the spin"],
};
