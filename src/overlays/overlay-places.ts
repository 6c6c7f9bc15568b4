/**
 * All overlays, and when and how each shows, in one line. Whoever adds an overlay says how it ranks and how it comes over a
 * running game, and then whatever else is true of it. What it is opened with stands in `ui-records.ts`.
 */
import type { Page } from "./ui-records.ts";

/** Of normal ones the newest comes first, of the others the one that stands higher here. */
type Rank = "high" | "normal" | "low";

type Coming =
  // It answers a tap.
  | "at once"
  // It celebrates what has just been won, but not over what the player has opened.
  | "by itself"
  // It comes by itself, but neither over turning reels nor over what the player is in the middle of.
  | "after the spin";

type Trait =
  // The player is in the middle of it: what comes by itself waits until it has closed.
  | "undisturbed"
  // It ends by itself, or wants the player's whole attention. Under a popup it would be over unseen.
  | "not under popups"
  // A game that starts or comes back closes all others.
  | "stays for a game"
  // The game goes on under it, and keeps its touches and the space bar.
  | "over the reels"
  // The page stays as bright as it is behind it.
  | "bright"
  // All others fade, without a sound of their own.
  | "from below"
  | "from above"
  // The lobby and the game take all, the pages before them only what names them.
  | `on ${Exclude<Page, "LOBBY" | "GAME">}`;

type Place = readonly [Rank, Coming, ...Trait[]];
export type OverlayWord = Rank | Coming | Trait;

export const OVERLAY_PLACES = {
  "daily-bonus": ["high", "after the spin", "from below"],
  "facebook-connect": ["high", "at once", "from below", "on LOGIN"],
  "slot-tours-tutorial": ["high", "at once"],

  "apple-connect": ["normal", "at once", "from below", "on LOGIN", "undisturbed"],
  "apple-connect-bonus": ["normal", "at once", "from below"],
  "arcade-room": ["normal", "at once"],
  "delete-games": ["normal", "at once"],
  "edit-team": ["normal", "at once", "undisturbed"],
  "email-connect": ["normal", "at once", "from below", "on LOGIN", "undisturbed"],
  "email-connect-bonus": ["normal", "at once", "from below"],
  events: ["normal", "at once", "from below"],
  "facebook-connect-confirmation": ["normal", "at once"],
  "game-highroller-level-selection": ["normal", "at once"],
  "game-intro": ["normal", "at once"],
  "game-outro": ["normal", "at once", "undisturbed"],
  "game-search": ["normal", "at once"],
  "google-connect": ["normal", "at once", "from below", "on LOGIN", "undisturbed"],
  "google-connect-bonus": ["normal", "at once", "from below"],
  "highroller-bundle": ["normal", "at once"],
  "highroller-levels-established-tutorial": ["normal", "at once"],
  "highroller-levels-general-tutorial": ["normal", "at once"],
  "highroller-levels-intro": ["normal", "at once", "bright", "not under popups"],
  "highroller-levels-outro": ["normal", "at once", "bright", "not under popups"],
  "in-app-survey": ["normal", "at once", "undisturbed"],
  "league-ladder-overview": ["normal", "at once"],
  "legendary-level-reached": ["normal", "after the spin", "bright", "not under popups"],
  "level-up": ["normal", "after the spin", "bright", "stays for a game"],
  "mystery-bonus": ["normal", "after the spin"],
  "new-shop-level": ["normal", "after the spin", "bright"],
  "partner-apps": ["normal", "at once", "from below"],
  "piggy-bank": ["normal", "at once", "undisturbed"],
  "piggy-bank-full": ["normal", "after the spin"],
  "player-profile": ["normal", "at once", "from below"],
  preferences: ["normal", "at once", "from above"],
  "prestige-gem-earned": ["normal", "after the spin", "bright", "not under popups"],
  "register-required-info": ["normal", "after the spin"],
  "screenshot-view-consumer": ["normal", "at once"],
  "screenshot-view-creator": ["normal", "at once"],
  shop: ["normal", "at once", "from above"],
  "shop-game": ["normal", "at once"],
  "slot-battle": ["normal", "at once"],
  "slot-tours-hub": ["normal", "at once"],
  "slot-tours-locked": ["normal", "at once"],
  "slot-tours-map": ["normal", "at once"],
  "slot-tours-unlocked": ["normal", "at once"],
  "spin-off": ["normal", "at once"],
  team: ["normal", "at once"],
  "team-league-bonus": ["normal", "at once"],
  "team-leagues-elite-division": ["normal", "at once"],
  "team-locked": ["normal", "at once"],
  "team-mission-bonus": ["normal", "at once"],
  "team-mission-completed": ["normal", "after the spin", "bright", "not under popups"],
  "team-missions-created": ["normal", "at once"],
  "team-missions-info-screen": ["normal", "at once"],
  "team-missions-invited": ["normal", "at once", "from below"],
  "team-missions-joined": ["normal", "at once"],
  "team-missions-no-member": ["normal", "at once", "from below", "undisturbed"],
  "team-missions-tutorial": ["normal", "at once", "from below"],
  "team-missions-unlocked": ["normal", "at once"],
  "team-overview-tabs": ["normal", "at once", "from below", "undisturbed"],
  "terms-and-conditions": ["normal", "at once", "on LOGIN", "undisturbed"],
  "timed-bonus": ["normal", "at once", "from below"],
  "user-switch-loader": ["normal", "at once", "on LOGIN", "on TERMS_AND_CONDITIONS", "undisturbed"],
  video: ["normal", "at once", "undisturbed"],
  "vip-lounge": ["normal", "at once", "from above"],

  // What can wait until nothing else is left, and what has just been won: that takes nobody away from what is on show.
  "highroller-bundles-available": ["low", "after the spin"],
  "team-level-up": ["low", "after the spin", "bright", "stays for a game", "not under popups"],
  "big-win": ["low", "by itself", "bright", "over the reels", "not under popups"],
  "newcomer-lottery-bonus": ["low", "by itself", "bright", "over the reels", "not under popups"],
  "slot-tours-completed": ["low", "by itself", "bright", "over the reels", "not under popups"],
} satisfies Record<string, Place>;
