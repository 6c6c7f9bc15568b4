import { Set } from "immutable";
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { UiGameSlice } from "#game/screens/ui-game-state.ts";
import {
  buildOverlayIngameShowableKey,
  buildPopupIngameShowableKey,
} from "#game/session/in-game/ingame-showable-keys.ts";
import { overlay, popup } from "./shown-selectors.ts";
import { forcedPageSet, overlayShow, popupShow } from "./ui-actions.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import type { Page } from "./ui-records.ts";

const showPopup = forPopup(popupShow);
const showOverlay = forOverlay(overlayShow);
type Opening = ReturnType<
  typeof popupShow | typeof overlayShow | typeof UiGameSlice.actions.uiGameMenuUpdate
>;

const stateOn = (page: Page, open: Opening[], letIn: string[] = []): RootState =>
  [forcedPageSet({ forcedPage: page }), ...open]
    .reduce<RootState>(rootReducer, rootReducer(undefined, { type: "" }))
    .update("uiGamePlay", (ui) => ui.set("ingameShowables", Set(letIn)));

const shown = (state: RootState) => [overlay(state)?.type, popup(state)?.type];

const levelUp = showOverlay("level-up", { bonusId: 1 });
const daily = showOverlay("daily-bonus", { bonusId: 2 });
const announcement = showPopup("announcement", { announcementId: 1 });
const recipe = showPopup("recipe-bonus", { bonusId: 3 });
const welcome = showPopup("welcome-bonus");
const survey = showOverlay("in-app-survey", { surveyId: 1, voucherId: 2 });
const tourCompleted = showOverlay("slot-tours-completed");
const teamLevelUp = showOverlay("team-level-up");

it.each<[page: Page, open: Opening[], overlay: string | undefined, popup?: string]>([
  ["LOBBY", [], undefined],

  // pages
  ["LOGIN", [showOverlay("shop"), showOverlay("google-connect")], "google-connect"],
  [
    "LOGIN",
    [showPopup("offline"), showPopup("error-unexpected-restart")],
    undefined,
    "error-unexpected-restart",
  ],
  ["MAINTENANCE", [showOverlay("shop"), showPopup("offline")], undefined],
  [
    "USER_BLOCKED",
    [welcome, showPopup("notification-permission-denied")],
    undefined,
    "notification-permission-denied",
  ],
  // What answers the only button of the page.
  [
    "USER_BLOCKED",
    [showPopup("error-no-email-client", { email: "help@quillora.example" })],
    undefined,
    "error-no-email-client",
  ],

  // one overlay
  ["LOBBY", [showOverlay("shop"), showOverlay("events")], "events"],
  ["LOBBY", [daily, levelUp], "daily-bonus"],
  ["LOBBY", [levelUp, showOverlay("highroller-bundles-available")], "level-up"],
  ["LOBBY", [daily, showOverlay("facebook-connect")], "daily-bonus"],
  ["LOBBY", [teamLevelUp], "team-level-up"],
  ["LOBBY", [showOverlay("shop"), teamLevelUp], "shop"],
  ["LOBBY", [teamLevelUp, showPopup("vip-level-up")], undefined, "vip-level-up"],

  // what the player is in the middle of
  ["LOBBY", [survey, daily, welcome], "in-app-survey"],
  ["LOBBY", [survey, showPopup("survey-bonus", { bonusId: 4 })], "in-app-survey", "survey-bonus"],
  ["LOBBY", [survey, showPopup("unexpected-error")], "in-app-survey", "unexpected-error"],
  ["LOBBY", [survey, showOverlay("shop"), daily], "daily-bonus"],
  ["GAME", [showOverlay("shop"), tourCompleted], "shop"],

  // celebrations that would be over unseen
  ["GAME", [tourCompleted, showPopup("game-general-error")], undefined, "game-general-error"],
  ["LOBBY", [levelUp, showOverlay("prestige-gem-earned"), showPopup("xp")], undefined, "xp"],

  // popups that overlays hide
  ["LOBBY", [announcement], undefined, "announcement"],
  ["LOBBY", [announcement, showOverlay("preferences")], "preferences"],
  ["LOBBY", [recipe, showOverlay("shop")], "shop"],
  ["LOBBY", [daily, showOverlay("preferences"), recipe], "daily-bonus", "recipe-bonus"],
  ["LOBBY", [welcome, showOverlay("email-connect-bonus", { bonusId: 1 }), daily], "daily-bonus"],
  ["LOBBY", [welcome, showOverlay("shop")], "shop", "welcome-bonus"],

  // one popup
  ["LOBBY", [showPopup("offline"), showPopup("quit-app")], undefined, "offline"],
  [
    "LOBBY",
    [showPopup("purchase-success", { purchase: {} as never }), showPopup("vip-level-up")],
    undefined,
    "purchase-success",
  ],
  ["LOBBY", [showPopup("loading"), showPopup("quit-app")], undefined, "quit-app"],
  ["LOBBY", [showPopup("quit-app"), welcome], undefined, "quit-app"],
])("on page %s, case %#", (page, open, overlayType, popupType) => {
  expect(shown(stateOn(page, open))).toEqual([overlayType, popupType]);
});

