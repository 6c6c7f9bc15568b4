/*
 * Checks which overlay and which popup are chosen from all that are open, by running actions
 * through the whole root reducer and asking the two selectors. `stateOn` sets a page and opens
 * screens in the given order, while `play` starts from a game page with nothing open and goes
 * through a list of steps. Both give a state from which `shown` reads the two types, so the tables
 * need to name only those. Two further tests look at the entries themselves: at their data, and at
 * whether they stay the same objects.
 */
import type { Action } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { someLevelUp } from "#bonuses/bonus-fixture.ts";
import {
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperGameBeforeSpin,
  wrapperPaytableStatusChanged,
  wrapperSpin,
} from "#game/bridge/wrapper-actions.ts";
import { UiGameSlice } from "#game/screens/ui-game-state.ts";
import { gameTouch } from "#game/session/in-game/in-game-actions.ts";
import { overlay, popup } from "./shown-selectors.ts";
import { forcedPageSet, onShowChange, overlayHide, overlayShow, popupHide, popupShow } from "./ui-actions.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import type { Page } from "./ui-records.ts";

const showPopup = forPopup(popupShow);
const showOverlay = forOverlay(overlayShow);
type Opening = ReturnType<typeof popupShow | typeof overlayShow>;

/**
 * The order of `open` matters: among types of equal rank the one opened last shows, as with the
 * shop and then the events, where the events win.
 */
const stateOn = (page: Page, open: Opening[]): RootState =>
  [forcedPageSet({ forcedPage: page }), ...open].reduce<RootState>(
    rootReducer,
    rootReducer(undefined, { type: "" }),
  );

/**
 * An `undefined` says that nothing of that kind shows, so a row that leaves out its last item
 * expects no popup.
 */
const shown = (state: RootState) => [overlay(state)?.type, popup(state)?.type];

const levelUp = showOverlay("level-up", { bonusId: 1 });
const daily = showOverlay("daily-bonus", { bonusId: 2 });
const announcement = showPopup("announcement", { announcementId: 1 });
const recipe = showPopup("recipe-bonus", { bonusId: 3 });
const welcome = showPopup("welcome-bonus");
/**
 * `findUndisturbed` finds the survey, so `daily`, which comes by itself, is dropped. With the shop
 * opened over it, the shop is the one chosen among what was called, nothing is undisturbed any
 * more, and `daily` shows by its rank.
 */
const survey = showOverlay("in-app-survey", { surveyId: 1, voucherId: 2 });
const tourCompleted = showOverlay("slot-tours-completed");
/**
 * It ranks late: opened after the shop, it still lets the shop show. It also waits for popups, so
 * beside `vip-level-up` the `overlay` selector gives `undefined`.
 */
const teamLevelUp = showOverlay("team-level-up");

// The rows with `recipe` show that `answersSettings` looks at the newest open overlay, not at the
// one on the screen. With `daily` and then the preferences open, `daily` shows, but the
// preferences are first in the list, so `recipe` may show over it. With the shop open instead, it
// stays hidden.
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
  ["LOBBY", [showPopup("vip-level-up"), showOverlay("google-connect")], "google-connect"],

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
  // The failed purchase ranks 0.1 before the others, so A shows although it is the oldest. Without
  // it the ranks are equal and the newest, C, comes before B.
  const state = stateOn("LOBBY", [purchase("A", true), purchase("B", false), purchase("C", false)]);
  expect(popup(state)?.data).toMatchObject({ purchaseReference: "A" });
  const open = stateOn("LOBBY", [purchase("B", false), purchase("C", false)]);
  expect(popup(open)?.data).toMatchObject({ purchaseReference: "C" });
});

/** The player sees what shows. */
const LOOK = "look";
/**
 * A `LOOK` reports what the selectors give for the state reached so far, as the screen does once
 * it has drawn. The very same entries go into `onShow`, which the selectors later compare by
 * identity.
 */
const play = (steps: readonly (Action | typeof LOOK)[]) =>
  steps.reduce<RootState>(
    (state, step) =>
      rootReducer(
        state,
        step === LOOK ? onShowChange({ overlay: overlay(state), popup: popup(state) }) : step,
      ),
    stateOn("GAME", []),
  );

/**
 * Until this has come, as while a game loads, `levelUp` and `kicked` stay waiting.
 */
const ready = wrapperGameBeforeSpin({ balance: 100 });
const spin = wrapperSpin({ totalBet: 10 });
/**
 * Between free games another `ready` lets nothing come yet. The wait ends with
 * `wrapperBonusGameEnd` and a `ready` after it.
 */
const freeGames = wrapperBonusGameWon({ shouldPreserveControlsVisibility: false });
/**
 * While it is open, `levelUp` waits even though the reels have stopped, and shows in the row that
 * hides the win. An open menu keeps both away.
 */
const bigWin = showOverlay("big-win", { step: 1, win: 900 });
/**
 * As long as the bonus of a level can be collected, `isLevelUpDue` holds back this overlay and
 * `recipe`, even when the reels stand still.
 */
const bundles = showOverlay("highroller-bundles-available");
const full = showOverlay("piggy-bank-full");
const shop = showOverlay("shop");
const form = showPopup("report-game-error", { gameId: 4, gameVersionId: 1 });
/**
 * It takes the place of `kicked`, even when that has already been seen. An open form or the shop
 * doesn't give way to it.
 */
