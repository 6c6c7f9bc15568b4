/*
 * Checks the arithmetic of level numbers and prestige gems around the places where the count
 * starts again: 1000 and 1999.
 */
import { expect, test } from "vitest";
import {
  convertPrestigeCountFromLevelId,
  getLevelNumber,
  hasEarnedNewPrestigeGem,
  isLegendaryLevel,
  isLevelNumberRestarted,
} from "./legendary-levels.ts";

// Level 4000 gives 3999 % 999 + 1 = 4, and floor(3999 / 999) - 1 = 3 gems. For level 0 the
// remainder is -1, so the number is 0, and `Math.max` keeps the gems from becoming -2.
test.each([
  { levelId: 0, number: 0, isLegendary: false, gems: 0 },
  { levelId: 999, number: 999, isLegendary: false, gems: 0 },
  { levelId: 1000, number: 1, isLegendary: true, gems: 0 },
  { levelId: 1998, number: 999, isLegendary: true, gems: 0 },
  { levelId: 1999, number: 1, isLegendary: true, gems: 1 },
  { levelId: 4000, number: 4, isLegendary: true, gems: 3 },
])("level $levelId shows the number $number with $gems gems", ({ levelId, number, isLegendary, gems }) => {
  expect(getLevelNumber(levelId)).toBe(number);
  expect(isLegendaryLevel(levelId)).toBe(isLegendary);
  expect(convertPrestigeCountFromLevelId(levelId)).toBe(gems);
});

// 1000 restarts the number without a gem, since floor(999 / 999) - 1 is 0.
test.each([
  { levelId: 1, isRestarted: false, isGemNew: false },
  { levelId: 1000, isRestarted: true, isGemNew: false },
  { levelId: 1001, isRestarted: false, isGemNew: false },
  { levelId: 1999, isRestarted: true, isGemNew: true },
  { levelId: 2000, isRestarted: false, isGemNew: false },
])("reaching level $levelId begins a new count: $isRestarted, earns a gem: $isGemNew", (expected) => {
  expect(isLevelNumberRestarted(expected.levelId)).toBe(expected.isRestarted);
  expect(hasEarnedNewPrestigeGem(expected.levelId)).toBe(expected.isGemNew);
});
