// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import type { ApiLevel } from "#profile/level-records.ts";
import { handleLevelUp } from "#profile/level-thunks.ts";
import { CurrentGameSelectors } from "../current-game-selectors.ts";
import { enterSomeGame } from "../enter-fixture.ts";
import { GamePlayActions } from "../game-play-actions.ts";
import { BetThunks, selectBetStepsForCurrentGame } from "./bet-thunks.ts";

/**
 * One store serves the whole file, so each test begins by replacing its state.
 */
const { store, changeState } = createFreeStore((state) => state);
const { dispatch, getState } = store;
const setBetSteps = vi.spyOn(GameWrapper, "setBetSteps");
const fetchBetStepsList = vi.spyOn(ApiClient, "fetchBetStepsList");

/**
 * Limits of 200 to 1000, both included, leave 200, 500 and 1000 of these.
 */
const betStepList = { entries: [100, 200, 500, 1000, 2000], levelId: 0 };

/** Its bets come from the game server. */
function enterOstrevoGame() {
  // The supplier matters: fetchBetSteps hands late steps to the game only if the build being
  // played is from "ostrevo".
  const build = {
    id: 1004,
    buildUrl: "",
    supplier: "ostrevo",
    uiType: "branded",
    index: 0,
    state: "active",
  } as const;
  changeState(() =>
    rootReducer(undefined, enterSomeGame)
      .set("gameVersions", { 4: [build] })
      .set("level", { minBet: 200, maxBet: 1000 }),
  );
}

it("hands the bets that the level allows to the game, however late they come", async () => {
  enterOstrevoGame();
  fetchBetStepsList.mockResolvedValue({ betStepList });
  await dispatch(BetThunks.fetchBetSteps("ostrevo"));
  expect(selectBetStepsForCurrentGame("ostrevo")(getState())).toEqual([200, 500, 1000]);
  // The server's answer to the request for a session hands them over.
  expect(setBetSteps).not.toHaveBeenCalled();

  // Gives the session its embed URL, without which fetchBetSteps keeps the steps in the store and
  // tells the game nothing.
  dispatch(GamePlayActions.sessionParameterReceive({ embedUrl: "game" }));
  vi.useFakeTimers();
  // Only the first attempt fails. The next one gets the answer set above, after a wait that the
  // fake clock skips.
  fetchBetStepsList.mockRejectedValueOnce(new ApiError("lost", 0));
  // Not awaited, because the promise can't settle until the timers are run below.
  dispatch(BetThunks.fetchBetSteps("ostrevo"));
  await vi.runAllTimersAsync();
  expect(setBetSteps).toHaveBeenCalledExactlyOnceWith([200, 500, 1000]);
  // Now every attempt fails. The thunk gives up without an error, and the three old steps stay.
  fetchBetStepsList.mockRejectedValue(new ApiError("lost", 0));
  dispatch(BetThunks.fetchBetSteps("ostrevo"));
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect(selectBetStepsForCurrentGame("ostrevo")(getState())).toHaveLength(3);
});

it("raises the running game's bets with the player's level", async () => {
  const setMaxBet = vi.spyOn(GameWrapper, "setMaxBet");
  changeState(() => rootReducer(undefined, enterSomeGame).set("level", { id: 1, minBet: 5, maxBet: 500 }));
  const level = { index: 2, minBet: 15, maxBet: 1500, defaultBet: 150 } as ApiLevel["level"];
  vi.spyOn(ApiClient, "fetchLevel").mockResolvedValue({
    level,
    experience: { levelXp: 0, levelXpThreshold: 9 },
  });
  // The level in the answer raises the highest bet from 500 to 1500, and the game must hear of it
  // once.
  await dispatch(handleLevelUp());
  expect(setMaxBet).toHaveBeenCalledExactlyOnceWith(1500);
  expect(CurrentGameSelectors.newMaxBetOfLevel(getState(), 2)).toBe(1500);
});

it("sets the highest bet of a new level as soon as the game has learnt it", async () => {
  enterOstrevoGame();
  dispatch(GamePlayActions.sessionParameterReceive({ embedUrl: "game" }));
  // One list for three methods shows their order. applyLimits calls setMinBet as well, which isn't
  // noted here.
  const told: string[] = [];
  for (const operation of ["setBetSteps", "setMaxBet", "setBet"] as const) {
    vi.spyOn(GameWrapper, operation).mockImplementation(() => void told.push(operation));
  }
  let answer = () => {};
  fetchBetStepsList.mockReturnValue(
    new Promise((resolve) => {
      // Runs as soon as the promise is made, so `answer` is ready before the thunks start, and the
      // test decides when the server replies.
      answer = () => resolve({ betStepList });
    }),
  );
  // Tells the game the highest bet at once, then waits for the steps.
  dispatch(BetThunks.applyBetsOfLevel());
  // Waits for the same steps, so setBet is still missing from the list below.
  const setting = dispatch(BetThunks.setMaxBetInGame());
  expect(told).toEqual(["setMaxBet"]);
  answer();
  await setting;
  // The steps arrive first, then the limits are set once more, and only then the bet, which the
  // game by now knows.
  expect(told).toEqual(["setMaxBet", "setBetSteps", "setMaxBet", "setBet"]);
});
