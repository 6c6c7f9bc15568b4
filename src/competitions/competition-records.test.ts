/*
 * Tests pure functions with plain data, without a store or a page: the direction of a change of
 * division, the pictures of a spin-off, and the age of a slot battle's votes.
 */
import { expect, it } from "vitest";
import { getServerDate } from "#core/api/server-clock.ts";
import { DisplayFactor } from "#core/system/system-records.ts";
import { getRelegationType } from "#teams/team-contest-records.ts";
import { type ApiSpinOff, mapApiSlotBattleDetails, mapApiSpinOff } from "./competition-records.ts";

// The next division comes first, the current one second. Within a name the lower number ranks
// higher, so from "hero_1" to "hero_2" is a relegation; having no next division counts as one too.
it.each([
  ["hero_2", "hero_2", "stay"],
  ["hero_2", "hero_1", "relegation"],
  ["champion_1", "hero_2", "relegation"],
  ["hero_1", "hero_2", "promotion"],
  ["elite", "hero_1", "promotion"],
  [null, "novice_2", "relegation"],
  ["novice_3", "novice_2", "relegation"],
])("calls the way to %s from %s a %s", (next, current, type) => {
  expect(getRelegationType(next, current)).toBe(type);
});

/**
 * The overlay's logo has only its 2x size, while the winner's picture has both; the test of the
 * pictures depends on that difference.
 */
const spinOff: ApiSpinOff = {
  id: 1,
  state: "started",
  games: [
    { gameId: 12, score: 3 },
    { gameId: 11, score: 9 },
  ],
  startsAt: new Date(getServerDate() - 60_000).toISOString(),
  endsAt: new Date(getServerDate() + 60_000).toISOString(),
  retiresAt: "2099-01-01",
  overlayLogoImage2xUrl: "logo@2x",
  winningSkyscraperImage2xUrl: "win@2x",
  winningSkyscraperImage4xUrl: "win@4x",
};

it("shows the winner's picture after the end only, and no picture that lacks a size", () => {
  const mapPictures = (state: ApiSpinOff["state"]) =>
    mapApiSpinOff({ ...spinOff, state }, DisplayFactor.Standard);
  // The picture is there in both sizes, so only the state can hold it back.
  expect(mapPictures("started").winningSkyscraperImageUrl).toBeUndefined();
  expect(mapPictures("ended").winningSkyscraperImageUrl).toBe("win@2x");
  expect(mapPictures("ended").overlayLogoImageUrl).toBeUndefined();
});

it("tells the age of a slot battle's votes with fractions", () => {
  const game = { minUserLevelId: 1, xpFactor: 0, maxbetFactor: 2, listPriority: 1 };
  const settings = { facebookVoteFactor: 10, spinFactor: 1, winningGame: game, losingGame: game };
  const facebookLastUpdatedAt = "2030-01-01T00:00:00Z";
  // 1500 ms after the update make 1500 / 1000 = 1.5 seconds; a rounded age would fail.
  const now = Date.parse(facebookLastUpdatedAt) + 1500;
  expect(mapApiSlotBattleDetails({ settings, facebookLastUpdatedAt }, now).lastUpdatedSecondsAgo).toBe(1.5);
  // Without a time of update the age is undefined, not NaN.
  expect(mapApiSlotBattleDetails({ settings }, now).lastUpdatedSecondsAgo).toBeUndefined();
});
