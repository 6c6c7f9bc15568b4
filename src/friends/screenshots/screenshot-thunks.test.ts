// @vitest-environment jsdom
import { configureStore } from "@reduxjs/toolkit";
import { expect, it, vi } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import { ScreenshotThunks } from "./screenshot-thunks.ts";
import { selectPinned } from "./screenshots-selectors.ts";
import { ScreenshotsSlice, selectLocalScreenshots } from "./screenshots-state.ts";
import { wireScreenshots } from "./screenshots-wiring.ts";
import { likeScreenshot } from "./view/like-screenshot-thunks.ts";

/**
 * The picture as the device keeps it, with its time in milliseconds.
 */
const local = { id: "A", gameId: 4, imageName: "one.jpg", takenAt: 1_900_000_000_000 };
/**
 * The same picture as the server tells of it. The ids "A" and 7 have nothing in common; the game
 * and the moment, here as an ISO string, are what the two records share.
 */
const pinned = {
  id: 7,
  gameId: 4,
  gameName: "Reels",
  takenAt: new Date(local.takenAt).toISOString(),
  uploadedAt: "",
  votesCount: 0,
  userId: 2,
  pictureUrl: "",
  shareUrl: "",
};

// Each row gives the server's answer to the upload, with the popups and pinned ids expected after
// it. The answers are functions, so an error is thrown when the upload is called and not while the
// table is built.
it.each([
  { case: "is pinned", answer: async () => ({ screenshot: pinned }), popups: [], pinnedIds: ["7"] },
  {
    case: "gets no answer",
    // This popup carries the id of the local picture, unlike the one for a full pinwall.
    answer: async () => {
      throw new ApiError("", 0);
    },
    popups: [{ type: "screenshot-upload-error", data: { screenshotId: "A" } }],
    pinnedIds: [],
  },
  {
    case: "finds the pinwall full",
    // Here the type in the error's body matters: this failure must lead to its own popup and not
    // to the general upload error.
    answer: async () => {
      throw new ApiError("", 422, { type: "limit_reached" });
    },
    popups: [{ type: "screenshot-pinwall-full", data: {} }],
    pinnedIds: [],
  },
])("sends a picture, which $case", async ({ answer, popups, pinnedIds }) => {
  const picture = new Blob(["picture"], { type: "image/jpeg" });
  // The plugin's address and this fetch belong together: whatever address is fetched, the
  // picture's bytes come back, so no real file is needed.
  vi.stubGlobal("fetch", async () => ({ ok: true, blob: async () => picture }));
  vi.spyOn(ScreenshotPlugin, "getScreenshotUrl").mockResolvedValue("blob:one");
  const fetchScreenshots = vi.spyOn(ApiClient, "fetchScreenshots").mockResolvedValue({ screenshots: [] });
  const upload = vi.spyOn(ApiClient, "uploadScreenshot").mockImplementation(answer);
  // An action that no reducer knows yields the initial state, into which only the local picture is
  // then put.
  const empty = rootReducer(undefined, { type: "" });
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: empty.update("screenshots", (all) => ({ ...all, localScreenshots: { A: local } })),
    // The root state is read through `get` and `update` and isn't a plain object, which the
    // toolkit's check for serializable state would complain about.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });

  // Not awaited yet, so that the next lines can see the uploading flag. They hold only if the
  // thunk sets it before its first pause.
  const uploading = store.dispatch(ScreenshotThunks.uploadScreenshot("A"));
  const screenshots = () => store.getState().get("screenshots");
  expect(screenshots().localScreenshots.A?.isUploading).toBe(true);
  await uploading;
  expect(upload).toHaveBeenCalledWith({
    gameId: 4,
    takenAt: local.takenAt,
    picture: `data:image/jpeg;base64,${btoa("picture")}`,
  });
  // The flag has to be cleared after a failure too, so this is expected in all the rows.
  expect(screenshots().localScreenshots.A?.isUploading).toBe(false);
  expect(Object.keys(screenshots().uploadedScreenshots)).toEqual(pinnedIds);
  expect(Boolean(selectPinned(local)(store.getState()))).toBe(pinnedIds.length > 0);
  expect(store.getState().get("ui").get("popups").toArray()).toEqual(popups);

  // Another try finds out first what has become of this one.
  upload.mockClear();
  // Now the server lists the picture, as it would if an upload had arrived but its answer had been
  // lost. The second try must find it there and send nothing. The first upload was cleared from
  // the mock's record above, or it would be counted here.
  fetchScreenshots.mockResolvedValue({ screenshots: [pinned] });
  await store.dispatch(ScreenshotThunks.uploadScreenshot("A"));
  expect(upload).not.toHaveBeenCalled();
  expect(Object.keys(screenshots().uploadedScreenshots)).toEqual(["7"]);
});

it("forgets a picture that the browser has thrown away, and offers no other try", async () => {
  // Brings back the plugin's real `getScreenshotUrl`, which the rows above had replaced. Its own
  // handling of a lost file is what this test is about.
  vi.restoreAllMocks();
  // Every cache opens but holds no match, so the file can't be found.
  vi.stubGlobal("caches", { open: async () => ({ match: async () => undefined }) });
  vi.spyOn(ApiClient, "fetchScreenshots").mockResolvedValue({ screenshots: [] });
  const store = createAppStore([]);
  // The plugin only emits that the picture is gone. The wiring gets the store's dispatch, so that
  // the record can be removed there.
  wireScreenshots(store.dispatch);
  store.dispatch(ScreenshotsSlice.actions.saveLocalScreenshot({ screenshot: local }));
  await store.dispatch(ScreenshotThunks.uploadScreenshot("A"));
  expect(selectLocalScreenshots(store.getState())).toEqual({});
  // Exactly one popup: the upload error, which the first test expects after a failed request, must
  // not appear as well.
  expect(popupTypesAsList(store.getState()).toArray()).toEqual(["screenshot-unavailable"]);
});

it("says so when the picture of a link, or a like for it, doesn't get through", async () => {
  const store = createAppStore([]);
  const popups = () => popupTypesAsList(store.getState()).toArray();
  // Fails for the first call only; the second showing below gets a proper answer.
  const fetchScreenshot = vi.spyOn(ApiClient, "fetchScreenshot").mockRejectedValueOnce(new ApiError("", 0));
  await store.dispatch(ScreenshotThunks.showScreenshotForConsumer("7"));
  expect(popups()).toEqual(["unexpected-error"]);

  // Without this the first popup would still be in the list, and the last check couldn't tell
  // which step had caused it.
  store.dispatch(UiActions.hideCurrentPopup());
  fetchScreenshot.mockResolvedValue({ screenshot: pinned, gameId: 4 });
  vi.spyOn(ApiClient, "likeScreenshot").mockRejectedValue(new ApiError("", 0));
  await store.dispatch(ScreenshotThunks.showScreenshotForConsumer("7"));
  // Takes no id, so it depends on the picture having been shown just before.
  await store.dispatch(likeScreenshot(true));
  expect(popups()).toEqual(["unexpected-error"]);
});
