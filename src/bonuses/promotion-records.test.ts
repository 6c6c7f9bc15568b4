/*
 * Checks how server answers become announcements and recipes: the time left, the choice of
 * picture, the announcement type and null parts.
 */
import { expect, it } from "vitest";
import { getServerDate } from "#core/api/server-clock.ts";
import { DisplayFactor } from "#core/system/system-records.ts";
import { mapApiAnnouncement, mapApiBonusRecipe } from "./promotion-records.ts";

/**
 * Two sizes of one picture, so that the test can tell which one the display factor picks.
 */
const story = { id: 4, overlays: [{ id: 5, image2xUrl: "story@2x", image4xUrl: "story@4x" }] };

it("keeps an announcement without an end for good, and tells when another one goes", () => {
  const map = (endingAt?: string | null) =>
    mapApiAnnouncement({ id: 1, priority: 1, endingAt, story }, 1000, DisplayFactor.High);
  expect(map(null).secondsUntilOffline).toBe(Number.MAX_VALUE);
  // An end 5000 ms before the server's present time has to come out negative, not cut off at zero.
  expect(map(new Date(getServerDate() - 5000).toISOString()).secondsUntilOffline).toBeLessThan(0);
  expect(map().story?.overlays[0]?.imageUrl).toBe("story@4x");
});

it.each([
  ["Announcement::Skyscraper", "skyscraper"],
  ["Announcement::Banner", "popup"],
])("shows a recipe's announcement of type %s as a %s", (sent, type) => {
  const recipe = { id: 3, credits: 500, announcement: { type: sent, priority: 1 } };
  expect(mapApiBonusRecipe(recipe)).toMatchObject({
    id: 3,
    credits: 500,
    state: "active",
    announcement: { bonusRecipeId: 3, type },
  });
});

it("takes a recipe whose story and announcement are null", () => {
  // toEqual overlooks keys whose value is undefined, so the mapped story and announcement may be
  // there as undefined, but not as null.
  expect(mapApiBonusRecipe({ id: 3, story: null, announcement: null })).toEqual({ id: 3, state: "active" });
});
