/** Names what may lie over the running game. Screens of different kinds share types, so the kind is part of the key. */
import type { TooltipType } from "#chrome/tooltips/tooltip-records.ts";
import type { OverlayType, PopupType } from "#overlays/ui-records.ts";

/** Level-ups are let in one by one, each by its bonus. */
export const buildOverlayIngameShowableKey = (type: OverlayType, bonusId?: number) =>
  bonusId === undefined ? `overlay:${type}` : `overlay:${type}:${bonusId}`;

const LEVEL_CELEBRATIONS: readonly OverlayType[] = [
  "level-up",
  "legendary-level-reached",
  "prestige-gem-earned",
];
/** The door that a level-up comes through closes again with the next spin. */
export const isKeyOfLevelCelebration = (key: string) =>
  LEVEL_CELEBRATIONS.some((type) => key.startsWith(buildOverlayIngameShowableKey(type)));

export const buildPopupIngameShowableKey = (type: PopupType) => `popup:${type}`;
export const buildTooltipIngameShowableKey = (type: TooltipType) => `tooltip:${type}`;
