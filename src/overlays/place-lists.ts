/** The lists that `popup-places.ts` and `overlay-places.ts` make: the types whose line holds a word, in their order. */
import { OVERLAY_PLACES, type OverlayWord } from "./overlay-places.ts";
import { POPUP_PLACES, type PopupWord } from "./popup-places.ts";
import type { TransitionData } from "./screens/transition.tsx";
import type { OverlayType, Page, PopupType } from "./ui-records.ts";

/**
 * `Object.keys` gives such names in the order they are written, so moving a line in the places
 * moves its type in the lists made here. One matching word is enough, and a type that holds
 * several of them still comes once.
 */
const typesWith = <Type extends string, Word>(
  places: { readonly [Each in Type]: readonly Word[] },
  words: readonly Word[],
): readonly Type[] =>
  (Object.keys(places) as Type[]).filter((type) => places[type].some((word) => words.includes(word)));

const popupsWith = (...words: PopupWord[]) => typesWith<PopupType, PopupWord>(POPUP_PLACES, words);
const overlaysWith = (...words: OverlayWord[]) => typesWith<OverlayType, OverlayWord>(OVERLAY_PLACES, words);

/**
 * A popup's line begins with exactly one rank, so these four lists share no type and together hold
 * all popups.
 */
export const TOP_PRIORITY_POPUP_TYPES = popupsWith("top");
export const HIGH_PRIORITY_POPUP_TYPES = popupsWith("high");
export const NORMAL_PRIORITY_POPUP_TYPES = popupsWith("normal");
export const LOW_PRIORITY_POPUP_TYPES = popupsWith("low");

export const PRIORITY_OVERLAY_TYPES = overlaysWith("high");
/**
 * Takes in the "low" ones too, so `LAST_OVERLAY_TYPES` is a part of this list.
 */
export const KNOWN_OVERLAY_TYPES = overlaysWith("normal", "low");
export const LAST_OVERLAY_TYPES = overlaysWith("low");

export const INGAME_SHOWABLE_POPUP_TYPES = popupsWith("after the spin");
export const INGAME_SHOWABLE_OVERLAY_TYPES = overlaysWith("after the spin");
/**
 * Wider than `INGAME_SHOWABLE_POPUP_TYPES`: "slot-battle-over" comes "by itself" and is only in
 * this one.
 */
export const SELF_COMING_POPUP_TYPES = popupsWith("by itself", "after the spin");
export const SELF_COMING_OVERLAY_TYPES = overlaysWith("by itself", "after the spin");
export const UNDISTURBED_OVERLAY_TYPES = overlaysWith("undisturbed");
export const POPUP_SHY_OVERLAY_TYPES = overlaysWith("not under popups");

export const TRANSIENT_POPUP_TYPES = popupsWith("transient");
export const GAME_ERROR_POPUP_TYPES = popupsWith("game error");
/**
 * The three words don't group the result: "error-game-connection" leads because its line stands
 * highest.
 */
export const GAME_CLOSING_POPUP_TYPES = popupsWith("transient", "game error", "about a game");
export const DEAL_POPUP_TYPES = popupsWith("deal");
export const OVERLAYS_KEPT_ON_HIDE_ALL = overlaysWith("stays for a game");

export const POPUPS_HIDDEN_UNDER_OVERLAYS = popupsWith("not over overlays");
export const POPUPS_HIDDEN_UNDER_OVERLAYS_EXCEPT_PREFERENCES = popupsWith("only over preferences");

/** The lobby and the game take all but what isn't for them, the pages before them only what names them. */
const takes = (page: Page, place: readonly string[]) =>
  page === "LOBBY" || page === "GAME" ? !place.includes(`not in ${page}`) : place.includes(`on ${page}`);
/**
 * "xp" has no "on LOGIN", so LOGIN refuses it, but LOBBY takes it for want of "not in LOBBY".
 */
export const PAGE_FILTERS = {
  popups: (page: Page, type: PopupType) => takes(page, POPUP_PLACES[type]),
  overlays: (page: Page, type: OverlayType) => takes(page, OVERLAY_PLACES[type]),
};

export const FADE_IN_POPUP_TYPES = popupsWith("fades");
export const ERROR_SOUND_POPUP_TYPES = popupsWith("error sound");

/**
 * In `Overlays` these let touches through and get no transition callbacks, and `useMoments` hides
 * them once an overlay of another type takes over.
 */
export const POINTER_TRANSPARENT_OVERLAY_TYPES = overlaysWith("over the reels");
export const TRANSPARENT_BLOCKER_OVERLAY_TYPES = overlaysWith("bright");

type Look = Pick<TransitionData, "enterType" | "leaveType">;
const FROM_BOTTOM: Look = { enterType: "slide-up", leaveType: "slide-down" };
const FROM_TOP: Look = { enterType: "slide-down", leaveType: "slide-up" };
/**
 * Kept out of `OVERLAY_TRANSITIONS`, where `Overlays` falls back on it: `getOverlaySound` takes an
 * entry there as the sign of a slide, so a fade listed there would be heard.
 */
export const FADE: Look = { enterType: "fade-in", leaveType: "fade-in" };

/** All others fade. */
export const OVERLAY_TRANSITIONS: { readonly [Type in OverlayType]?: Look } = Object.fromEntries([
  ...overlaysWith("from below").map((type) => [type, FROM_BOTTOM]),
  ...overlaysWith("from above").map((type) => [type, FROM_TOP]),
]);
