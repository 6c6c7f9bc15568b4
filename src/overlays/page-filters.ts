/** What may lie over which page. A page without a line takes everything. */
import type { OverlayType, Page, PopupType } from "./ui-records.ts";

/** What alone passes, or what alone doesn't. */
type Filter<Type> = { only: readonly Type[] } | { allBut: readonly Type[] };
/**
 * The key is optional, so looking up an unlisted page gives `undefined`, which `passes` has to
 * handle.
 */
type Filters<Type> = { readonly [Each in Page]?: Filter<Type> };

/**
 * An empty `only` list matches no type, so the page takes nothing. Leaving the page out would do
 * the opposite.
 */
const NOTHING = { only: [] };

/**
 * Popups and overlays are looked up apart: BOOTUP takes two popups but no overlay, while GAME and
 * LOBBY bar two popups apiece and, having no line under `overlays`, take any overlay.
 */
export const PAGE_FILTERS: { popups: Filters<PopupType>; overlays: Filters<OverlayType> } = {
  popups: {
    BOOTUP: { only: ["profile-connect", "profile-send-email-verification"] },
    // Nobody who has been logged out can get past the questions.
    AGE_GATE: { only: ["error-unauthorized"] },
    LOGIN: {
      only: [
        "profile-connect",
        "profile-send-email-verification",
        "consent-text",
        "error-unexpected-restart",
        "branch-adblock-error",
        "unexpected-error",
      ],
    },
    OVERLOAD_ERROR: NOTHING,
    SERVER_DOWN: NOTHING,
    MAINTENANCE: NOTHING,
    USER_BLOCKED: { only: ["notification-permission-denied", "error-no-email-client"] },
    CLIENT_OFFLINE: NOTHING,
    UPDATE_REQUIRED: NOTHING,
    TERMS_AND_CONDITIONS: { only: ["consent-text", "error-unauthorized", "unexpected-error"] },
    GAME: { allBut: ["announcement", "resume-game-session"] },
    LOBBY: { allBut: ["slot-battle-over", "highlight-game-highroller-levelup"] },
  },
  overlays: {
    BOOTUP: NOTHING,
    AGE_GATE: NOTHING,
    LOGIN: {
      only: [
        "user-switch-loader",
        "email-connect",
        "facebook-connect",
        "apple-connect",
        "google-connect",
        "terms-and-conditions",
      ],
    },
    OVERLOAD_ERROR: NOTHING,
    SERVER_DOWN: NOTHING,
    MAINTENANCE: NOTHING,
    USER_BLOCKED: NOTHING,
    CLIENT_OFFLINE: NOTHING,
    UPDATE_REQUIRED: NOTHING,
    TERMS_AND_CONDITIONS: { only: ["user-switch-loader"] },
  },
};

/**
 * With the popup filter of GAME, "announcement" stands in `allBut` and gives false, while "xp"
 * doesn't and gives true.
 */
export const passes = <Type>(filter: Filter<Type> | undefined, type: Type) => {
  // This has to come first, since `in` throws on `undefined`.
  if (!filter) return true;
  return "only" in filter ? filter.only.includes(type) : !filter.allBut.includes(type);
};