const waiting = showPopup("waiting-for-server");
/**
 * It counts as called, so it shows at once, and `hasRoom` keeps `levelUp` back meanwhile.
 */
const thanks = showPopup("bonus-claim-success", { bonusId: 3, rateMeOrigin: undefined });
const hideRecipe = forPopup(popupHide)("recipe-bonus", { bonusId: 3 });
const kicked = showPopup("team-mission-kicked-information", { teamName: "Owls" });
/**
 * The menu, the choice of a bet and the paytable hold back what comes by itself. The drawer
 * doesn't: `levelUp` shows while it is folded out.
 */
const { uiGameMenuUpdate, uiGameBetSelectUpdate, uiGameDrawerStateUpdate } = UiGameSlice.actions;
const menu = uiGameMenuUpdate({ enabled: true });
/**
 * A finger on the game holds back what comes by itself like a turning reel. The wait ends when
 * `isTouched` turns false, or with the next `ready` if the touch fell into a spin.
 */
const touch = gameTouch({ isTouched: true });

// What was on show at a `LOOK` stays, because the selectors let `onShow` pass before they ask
// `hasRoom`. So `bundles` outlasts a spin, free games, a big win and `recipe`, while the same
// overlay without a `LOOK` would have to wait for the reels.
it.each<[when: string, steps: (Action | typeof LOOK)[], overlay?: string, popup?: string]>([
  // the reels
  ["a game loads", [levelUp, kicked]],
  ["the reels turn", [ready, spin, levelUp, kicked]],
  ["they have stopped", [ready, spin, kicked, levelUp, ready], "level-up"],
  ["they have stood still for a while", [ready, kicked], undefined, "team-mission-kicked-information"],
  ["free games go on", [ready, freeGames, levelUp, recipe, ready]],
  ["free games are over", [freeGames, levelUp, wrapperBonusGameEnd(), ready], "level-up"],

  // the player
  ["a finger is about to spin", [ready, touch, levelUp]],
  ["it didn't", [ready, touch, levelUp, gameTouch({ isTouched: false })], "level-up"],
  ["it has hurried the reels", [spin, touch, levelUp, ready], "level-up"],
  ["the menu is open", [spin, menu, levelUp, bigWin, waiting, ready]],
  ["it has closed", [spin, menu, levelUp, ready, uiGameMenuUpdate({ enabled: false })], "level-up"],
  ["a bet is chosen", [ready, uiGameBetSelectUpdate({ enabled: true }), levelUp]],
  ["the paytable is read", [ready, wrapperPaytableStatusChanged({ isShown: true }), levelUp]],
  ["the drawer is open", [ready, uiGameDrawerStateUpdate({ isFoldedOut: true }), levelUp], "level-up"],
  ["the shop is open", [ready, shop, levelUp, bigWin, waiting, recipe], "shop"],
  ["a form is open", [ready, form, LOOK, levelUp, bigWin, waiting], undefined, "report-game-error"],
  ["the settings take a code", [ready, showOverlay("preferences"), recipe], "preferences", "recipe-bonus"],

  // one by one
  ["a win is celebrated", [spin, bigWin, levelUp, kicked, ready], "big-win"],
  [
    "that is over",
    [spin, bigWin, levelUp, ready, forOverlay(overlayHide)("big-win", { step: 1, win: 900 })],
    "level-up",
  ],
  ["a level's bonus waits", [bonusReceive({ bonus: someLevelUp }), bundles, recipe, ready]],
  ["it is on show", [ready, full, LOOK, levelUp, daily, kicked], "piggy-bank-full"],
  [
    "it is on show, and the reels turn",
    [ready, bundles, LOOK, spin, freeGames, bigWin, recipe],
    "highroller-bundles-available",
  ],
  [
    "a popup is on show",
    [ready, kicked, LOOK, levelUp, recipe, spin],
    undefined,
    "team-mission-kicked-information",
  ],
  ["a win comes meanwhile", [ready, recipe, LOOK, spin, bigWin], undefined, "recipe-bonus"],
  ["its thanks come", [ready, recipe, LOOK, levelUp, thanks, hideRecipe], undefined, "bonus-claim-success"],
  ["the game is in trouble", [ready, kicked, LOOK, waiting], undefined, "waiting-for-server"],
  [
    "an intro hides a game in trouble",
    [showOverlay("game-intro", { gameId: 4 }), waiting],
    "game-intro",
    "waiting-for-server",
  ],
])("lets what comes by itself over a game at its time: %s", (_, steps, overlayType, popupType) => {
  expect(shown(play(steps))).toEqual([overlayType, popupType]);
});

it("gives the same entry until the choice changes, so that nothing on the screen restarts", () => {
  const state = stateOn("LOBBY", [showOverlay("shop"), showPopup("quit-app")]);
  const later = rootReducer(state, showPopup("vip-level-up"));
  // `toBe` and not `toEqual`, since `deriveTransitionState` compares with `===`: an equal copy
  // would count as a newly chosen screen and start a transition.
  expect(popup(later)).toBe(popup(state));
  expect(overlay(later)).toBe(overlay(state));
});
