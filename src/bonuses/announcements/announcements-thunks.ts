/** How news comes to the player, and what the player does with it. None of this fails for its caller. */
import { InboundTaskError } from "#chrome/inbound/inbound-task-error.ts";
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { processInboundTasks } from "#chrome/inbound/process-inbound-tasks-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { announcementVersion } from "#core/utils/version-utils.ts";
import { ImagePreloader } from "#device/images/image-cache.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type AnnouncementRecord, type AnnouncementType, mapApiAnnouncement } from "../promotion-records.ts";
import { AnnouncementSelectors } from "./announcement-selectors.ts";
import {
  announcementPopupShow,
  announcementSetRead,
  announcementsClickedIdsReceive,
  announcementsReceive,
  announcementsUpdate,
} from "./announcements-actions.ts";
import { selectClickedAnnouncementIds } from "./announcements-state.ts";

/** Nothing pops up before the app knows what the player has dealt with. */
const fetchAndFilterClicked = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(fetchClicked()), dispatch(fetchAllTypes())]);
};

const fetchClicked = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const known = selectClickedAnnouncementIds(getState());
  const answer = await ApiClient.fetchAnnouncementClicks().catch(() => undefined);
  if (!answer) return;
  const clickedMeanwhile = selectClickedAnnouncementIds(getState()).filter((id) => !known.includes(id));
  const clickedAnnouncementIds = [...answer.announcementClickedIds, ...clickedMeanwhile];
  dispatch(announcementsClickedIdsReceive({ clickedAnnouncementIds }));
  // The news may have been here first.
  dispatch(update());
};

const fetchAllTypes = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.all([dispatch(fetchType("popup")), dispatch(fetchType("skyscraper"))]);
};

const answers = { popup: new AnswerOrder(), skyscraper: new AnswerOrder() };

const fetchType =
  (type: AnnouncementType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const takeAnswer = answers[type].ask();
    const { appVersion = "", display } = selectSystem(getState());
    const answer = await ApiClient.fetchAnnouncements(announcementVersion(appVersion), type).catch(
      () => undefined,
    );
    if (!answer || !takeAnswer()) return;
    const loadedAt = ApiClient.getServerDate();
    const announcements = answer.announcements.map((announcement) =>
      mapApiAnnouncement(announcement, loadedAt, display?.imageFactor),
    );
    if (type === "popup") announcements.forEach(preloadStory);
    dispatch(announcementsReceive({ type, announcements }));
    dispatch(update());
  };

/** A story begins when all its pictures are there. */
function preloadStory({ story }: AnnouncementRecord) {
  for (const { id, imageUrl } of story?.overlays ?? []) {
    if (!imageUrl) continue;
    ImagePreloader.preload(imageUrl, replaceToken(ImageCachePaths.STORY_OVERLAY_IMAGE, "overlayId", id));
  }
}

/** Lets go what is over, and offers the next popup. Runs again when the next one is over. */
const update = (): AppThunk => (dispatch, getState) => {
  dispatch(announcementsUpdate({ now: ApiClient.getServerDate() }));
  const seconds = AnnouncementSelectors.selectSecondsUntilAnnouncementOffline(getState());
  if (seconds > 0) CountdownRegistry.register("ANNOUNCEMENTS", seconds);
  dispatch(hideOverduePopups());

  const next = AnnouncementSelectors.selectNextPopupAnnouncement(getState());
  if (!next) return;
  const { id: announcementId, story } = next;
  if (!story) dispatch(announcementPopupShow({ announcementId }));
  else dispatch(UiActions.showPopup("announcement-story", { announcementId, announcementType: "popup" }));
};

/** They may have waited for the end of a game. */
const hideOverduePopups = (): AppThunk => (dispatch, getState) => {
  const offlineIds = AnnouncementSelectors.selectOfflinePopupIds(getState());
  for (const popup of selectUi(getState()).get("popups")) {
    const isNews =
      popup.type === "announcement" ||
      (popup.type === "announcement-story" && popup.data.announcementType === "popup");
    if (isNews && offlineIds.includes(popup.data.announcementId)) dispatch(popupHide(popup));
  }
};

/** What stands on the carousel stays there; only its story closes. */
const setAsRead =
  (announcementId: number, type: AnnouncementType): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.hidePopup("announcement-story", { announcementId, announcementType: type }));
    if (type === "skyscraper") return;
    dispatch(announcementSetRead({ announcementId, type }));
    dispatch(update());
    ApiClient.setAnnouncementRead(announcementId).catch(() => {});
  };

/** Announcements whose task runs: a second tap must not close one before its way is open. */
const runningIds = new Set<number>();

/** Goes where the announcement leads. When that can't be done now, the announcement stays for another try. */
const doTask =
  ({ id, target, value, message }: AnnouncementRecord, type: AnnouncementType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (runningIds.has(id)) return;
    runningIds.add(id);
    try {
      if (target && value) {
        const params = { source: "announcement", origin: type, ...(message && { message }) };
        dispatch(addInboundTask({ target, value, params }));
        await dispatch(processInboundTasks([target], true));
      }
      dispatch(setAsRead(id, type));
    } catch (error) {
      const isForNewerApps = error instanceof InboundTaskError;
      dispatch(isForNewerApps ? setAsRead(id, type) : UiActions.showPopup("unexpected-error"));
    } finally {
      runningIds.delete(id);
    }
  };

export const Announcements = { fetchAndFilterClicked, fetchAllTypes, update, setAsRead, doTask };
