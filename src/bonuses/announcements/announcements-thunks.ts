/** What the player does with an announcement. */
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import type { AnnouncementRecord, AnnouncementType } from "#core/data/bonus-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { announcementSetRead } from "./announcements-actions.ts";

/** Those on the carousel stay there; only their story closes. */
const setAsRead =
  (announcementId: number, type: AnnouncementType): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.hidePopup("announcement-story", { announcementId, announcementType: type }));
    if (type === "popup") dispatch(announcementSetRead({ announcementId, type }));
  };

/** Goes where the announcement leads. One that leads nowhere has only been read. */
const doTask =
  ({ id, target, value, message }: AnnouncementRecord, type: AnnouncementType): AppThunk =>
  (dispatch) => {
    if (target && value) {
      const params = { source: "announcement", origin: type, ...(message && { message }) };
      dispatch(addInboundTask({ target, value, params }));
    }
    dispatch(setAsRead(id, type));
  };

export const Announcements = { setAsRead, doTask };
