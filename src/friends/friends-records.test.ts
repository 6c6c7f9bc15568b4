/*
 * Checks how answers of the server are turned into records: ids renamed, a missing sender left
 * out, and the game of a screenshot moved into slotData.
 */
import { expect, it } from "vitest";
import { mapApiFriendRequest, mapApiScreenshot } from "./friends-records.ts";

it("knows friends by their user id, also the one who sends a request", () => {
  const senderAsFriend = { id: 77, state: "active" } as const;
  const request = { id: 1, state: "pending", receiverId: 2 };
  // toEqual overlooks keys that are undefined, so the pokeStatus that the mapping adds needn't be
  // listed.
  expect(mapApiFriendRequest({ ...request, senderAsFriend }).senderAsFriend).toEqual({
    userId: 77,
    state: "active",
  });
  expect(mapApiFriendRequest({ ...request, senderAsFriend: null }).senderAsFriend).toBeUndefined();
});

// Both 0 and a missing count become 1, while 12 stays as it is.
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
  // A gameId or gameName left beside slotData would fail this comparison.
  expect(mapApiScreenshot({ ...screenshot, viewsCount, gameId: 5, gameName: "Foxfire" })).toStrictEqual({
    ...screenshot,
    viewsCount: shown,
    slotData: { gameId: 5, gameName: "Foxfire" },
  });
});
