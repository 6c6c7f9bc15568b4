// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import {
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperGameBeforeSpin,
  wrapperOutOfCredits,
} from "#game/bridge/wrapper-actions.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { enterSomeGame } from "../enter-fixture.ts";
import { GameSessionThunks } from "../game-session-thunks.ts";
import { isBetweenSpins, selectIngameNotificationsQueue } from "../ui-game-play-state.ts";
import { InGameThunks } from "./in-game-thunks.ts";

const { store, changeState } = createFreeStore((state) => state);
const { dispatch, getState } = store;
/**
 * At a bet of 100 these multiples stand for wins of 1,500, 4,000 and 10,000.
 */
const application = { ...settingsFixture.application, bigWinMultiplier: "15,40,100" };
const settings = mapApiSettings({ ...settingsFixture, application }, "browser");

// Each test starts from the reducer's initial state with a game just entered, so no touch, popup
// or news carries over.
beforeEach(() => changeState(() => rootReducer(undefined, enterSomeGame).set("settings", settings)));

const freeGames = wrapperBonusGameWon({ shouldPreserveControlsVisibility: false });

// 1,500 is exactly 15 times the bet and already counts, as the comparison includes equality.
// 999,999 reaches all three multiples, and with three configured the step can't go beyond 3.
it.each([
  { win: 1500, step: 1 },
  { win: 4000, step: 2 },
  { win: 999_999, step: 3 },
])("celebrates $win at a bet of 100 with step $step, if the game leaves it to the app", ({ win, step }) => {
  const shown = () => getState().get("ui").get("overlays").first()?.data;
  dispatch(InGameThunks.showBigWin(100, win));
  // With no game version in the state yet, the call ends before it dispatches anything.
  expect(shown()).toBeUndefined();
  const build = {
    buildUrl: "",
    supplier: "brassmoor",
    uiType: "classic",
    index: 0,
    state: "active",
  } as const;
  // Adds a build with bigWinAnimation set, after which the same call shows the overlay.
  changeState((state) => state.set("gameVersions", { 4: [{ ...build, id: 1004, bigWinAnimation: true }] }));
  dispatch(InGameThunks.showBigWin(100, win));
  expect(shown()).toEqual({ step, win });
});

it("counts on a spin for as long as the last touch may begin one", () => {
  vi.useFakeTimers();
  dispatch(wrapperGameBeforeSpin({ balance: 100 }));
  // A touch lasts 600 ms. The second one comes at 500 ms and starts the time again, so at 1,000 ms
  // the player still counts as touching; without clearing the first timer it would have ended at
  // 600 ms.
  for (const _ of ["first", "second"]) {
    dispatch(InGameThunks.noticeTouch());
    vi.advanceTimersByTime(500);
    expect(isBetweenSpins(getState())).toBe(false);
  }
  // Now 1,000 ms have passed since the second touch, well over its 600.
  vi.advanceTimersByTime(500);
  expect(isBetweenSpins(getState())).toBe(true);
  // Nobody spins without credits. A gift that waits comes at once, and so before a deal does.
  dispatch(wrapperOutOfCredits());
  // noticeTouch returns early without credits, so no touch is recorded and the state stays between
  // spins.
  dispatch(InGameThunks.noticeTouch());
  expect(isBetweenSpins(getState())).toBe(true);
  // The fake clock would otherwise stay in place for the tests that follow.
  vi.useRealTimers();
});

it("asks before free games are lost, and only then", () => {
  const leave = vi.spyOn(GameSessionThunks, "leave").mockReturnValue(async () => {});
  dispatch(freeGames);
  dispatch(InGameThunks.leaveGame());
  expect([[...popupTypesAsList(getState())], leave.mock.calls.length]).toEqual([
    ["game-leave-confirmation"],
    0,
  ]);
  // Once the bonus game has ended there is nothing to lose, and the same call leaves without
  // asking.
  dispatch(wrapperBonusGameEnd());
  dispatch(InGameThunks.leaveGame());
  expect(leave).toHaveBeenCalledOnce();
});

it("tells of a mission's goal also when the mission can't be fetched", async () => {
  // The failure is set at the API, so the real mission thunk runs and the news has to get through
  // in spite of it.
  const fetchMission = vi.spyOn(ApiClient, "fetchMissionById").mockRejectedValue(new Error("lost"));
  const goal = { missionId: 5, goalKey: "firstGoal" } as const;
  await dispatch(
    InGameThunks.addIngameNotification({ type: "TEAM_MISSION_GOAL_REACHED", id: "goal", data: goal }),
  );
  expect(fetchMission).toHaveBeenCalledWith(5);
  // This type needs no mission and is added without a fetch. It lands behind the goal, as the
  // queue keeps the order of arrival.
  await dispatch(
    InGameThunks.addIngameNotification({ type: "HIGHEST_WIN", id: "900", data: { highestWinValue: 900 } }),
  );
  const news = () => [...selectIngameNotificationsQueue(getState()).map(({ id }) => id)];
  expect(news()).toEqual(["goal", "900"]);
  // The player finds it out alone, at its bonus.
  dispatch(UiActions.showOverlay("team-mission-bonus", { bonusId: 1 }));
  // Once the bonus overlay has come and gone, the goal has left the queue, while the win still
  // waits for its turn.
  dispatch(UiActions.hideOverlay("team-mission-bonus", { bonusId: 1 }));
  expect(news()).toEqual(["900"]);
});
