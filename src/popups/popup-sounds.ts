/** What is heard when the popup changes. */
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import type { PopupType } from "#overlays/ui-records.ts";

/** They fade in and out, and are never heard. */
export const FADE_IN_POPUP_TYPES: readonly PopupType[] = [
  "app-resume-loading",
  "announcement-story",
  "highlight-game",
  "highlight-game-highroller-levelup",
];

const ERROR_SOUND_POPUP_TYPES: readonly PopupType[] = [
  "bonus-already-claimed",
  "purchase-error",
  "error-unexpected-restart",
  "error-maintenance",
  "error-multiple-sessions",
  "error-unauthorized",
  "game-general-error",
  "game-load-error",
  "error-game-connection",
  "notification-permission-denied",
];

/** They are heard also when they take another popup's place. */
const SWITCH_SOUND_POPUP_TYPES: readonly PopupType[] = ["purchase-success", ...ERROR_SOUND_POPUP_TYPES];

export function getPopupSound(type?: PopupType, previous?: PopupType): AppSoundName | undefined {
  const changed = type ?? previous;
  if (!changed || FADE_IN_POPUP_TYPES.includes(changed)) return undefined;
  if (!type) return "popup";
  if (previous && !SWITCH_SOUND_POPUP_TYPES.includes(type)) return undefined;
  if (type === "purchase-success") return "purchase_success";
  return ERROR_SOUND_POPUP_TYPES.includes(type) ? "error" : "popup";
}
