/** Highlights lift one element out of the darkened screen and tell what it is for. */

export type HighlightType =
  /** The first card of the lobby. */
  | "LOBBY_GAME"
  | "LOBBY_PROFILE_ITEM"
  | "EDIT_USERNAME_BUTTON"
  | "PLAYER_PROFILE_AVATARS_TAB"
  | "HIGHROLLER_LOBBY_FILTER"
  | "HIGHROLLER_WELCOME_BUNDLE"
  | "HIGHROLLER_BUNDLE_SLOT"
  | "HIGHROLLER_BUNDLE_SLOT_LEVEL"
  | "UNLOCK_HIGHROLLER_BUNDLE_BUTTON";

export interface HighlightSettings {
  /** A tap beside the element ends the whole tour, and not only this stop. */
  isCloseableByOuterClick?: boolean;
  isShownAboveOverlay?: boolean;
}

/** The properties of the bubbles; each takes what concerns it. */
export interface HighlightData {
  gameId?: number;
  message?: string;
  /** Knows the games of the high rollers from before they came in bundles. */
  isEstablishedUser?: boolean;
}

export interface HighlightRecord {
  type: HighlightType;
  settings?: HighlightSettings;
  data?: HighlightData;
}
