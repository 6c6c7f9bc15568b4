import { List, Map } from "immutable";
import { consentsAcceptSuccess } from "#accounts/settings/consents-actions.ts";
import { errorUpdateRequired } from "#core/errors/error-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import { gameTestDataSubmitted } from "#profile/level-actions.ts";
import { userBlocked } from "#profile/user-block-actions.ts";
import {
  ageGatePageShow,
  fakeLevelIdSet,
  forcedPageSet,
  termsAndConditionsPageHide,
  termsAndConditionsPageShow,
} from "./ui-actions.ts";
import type { OverlayType, Page, PopupType, UiEntry } from "./ui-records.ts";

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
  forcedPage: Page | undefined;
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

export const uiReducer = immutableReducer(initialState, (on) => {
  on(forcedPageSet, (ui, { forcedPage }) => ui.set("forcedPage", forcedPage));
  on(errorUpdateRequired, (ui) => ui.set("forcedPage", "UPDATE_REQUIRED"));
  on(userBlocked, (ui) => ui.set("forcedPage", "USER_BLOCKED"));
  on(termsAndConditionsPageShow, (ui) => ui.set("forcedPage", "TERMS_AND_CONDITIONS"));
  on(ageGatePageShow, (ui) => ui.set("forcedPage", "AGE_GATE"));
  on([termsAndConditionsPageHide, gameTestDataSubmitted], (ui) => ui.set("forcedPage", undefined));
  on(consentsAcceptSuccess, (ui, { type }) => (type === "age_gate" ? ui.set("forcedPage", undefined) : ui));

  on(fakeLevelIdSet, (ui, { fakeLevelId }) => ui.set("fakeLevelId", fakeLevelId));
});
