/*
 * Checks how the server's announcements, bonus recipes, friend requests and screenshots become the
 * app's own records. Plain literals go through the mappers, among them cases where the server
 * sends null, nothing or zero.
 */
import { expect, it } from "vitest";
import { getServerDate } from "#core/api/server-clock.ts";
import { DisplayFactor } from "#core/system/system-records.ts";
import { mapApiFriendRequest, mapApiScreenshot } from "./friend-records.ts";
import { mapApiAnnouncement, mapApiBonusRecipe } from "./promotion-records.ts";

const story = { id: 4, overlays: [{ id: 5, image2xUrl: "story@2x", image4xUrl: "story@4x" }] };

it("keeps an announcement without an end for good, and tells when another one goes", () => {
  const map = (endingAt?: string | null) =>
    mapApiAnnouncement({ id: 1, priority: 1, endingAt, story }, 1000, DisplayFactor.High);
  expect(map(null).secondsUntilOffline).toBe(Number.MAX_VALUE);
  // Five seconds past its end the remainder has to stay negative, not be cut to zero.
  expect(map(new Date(getServerDate() - 5000).toISOString()).secondsUntilOffline).toBeLessThan(0);
  // Called without any end; at the high display factor the 4x picture must win over the 2x one.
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
  // `toEqual` overlooks keys that are undefined, so the mapper may drop the two nulls or turn them
  // into undefined, but not pass them on.
  expect(mapApiBonusRecipe({ id: 3, story: null, announcement: null })).toEqual({ id: 3, state: "active" });
});

it("knows friends by their user id, also the one who sends a request", () => {
  const senderAsFriend = { id: 77, state: "active" } as const;
  const request = { id: 1, state: "pending", receiverId: 2 };
  expect(mapApiFriendRequest({ ...request, senderAsFriend }).senderAsFriend).toEqual({
    userId: 77,
    state: "active",
  });
  expect(mapApiFriendRequest({ ...request, senderAsFriend: null }).senderAsFriend).toBeUndefined();
});

it.each([
  [0, 1],
  [undefined, 1],
  [12, 12],
])("shows a screenshot's %s views as %s, and its game apart", (viewsCount, shown) => {
  const screenshot = {
    id: 1,
    takenAt: "2030-01-01",
    uploadedAt: "2030-01-02",
    votesCount: 3,
    userId: 2,
    pictureUrl: "",
    shareUrl: "",
  };
  // `toStrictEqual` also rejects keys left as undefined, so `gameId` and `gameName` must be gone
  // from the top level and stand in `slotData` alone.
  expect(mapApiScreenshot({ ...screenshot, viewsCount, gameId: 5, gameName: "Foxfire" })).toStrictEqual({
    ...screenshot,
    viewsCount: shown,
    slotData: { gameId: 5, gameName: "Foxfire" },
  });
});
