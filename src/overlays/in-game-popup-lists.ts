import type { PopupType } from "./ui-records.ts";

/** They can wait until a bonus game is over, and don't stop the game's autoplay. */
export const BONUS_GAME_HELD_POPUP_TYPES: readonly PopupType[] = [
  "announcement-story",
  "arcade-room-bonus",
  "bonus-recipe-story",
  "compensation-bonus",
  "consent-bonus",
  "reactivation-bonus",
  "recipe-bonus",
  "survey-bonus",
  "synchronisation-bonus",
  "update-recommended",
  "vip-downgrade-confirm",
  "vip-downgrade-warning",
  "welcome-bonus",
];

/** They come by themselves while the reels turn, and wait for the end of the spin. */
export const INGAME_SHOWABLE_POPUP_TYPES: readonly PopupType[] = [
  ...BONUS_GAME_HELD_POPUP_TYPES,
  "highlight-game-highroller-levelup",
  "team-mission-kicked-information",
];
