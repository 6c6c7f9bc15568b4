/*
 * Follows the level that screens show, as an id and a percentage, through a real store whose level
 * request is mocked. Pushed experience and fetched answers arrive in differing orders, and the old
 * level has to stay in sight until its celebration.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { ApiLevel, HighrollerBets } from "./level-records.ts";
import { LevelSelectors } from "./level-selectors.ts";
import { selectLevel } from "./level-state.ts";
import { handleExperienceUpdate, refreshLevel } from "./level-thunks.ts";

const highrollerBets = {} as HighrollerBets;
/**
 * Each answer tells 90 of 120 experience, which shows as 75 percent.
 */
const level = (index: number, maxBet: number): ApiLevel => ({
  level: { ...highrollerBets, index, maxBet, minBet: 10, defaultBet: 20 },
  experience: { levelXp: 90, levelXpThreshold: 120 },
});

it("shows the old level, full, from the moment its experience is used up", async () => {
  const { dispatch, getState } = createAppStore([]);
  const shown = () => [LevelSelectors.levelId(getState()), LevelSelectors.xpProgress(getState())];
  const fetchLevel = vi.spyOn(ApiClient, "fetchLevel").mockResolvedValue(level(4, 500));
  await dispatch(refreshLevel());
  expect(shown()).toEqual([4, 75]);
  dispatch(handleExperienceUpdate(90));
  expect(shown()).toEqual([4, 75]);

  // 6 is less than 90, so level 4 is kept as the fake level, and its progress counts as 100
  // whatever the experience says.
  dispatch(handleExperienceUpdate(6));
  expect(shown()).toEqual([4, 100]);
  fetchLevel.mockResolvedValue(level(5, 700));
  // Two askers may get the answer.
  await Promise.all([dispatch(refreshLevel()), dispatch(refreshLevel())]);
  expect(shown()).toEqual([4, 100]);
  // `remember` carries earlier entries along, so the 500 of level 4 outlasts a repeated answer for
  // level 5.
  expect(selectLevel(getState())).toMatchObject({ id: 5, maxBet: 700, previous: { 4: { maxBet: 500 } } });
  // The next level is reached before the first one is celebrated.
  dispatch(handleExperienceUpdate(3));
  expect(shown()).toEqual([4, 100]);

  // What is pushed meanwhile is newer than the answer.
  const refreshing = dispatch(refreshLevel());
  // The refresh has already noted 3 as the experience before its request. Finding 9 afterwards, it
  // takes the level from the answer but not its 90.
  dispatch(handleExperienceUpdate(9));
  await refreshing;
  expect(selectLevel(getState())).toMatchObject({ id: 5, levelXp: 9 });

  // `refreshLevel` swallows the error, so the await doesn't throw and level 5 stays as it was.
  fetchLevel.mockRejectedValue(new Error("no answer"));
  await dispatch(refreshLevel());
  expect(selectLevel(getState()).id).toBe(5);
});

it("takes experience that was pushed late for no further level", async () => {
  const { dispatch, getState } = createAppStore([]);
  vi.spyOn(ApiClient, "fetchLevel").mockResolvedValue(level(5, 700));
  await dispatch(refreshLevel());
  // The drop from 110 to 90 looks like a level-up and sets the fake level to 5. The next answer
  // still says level 5, which clears it; otherwise the progress would stay at 100.
  for (const levelXp of [110, 90]) dispatch(handleExperienceUpdate(levelXp));
  await dispatch(refreshLevel());
  expect([LevelSelectors.levelId(getState()), LevelSelectors.xpProgress(getState())]).toEqual([5, 75]);
});
