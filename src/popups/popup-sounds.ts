/** What is heard when the popup changes. */
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { ERROR_SOUND_POPUP_TYPES, FADE_IN_POPUP_TYPES } from "#overlays/place-lists.ts";
import type { PopupType } from "#overlays/ui-records.ts";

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
