import { List, Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import type { OverlayType, PopupType, UiEntry } from "./ui-records.ts";

/** The game highlighted in the lobby; empty when there is none. */
export interface HighlightGame {
  gameId?: number;
  message?: string;
  enforceHighlight?: boolean;
  gameMode?: GameMode;
  gameStartOrigin?: GameStartOrigin;
}

/** What lies over the page, newest first, and which tab each screen with tabs shows. */
const initialState = Map<{
  navigationTab: Map<string, string>;
  popups: List<UiEntry<PopupType>>;
  overlays: List<UiEntry<OverlayType>>;
  /** Shown instead of the lobby or the game. */
  forcedPage: string | undefined;
  /** Shown instead of the player's level while a level-up waits to be celebrated. */
  fakeLevelId: number | undefined;
  /** Running out of credits offers the instant deal only once. */
  shouldShowNoCreditsPopup: boolean;
  highlightGame: HighlightGame;
}>({
  navigationTab: Map([
    ["friends", "active"],
    ["playerProfile", "profile"],
    ["vipLounge", "status"],
    ["screenshotGallery", "device"],
  ]),
  popups: List(),
  overlays: List(),
  forcedPage: undefined,
  fakeLevelId: undefined,
  shouldShowNoCreditsPopup: true,
  highlightGame: {},
});

export const selectUi = (state: RootState) => state.get("ui");

export const uiReducer = immutableReducer(initialState);