it("shows the purchase that has failed before those that may still be delivered, and else the newest", () => {
  const purchase = (purchaseReference: string, hasFailed: boolean) =>
    showPopup("purchase-continuable", {
      purchaseReference,
      hasFailed,
      errorMessage: undefined,
      typeOrOrigin: undefined,
    });
  const state = stateOn("LOBBY", [purchase("A", true), purchase("B", false), purchase("C", false)]);
  expect(popup(state)?.data).toMatchObject({ purchaseReference: "A" });
  const open = stateOn("LOBBY", [purchase("B", false), purchase("C", false)]);
  expect(popup(open)?.data).toMatchObject({ purchaseReference: "C" });
});

it("lets nothing come over the reels by itself before the game lets it in", () => {
  const open = [showOverlay("shop"), levelUp, recipe];
  expect(shown(stateOn("GAME", open))).toEqual(["shop", undefined]);
  expect(shown(stateOn("GAME", [levelUp, announcement]))).toEqual([undefined, undefined]);
  expect(shown(stateOn("GAME", open, [buildOverlayIngameShowableKey("level-up", 9)]))).toEqual([
    "shop",
    undefined,
  ]);
  expect(shown(stateOn("GAME", [levelUp], [buildOverlayIngameShowableKey("level-up", 1)]))).toEqual([
    "level-up",
    undefined,
  ]);
  expect(shown(stateOn("GAME", [recipe], [buildPopupIngameShowableKey("recipe-bonus")]))).toEqual([
    undefined,
    "recipe-bonus",
  ]);
  expect(shown(stateOn("GAME", [recipe]))).toEqual([undefined, undefined]);
  expect(shown(stateOn("GAME", [recipe, showOverlay("preferences")]))).toEqual([
    "preferences",
    "recipe-bonus",
  ]);
});

const allLetIn = [
  buildOverlayIngameShowableKey("level-up", 1),
  buildOverlayIngameShowableKey("daily-bonus"),
  buildPopupIngameShowableKey("compensation-bonus"),
];
const bigWin = showOverlay("big-win", { step: 1, win: 900 });
const waiting = showPopup("waiting-for-server");

it.each<[name: string, open: Opening[], overlay: string | undefined, popup?: string]>([
  ["a shop", [showOverlay("shop"), bigWin, levelUp, daily, waiting], "shop"],
  [
    "a form",
    [showPopup("report-game-error", { gameId: 4, gameVersionId: 1 }), bigWin, waiting],
    undefined,
    "report-game-error",
  ],
  ["the menu", [UiGameSlice.actions.uiGameMenuUpdate({ enabled: true }), bigWin, daily, waiting], undefined],
  ["a bonus that has come before", [daily, bigWin, waiting], "daily-bonus"],
  ["nothing", [bigWin, waiting], undefined, "waiting-for-server"],
  ["an intro", [showOverlay("game-intro", { gameId: 4 }), waiting], "game-intro", "waiting-for-server"],
])("keeps what comes by itself over a game from covering %s", (_, open, overlayType, popupType) => {
  expect(shown(stateOn("GAME", open, allLetIn))).toEqual([overlayType, popupType]);
});

it("gives the same entry until the choice changes, so that nothing on the screen restarts", () => {
  const state = stateOn("LOBBY", [showOverlay("shop"), showPopup("quit-app")]);
  const later = rootReducer(state, showPopup("vip-level-up"));
  expect(popup(later)).toBe(popup(state));
  expect(overlay(later)).toBe(overlay(state));
});
