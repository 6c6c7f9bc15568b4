import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { AnnouncementRecord, AnnouncementType } from "../promotion-records.ts";
import {
  announcementSetRead,
  announcementsClickedIdsReceive,
  announcementsReceive,
  announcementsUpdate,
} from "./announcements-actions.ts";

/** News for the player, by id: in popups and on the lobby's carousel. */
export interface AnnouncementsState extends Record<AnnouncementType, Map<number, AnnouncementRecord>> {
  /** Those that the player has dealt with; absent until the server has told them. */
  clickedAnnouncementIds?: number[];
  /** Milliseconds on the server's clock: the moment by which announcements are on or off. */
  updatedAt: number;
}

const initialState: AnnouncementsState = { popup: new Map(), skyscraper: new Map(), updatedAt: 0 };

export const selectAnnouncement = (type: AnnouncementType, id: number) => (state: RootState) =>
  state.get("announcements")[type].get(id);

export const selectClickedAnnouncementIds = (state: RootState) =>
  state.get("announcements").clickedAnnouncementIds ?? [];

export const announcementsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(announcementsClickedIdsReceive, (state, { payload }) => {
      state.clickedAnnouncementIds = payload.clickedAnnouncementIds;
    })
    .addCase(announcementsReceive, (state, { payload }) => {
      const stored = state[payload.type];
      // One that the server no longer sends stays: it may be on the screen right now.
      for (const announcement of stored.values()) announcement.secondsUntilOffline = 0;
      for (const announcement of payload.announcements) stored.set(announcement.id, announcement);
    })
    .addCase(announcementsUpdate, (state, { payload }) => {
      state.updatedAt = payload.now;
    })
    .addCase(announcementSetRead, ({ clickedAnnouncementIds }, { payload }) => {
      if (clickedAnnouncementIds?.includes(payload.announcementId) === false) {
        clickedAnnouncementIds.push(payload.announcementId);
      }
    });
});
