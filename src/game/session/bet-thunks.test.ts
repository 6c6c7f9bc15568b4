// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { rootReducer } from "#core/store/root-reducer.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { BetThunks, selectBetStepsForCurrentGame } from "./bet-thunks.ts";
import { enterSomeGame } from "./enter-fixture.ts";
import { GamePlayActions } from "./game-play-actions.ts";

const { store, changeState } = createFreeStore((state) => state);
const { dispatch, getState } = store;
/**
 * Without a replacement the real method still runs; the spy only records its calls.
 */
const setBetSteps = vi.spyOn(GameWrapper, "setBetSteps");
const fetchBetStepsList = vi.spyOn(ApiClient, "fetchBetStepsList");

it("hands the bets that the level allows to the game, however late they come", async () => {
  const build = {
    id: 1004,
    buildUrl: "",
    supplier: "ostrevo",
    uiType: "branded",
    index: 0,
    state: "active",
  } as const;
  // Builds the state anew from the reducer's beginning, with a game entered, a build from this
  // supplier and the limits of the level.
  changeState(() =>
    rootReducer(undefined, enterSomeGame)
      .set("gameVersions", { 4: [build] })
      .set("level", { minBet: 200, maxBet: 1000 }),
  );
  // The limits of 200 and 1000 are themselves allowed, so 100 and 2000 drop out and three steps
  // remain.
  const betStepList = { entries: [100, 200, 500, 1000, 2000], levelId: 0 };
  fetchBetStepsList.mockResolvedValue({ betStepList });
  await dispatch(BetThunks.fetchBetSteps("ostrevo"));
  expect(selectBetStepsForCurrentGame("ostrevo")(getState())).toEqual([200, 500, 1000]);
  // The server's answer to the request for a session hands them over.
  expect(setBetSteps).not.toHaveBeenCalled();

  // With the session's address known, the same fetch now also hands the steps to the game.
  dispatch(GamePlayActions.sessionParameterReceive({ embedUrl: "game" }));
  await dispatch(BetThunks.fetchBetSteps("ostrevo"));
  expect(setBetSteps).toHaveBeenCalledExactlyOnceWith([200, 500, 1000]);
  // A lost request must neither reject the thunk nor empty the list: the three steps from before
  // stay.
  fetchBetStepsList.mockRejectedValue(new ApiError("lost", 0));
  await dispatch(BetThunks.fetchBetSteps("ostrevo"));
  expect(selectBetStepsForCurrentGame("ostrevo")(getState())).toHaveLength(3);
});
