/** They take turns at the end of a game, in this order. */
export const GAME_OUTRO_MISC_BOX_TYPES = [
  "LOGIN",
  "NOTIFICATION",
  "NOTIFICATION_DAILY",
  "TEAM_SUGGESTION",
] as const;

/** What the player may be offered on leaving a game. Whatever comes first goes first. */
export const GAME_OUTRO_BOX_TYPES = [
  "NOTIFICATION_TUTORIAL",
  "ARCADE_ROOM",
  "UNLOCKED_GAME",
  "RATE_ME_REMINDER",
  "SHOP_PROMOTION",
  "VIDEO_ADS",
  ...GAME_OUTRO_MISC_BOX_TYPES,
] as const;

export type GameOutroMiscBoxType = (typeof GAME_OUTRO_MISC_BOX_TYPES)[number];
export type GameOutroBoxType = (typeof GAME_OUTRO_BOX_TYPES)[number];

export const isMiscBox = (boxType: GameOutroBoxType): boxType is GameOutroMiscBoxType =>
  GAME_OUTRO_MISC_BOX_TYPES.some((type) => type === boxType);
