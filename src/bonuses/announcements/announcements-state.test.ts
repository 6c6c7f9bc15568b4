/*
 * Feeds actions straight to the reducer, without a store, and checks how it merges lists from the
 * server and notes what was read.
 */
import { expect, it } from "vitest";
import type { AnnouncementRecord } from "../promotion-records.ts";
import {
  announcementSetRead,
  announcementsClickedIdsReceive,
  announcementsReceive,
} from "./announcements-actions.ts";
import { announcementsReducer } from "./announcements-state.ts";

const announcement = (id: number): AnnouncementRecord => ({
  id,
  priority: 1,
  secondsUntilOffline: 60,
  loadedAt: 0,
});

it("takes offline what the server no longer sends, in the list of that type only", () => {
  // Reducing from undefined makes the first action start with the reducer's initial state.
  const state = [
    announcementsReceive({ type: "skyscraper", announcements: [announcement(1)] }),
    announcementsReceive({ type: "popup", announcements: [announcement(1), announcement(2)] }),
    announcementsReceive({ type: "popup", announcements: [announcement(2), announcement(3)] }),
  ].reduce(announcementsReducer, undefined);
  const secondsLeft = (type: "popup" | "skyscraper") =>
    [...(state?.[type].values() ?? [])].map(({ id, secondsUntilOffline }) => [id, secondsUntilOffline]);
  // Announcement 1 is missing from the second popup list. It stays in the state with 0 seconds
  // left instead of being removed.
  expect(secondsLeft("popup")).toEqual([
    [1, 0],
    [2, 60],
    [3, 60],
  ]);
  // The same id in the other list keeps its 60 seconds.
  expect(secondsLeft("skyscraper")).toEqual([[1, 60]]);
});

it("marks an announcement as read once, and only when the server's list is known", () => {
  const read = announcementSetRead({ announcementId: 7, type: "popup" });
  const unknown = announcementsReducer(undefined, read);
  expect(unknown.clickedAnnouncementIds).toBeUndefined();
  const known = announcementsReducer(
    unknown,
    announcementsClickedIdsReceive({ clickedAnnouncementIds: [3] }),
  );
  // Two reads of 7 add it once, behind the 3 from the server.
  expect([read, read].reduce(announcementsReducer, known).clickedAnnouncementIds).toEqual([3, 7]);
});
