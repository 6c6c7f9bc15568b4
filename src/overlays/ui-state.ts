import type { Reducer } from "@reduxjs/toolkit";
import { List, Map, Set } from "immutable";
import { errorUpdateRequired } from "#core/errors/error-actions.ts";
import { userBlocked } from "#core/errors/user-block-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import { gameTestDataSubmitted } from "#profile/level-actions.ts";
import { GAME_CLOSING_POPUP_TYPES, OVERLAYS_KEPT_ON_HIDE_ALL, TRANSIENT_POPUP_TYPES } from "./place-lists.ts";
import {
  ageGatePageShow,
  fakeLevelIdSet,
  forcedPageSet,
  navigationTabChange,
  onShowChange,
  overlayHide,
  overlayShow,
  popupHide,
  popupShow,
  popupTry,
  termsAndConditionsPageHide,
  termsAndConditionsPageShow,
  uiHideAll,
} from "./ui-actions.ts";
import { react } from "./ui-reactions.ts";
import type { NavigationTabs, OnShow, OverlayEntry, Page, PopupEntry, PopupType } from "./ui-records.ts";
import { dropPopups, hideOverlay, hidePopup, showOverlay, showPopup } from "./ui-stacks.ts";

/** The game highlighted in the lobby; empty when there is none. */
interface HighlightGame {
  gameId?: number;
  message?: string;
  enforceHighlight?: boolean;
  gameMode?: GameMode;
  gameStartOrigin?: GameStartOrigin;
}

/** What lies over the page, and which tab each screen with tabs shows. */
export type UiFields = {
  navigationTab: NavigationTabs;
  /** Newest first, as the overlays. */
  popups: List<PopupEntry>;
  /** Those of them on which the player has tried what they ask for. The message of a failure may cover them since. */
  triedPopups: Set<PopupType>;
  overlays: List<OverlayEntry>;
  onShow: OnShow;
  /** Shown instead of the lobby or the game. */
  forcedPage: Page | undefined;
  /** Shown instead of the player's level while a level-up waits to be celebrated. */
  fakeLevelId: number | undefined;
  /** Running out of credits offers the instant deal only once. */
  shouldShowNoCreditsPopup: boolean;
  highlightGame: HighlightGame;
};

const initialState = Map<UiFields>({
  navigationTab: {
    friends: "active",
    playerProfile: "profile",
    vipLounge: "status",
    screenshotGallery: "device",
  },
  popups: List(),
  triedPopups: Set(),
  overlays: List(),
  onShow: {},
  forcedPage: undefined,
  fakeLevelId: undefined,
  shouldShowNoCreditsPopup: true,
  highlightGame: {},
});

export type UiState = typeof initialState;

export const selectUi = (state: RootState) => state.get("ui");
export const hasTriedPopup = (type: PopupType) => (state: RootState) =>
  selectUi(state).get("triedPopups").has(type);

const change = immutableReducer(initialState, (on) => {
  on(popupShow, (ui, { type, data }) => showPopup(type, data)(ui));
  on(popupTry, (ui, { type }) => ui.update("triedPopups", (tried) => tried.add(type)));
  on(popupHide, (ui, { type, data }) => hidePopup(type, data)(ui));
  on(overlayShow, (ui, { type, data }) => showOverlay(type, data)(ui));
  on(overlayHide, (ui, { type, data }) => hideOverlay(type, data)(ui));
  on(onShowChange, (ui, change) => ui.update("onShow", (onShow) => ({ ...onShow, ...change })));
  on(uiHideAll, (ui, { closeGamePopups }) =>
    dropPopups(closeGamePopups ? GAME_CLOSING_POPUP_TYPES : TRANSIENT_POPUP_TYPES)(ui).update(
      "overlays",
      (overlays) =>
        overlays.filter(
          // The intro goes together with its game.
          ({ type }) =>
            OVERLAYS_KEPT_ON_HIDE_ALL.includes(type) || (type === "game-intro" && !closeGamePopups),
        ),
    ),
  );

  on(navigationTabChange, (ui, { target, tab }) =>
    ui.update("navigationTab", (tabs) => ({ ...tabs, [target]: tab })),
  );

  on(forcedPageSet, (ui, { forcedPage }) => ui.set("forcedPage", forcedPage));
  on(errorUpdateRequired, (ui) => ui.set("forcedPage", "UPDATE_REQUIRED"));
  on(userBlocked, (ui) => ui.set("forcedPage", "USER_BLOCKED"));
  on(termsAndConditionsPageShow, (ui) => ui.set("forcedPage", "TERMS_AND_CONDITIONS"));
  on(ageGatePageShow, (ui) => ui.set("forcedPage", "AGE_GATE"));
  on([termsAndConditionsPageHide, gameTestDataSubmitted], (ui) => ui.set("forcedPage", undefined));

  on(fakeLevelIdSet, (ui, { fakeLevelId }) => ui.set("fakeLevelId", fakeLevelId));
});

/** One that opens anew is there for the first time. */
const forgetTries = (ui: UiState) =>
  ui.update("triedPopups", (tried) => tried.intersect(ui.get("popups").map(({ type }) => type)));

export const uiReducer: Reducer<UiState> = (ui, action) => forgetTries(react(change(ui, action), action));
