// @vitest-environment jsdom
import { List } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectIngameNotificationsQueue } from "#game/session/ui-game-play-state.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { takeScreenshot } from "./camera/take-screenshot-thunks.ts";
import { confirmDeleteScreenshots } from "./delete-screenshots-thunks.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import {
  ScreenshotsSlice,
  selectConsumerScreenshot,
  selectLocalScreenshots,
  selectUploadedScreenshots,
} from "./screenshots-state.ts";

vi.mock("#ui-kit/dialogs/dialogs.ts");

const { actions } = ScreenshotsSlice;
/**
 * Has 3 likes and no isUpvoted, which the last test counts from.
 */
const pinned = (id: number) => ({
  id,
  takenAt: "2030-01-01",
  uploadedAt: "2030-01-02",
  votesCount: 3,
  viewsCount: 4,
  pictureUrl: "",
  shareUrl: "",
  userId: 2,
  slotData: { gameId: 5, gameName: "Foxfire" },
});

/**
 * Stands for one run of the app. Two calls in a test share nothing but localStorage, so the second
 * sees only what the first has persisted.
 */
function startApp() {
  const store = createAppStore([persistenceMiddleware]);
  store.dispatch(restoreStoredState("afterLogin"));
  return store;
}

// Keeps pictures and spies of one case out of the next.
beforeEach(() => {
  localStorage.clear();
  vi.restoreAllMocks();
});

// The path that save returns is cut to its last part: \"/pictures/one.jpg\" is kept as
// \"one.jpg\". Too little space and a failing camera each keep nothing.
it.each([
  { freeSpace: 1e9, save: async () => "/pictures/one.jpg", outcome: "SCREENSHOT_TAKEN", kept: ["one.jpg"] },
  { freeSpace: 1e3, save: async () => "", outcome: "SCREENSHOT_NOT_ENOUGH_STORAGE", kept: [] },
  { freeSpace: 1e9, save: () => Promise.reject("no camera"), outcome: "SCREENSHOT_ERROR", kept: [] },
])("takes a picture with the outcome $outcome, and finds it in the next run", async (the) => {
  vi.spyOn(CurrentGameSelectors, "currentlyPlaying").mockReturnValue({ id: 5 } as never);
  vi.spyOn(ScreenshotPlugin, "getFreeSpaceBytes").mockResolvedValue(the.freeSpace);
  vi.spyOn(ScreenshotPlugin, "save").mockImplementation(the.save);
  const { dispatch, getState } = startApp();
  await dispatch(takeScreenshot());
  // Compares the whole queue, so a second notification would fail too.
  expect(selectIngameNotificationsQueue(getState()).map(({ type }) => type)).toEqual(List([the.outcome]));
  // Reads from a second run, which proves that the picture was stored and not just held in memory.
  const screenshots = Object.values(selectLocalScreenshots(startApp().getState()));
  expect(screenshots.map(({ imageName }) => imageName)).toEqual(the.kept);
});

it("doesn't wait in the next run for an upload that ended with this one", () => {
  const { dispatch } = startApp();
  const screenshot = { id: "1", gameId: 5, imageName: "one.jpg", takenAt: 1 };
  dispatch(actions.saveLocalScreenshot({ screenshot }));
  dispatch(actions.uploadLocalScreenshotStarted({ screenshotId: "1" }));
  // This save writes the whole table while picture 1 is uploading, and so brings its flag into
  // localStorage. Without it the test would pass even if restoring kept the flag.
  dispatch(actions.saveLocalScreenshot({ screenshot: { ...screenshot, id: "2" } }));
  // A leftover isUploading: true would make the records differ.
  expect(selectLocalScreenshots(startApp().getState())[1]).toEqual(screenshot);
});

// If the server refuses \"2\", then \"1\" still goes, \"2\" stays, a popup tells of it and the
// thunk returns false.
it.each([
  { case: "agrees", refused: [], left: [], popups: [], isDone: true },
  {
    case: "agrees, but the server keeps one,",
    refused: ["2"],
    left: ["2"],
    popups: ["screenshots-delete-error"],
  },
  { case: "thinks better of it", isSlip: true, refused: [], left: ["1", "2"], popups: [] },
])("unpins pictures when the player $case", async ({ refused, left, popups, isDone = false, isSlip }) => {
  // A rejected dialog is the player's no. In the other cases the mocked one lets the deletion go
  // on.
  if (isSlip) vi.mocked(showConfirmDialog).mockRejectedValueOnce(new Error());
  vi.spyOn(ApiClient, "deleteScreenshot").mockImplementation(async (id) => {
    if (refused.some((each) => each === id)) throw new ApiError("", 500);
  });
  const { dispatch, getState } = startApp();
  dispatch(actions.receiveUploadedScreenshots({ screenshots: [pinned(1), pinned(2)] }));
  // True only if nothing was refused and the player agreed.
  expect(await dispatch(confirmDeleteScreenshots(true, ["1", "2"]))).toBe(isDone);
  expect(Object.keys(selectUploadedScreenshots(getState()))).toEqual(left);
  const shown = getState().get("ui").get("popups").toArray();
  expect(shown.map(({ type }) => type)).toEqual(popups);
});

it("counts a like for the picture that shows, and for none when none does", () => {
  const { dispatch, getState } = startApp();
  // No picture is open yet, so the reducer must leave the state alone.
  dispatch(actions.upvoteScreenshotFinished({ isUpvoted: true }));
  expect(selectConsumerScreenshot(getState())).toBeUndefined();
  dispatch(actions.receiveConsumerScreenshot({ screenshot: pinned(1) }));
  dispatch(actions.upvoteScreenshotFinished({ isUpvoted: false }));
  // 3 likes, less the one taken back.
  expect(selectConsumerScreenshot(getState())?.votesCount).toBe(2);
});
