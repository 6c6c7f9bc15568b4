/*
 * Defines the actions that bring announcements into the state, mark them as read and move their
 * time on.
 */
import { createAction } from "@reduxjs/toolkit";
import type { AnnouncementRecord, AnnouncementType } from "../promotion-records.ts";

export const announcementsClickedIdsReceive = createAction<{ clickedAnnouncementIds: number[] }>(
  "ANNOUNCEMENTS_CLICKED_IDS_RECEIVE",
);
/**
 * The list has to be complete for its type: the reducer takes offline what is missing from it.
 */
export const announcementsReceive = createAction<{
  type: AnnouncementType;
  announcements: AnnouncementRecord[];
}>("ANNOUNCEMENTS_RECEIVE");
export const announcementsUpdate = createAction<{ now: number }>("ANNOUNCEMENTS_UPDATE");
export const announcementSetRead = createAction<{ announcementId: number; type: AnnouncementType }>(
  "ANNOUNCEMENT_SET_READ",
);
/** Opens an announcement that tells no story. */
export const announcementPopupShow = createAction<{ announcementId: number }>("ANNOUNCEMENT_POPUP_SHOW");
