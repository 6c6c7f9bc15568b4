/*
 * Sends the requests about announcements, with the shape expected of an answer where one is used.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList } from "#core/utils/shapes.ts";
import type { AnnouncementType, ApiAnnouncement } from "../promotion-records.ts";

export const announcementsApi = {
  /** Those for this version of the app. */
  fetchAnnouncements: (appVersion: string, type: AnnouncementType) =>
    sendRequest(
      "GET",
      path`v2/announcements`,
      { appVersion, type },
      { announcements: isList<ApiAnnouncement> },
    ),

  /** The popups that the player has dealt with. */
  fetchAnnouncementClicks: () =>
    sendRequest("GET", path`v2/announcement_clicks`, {}, { announcementClickedIds: isList<number> }),

  // Goes through `sendUntilHeard` instead of a single `sendRequest`, and asks for no fields, since
  // the caller needs nothing from the answer.
  setAnnouncementRead: (announcementId: number) =>
    sendUntilHeard("POST", path`v2/announcements/${announcementId}/read`),
};
