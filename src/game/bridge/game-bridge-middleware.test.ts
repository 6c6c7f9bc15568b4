/*
 * Runs the middleware inside the app's store and checks what it tells the game. The commands of
 * GameWrapper are replaced by spies that write each call as a line into the shared list `told`.
 * Tests dispatch what the player or the game would cause, then compare the list or listen for
 * NO_CREDITS. Most begin with enterGame, because the middleware passes on nothing while no game is
 * embedded.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { someDailyBonus } from "#bonuses/bonus-fixture.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { systemAppPause } from "#core/system/system-actions.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { PreferencesSlice } from "#game/session/preferences-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { gameBridgeEvents, gameBridgeMiddleware } from "./game-bridge-middleware.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { wrapperBet, wrapperGameBeforeSpin, wrapperSpin } from "./wrapper-actions.ts";

const told: string[] = [];
for (const command of [
  "pauseRendering",
  "resumeRendering",
  "onAppPause",
  "stopAutoplay",
  "toggleSound",
  "changeGambleSetting",
] as const) {
  // A call is written with its values after the name, such as "toggleSound false".
  vi.spyOn(GameWrapper, command).mockImplementation(
    (...values: unknown[]) => void told.push([command, ...values].join(" ")),
  );
}

const createStore = () => createAppStore([gameBridgeMiddleware]);

/** A game is in the frame, and has been told nothing yet. */
function enterGame() {
  const store = createStore();
  store.dispatch(BootupSlice.actions.complete());
  store.dispatch(enterSomeGame);
  // Entering may itself lead to commands, so the list is emptied last.
  told.length = 0;
  return store;
}

beforeEach(() => {
  told.length = 0;
});

it("lets the game draw under its own celebrations, but under nothing else", () => {
  const { dispatch } = enterGame();
  dispatch(UiActions.showOverlay("big-win", { step: 0, win: 500 }));
  expect(told).toEqual([]);
  dispatch(UiActions.showPopup("offline"));
  // The rendering is updated before the action itself is answered, which is why the pause comes
  // first.
  expect(told).toEqual(["pauseRendering", "stopAutoplay"]);
  // The big win still lies over the game at this point, so it is neither paused nor resumed. Only
  // when that overlay goes too does the game resume.
  dispatch(UiActions.hidePopup("offline"));
  dispatch(UiActions.hideCurrentOverlay());
  expect(told.at(-1)).toBe("resumeRendering");
  dispatch(UiActions.showOverlay("shop"));
  expect(told.slice(-2)).toEqual(["pauseRendering", "stopAutoplay"]);
});

it("lets no game play on by itself under a bonus that comes between two spins", () => {
  const { dispatch, getState } = enterGame();
  dispatch(bonusReceive({ bonus: someDailyBonus }));
  // The bonus has been received but waits for the spin to end, so autoplay goes on until then.
  expect(told).not.toContain("stopAutoplay");
  dispatch(wrapperGameBeforeSpin({ balance: 100 }));
  // More than one rule can stop autoplay here, so the check leaves order and repeats open.
  expect(told).toEqual(expect.arrayContaining(["pauseRendering", "stopAutoplay"]));
  // A quick finger has asked for the next spin before.
  dispatch(wrapperSpin({ totalBet: 10 }));
  // The late spin neither removes the bonus nor lets the game draw again.
  expect([overlay(getState())?.type, told.at(-1)]).toEqual(["daily-bonus", "pauseRendering"]);
});

it("tells who has run out of credits once nothing else lies over the game", () => {
  const onNoCredits = vi.fn();
  gameBridgeEvents.on("NO_CREDITS", onNoCredits);
  const { dispatch } = enterGame();
  dispatch(UiActions.showOverlay("shop"));
  // A bet of 200 can't be paid from 100, but the shop lies over the game and holds the event back.
  dispatch(wrapperBet({ bet: 200, balance: 100 }));
  expect(onNoCredits).not.toHaveBeenCalled();
  dispatch(UiActions.hideCurrentOverlay());
  // It is emitted on the change to being stranded, not with each action that finds the player so.
  expect(onNoCredits).toHaveBeenCalledOnce();
});

it("passes on what the player has set and that the app pauses, as long as a game is there", () => {
  const actions = [
    PreferencesSlice.actions.toggle({ key: "gamble" }),
    PreferencesSlice.actions.toggle({ key: "soundEffects" }),
    systemAppPause({ pausedAt: 1, preventDefaultAppResumeBehaviour: true }),
  ];
  const lobby = createStore();
  for (const action of actions) lobby.dispatch(action);
  expect(told).toEqual([]);

  const game = enterGame();
  for (const action of actions) game.dispatch(action);
  // With nothing over the game, each of these actions also resumes the rendering, which is not the
  // point here.
  expect(told.filter((command) => command !== "resumeRendering")).toEqual([
    "changeGambleSetting false",
    "toggleSound false",
    "onAppPause",
  ]);
});
