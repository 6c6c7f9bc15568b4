import { path, sendRequest } from "#core/api/request.ts";
import type { AnnouncementType, ApiAnnouncement } from "#core/data/promotion-records.ts";

export const announcementsApi = {
  /** Those for this version of the app. */
  fetchAnnouncements: (appVersion: string, type: AnnouncementType) =>
    sendRequest<{ announcements: ApiAnnouncement[] }>("GET", path`v2/announcements`, { appVersion, type }),

  /** The popups that the player has dealt with. */
  fetchAnnouncementClicks: () =>
    sendRequest<{ announcementClickedIds: number[] }>("GET", path`v2/announcement_clicks`),

  setAnnouncementRead: (announcementId: number) =>
    sendRequest("POST", path`v2/announcements/${announcementId}/read`),
};
