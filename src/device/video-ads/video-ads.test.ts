/*
 * Plays films through the real store and thunks, with the ad network, the server calls and the
 * bonus recount replaced by spies. Before each test the spies are set to succeed; a test then
 * spoils one of them and calls watch, which runs the whole course on a fake clock and hands back
 * the store, the ad state and the type of the open popup. The test of the missing ad network goes
 * past the spies and loads the module a second time.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { installFakeBridge } from "../fake-bridge.ts";
import { AdNetwork, VideoAdError } from "./ad-network.ts";
import { VideoAdService } from "./video-ads-thunks.ts";

const film = { id: 7, trackingId: "film-7", placementId: "rewardedVideo" };
const failure = (errorEnum: string) => new VideoAdError({ errorEnum });
/**
 * It never settles, so a film shown with it can only be ended by the service itself.
 */
const never = new Promise<never>(() => {});

const initialize = vi.spyOn(AdNetwork, "initialize");
const show = vi.spyOn(AdNetwork, "show");
const fetchVideoAd = vi.spyOn(ApiClient, "fetchVideoAd");
const setVideoAdToWatched = vi.spyOn(ApiClient, "setVideoAdToWatched");
/**
 * Set only here, as clearing the mocks forgets calls but keeps what they return. The empty thunk
 * gives the store something to dispatch.
 */
const reconfigure = vi.spyOn(BonusClaims, "reconfigureTimedBonus").mockReturnValue(async () => {});

beforeEach(() => {
  vi.useFakeTimers();
  // Forgets calls, not behaviour. The lines below set each success again, or a refusal from one
  // test would last into the next.
  vi.clearAllMocks();
  initialize.mockResolvedValue();
  show.mockResolvedValue();
  fetchVideoAd.mockResolvedValue({ videoAd: film });
  setVideoAdToWatched.mockResolvedValue();
});
afterEach(() => void vi.useRealTimers());

/** Longer than any film, and than all that is tried again. */
async function watch({ leavesAtOnce = false } = {}) {
  const store = createAppStore([]);
  store.dispatch(BootupSlice.actions.complete());
  store.dispatch(UiActions.showOverlay("timed-bonus"));
  // Not awaited: the overlay can then close while the film is still being fetched, and a film
  // without an end doesn't hold up the test.
  store.dispatch(VideoAdService.playVideoAd("timed_bonus"));
  if (leavesAtOnce) store.dispatch(UiActions.hideOverlay("timed-bonus"));
  // The async form also lets promises settle between the timers, which the chain of fetching,
  // showing and reporting needs.
  await vi.advanceTimersByTimeAsync(130_000);
  return { store, videoAds: store.getState().get("videoAds"), popupType: popup(store.getState())?.type };
}

it("rewards a film that was watched, and then counts the bonus anew", async () => {
  const { store, videoAds, popupType } = await watch();
  expect(show).toHaveBeenCalledWith("film-7", "rewardedVideo");
  expect(setVideoAdToWatched).toHaveBeenCalledExactlyOnceWith(7);
  expect(reconfigure).toHaveBeenCalledAfter(setVideoAdToWatched);
  expect(videoAds).toMatchObject({ isShowing: false, lastSeenDate: expect.any(Number) });
  expect(popupType).toBeUndefined();

  // The second film in the same store: shown again, but the network isn't started again, hence 1
  // and 2.
  store.dispatch(VideoAdService.playVideoAd("timed_bonus"));
  await vi.advanceTimersByTimeAsync(1000);
  expect([initialize.mock.calls.length, show.mock.calls.length]).toEqual([1, 2]);
});

it.each([
  ["a film was on its way", () => {}],
  ["the server refused one", () => fetchVideoAd.mockRejectedValue(new ApiError("", 404))],
])("lets players be who have gone on while %s", async (_, disturb) => {
  disturb();
  const { videoAds, popupType } = await watch({ leavesAtOnce: true });
  expect(show).not.toHaveBeenCalled();
  expect([videoAds.isShowing, videoAds.lastSeenDate, popupType]).toEqual([false, undefined, undefined]);
});

it.each([
  ["has no film", () => show.mockRejectedValue(failure("NOT_READY")), "video-ads-show-error"],
  ["sees the film skipped", () => show.mockRejectedValue(failure("SKIPPED")), undefined],
  ["doesn't start", () => initialize.mockRejectedValue(failure("INTERNAL_ERROR")), "video-ads-show-error"],
  ["never ends its film", () => show.mockReturnValue(never), undefined],
])("gives no reward when the network %s, and lets the player go on", async (_, disturb, expected) => {
  disturb();
  const { videoAds, popupType } = await watch();
  expect(setVideoAdToWatched).not.toHaveBeenCalled();
  expect(videoAds.isShowing).toBe(false);
  expect(videoAds.lastSeenDate).toBeUndefined();
  expect(popupType).toBe(expected);
});

it("rewards nothing on a phone that has lost its ad network", async () => {
  // The module was already loaded at the top of the file. Only after this reset does the import
  // below run it afresh, with the mode and the bridge set just before, and with a show that isn't
  // spied on.
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  installFakeBridge({});
  const native = await import("./ad-network.ts");
  await expect(native.AdNetwork.show("film-7", "rewardedVideo")).rejects.toThrow("there is none");
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

// Each status fails one call, in order; after them the success from beforeEach holds. With 0 the
// first call is lost and the second succeeds. With 0 and then 404 the repeat is refused because
// the film has counted, so nothing is said, while a 404 on the first call is a real refusal.
it.each([
  { what: "one lost answer", errors: [0], popup: undefined },
  { what: "a film that has counted, though its answer was lost", errors: [0, 404], popup: undefined },
  { what: "a refusal", errors: [404], popup: "unexpected-error" },
  { what: "a server that is out", errors: [0, 503], popup: "unexpected-error" },
])("says of $what: $popup", async ({ errors, popup }) => {
  for (const status of errors) setVideoAdToWatched.mockRejectedValueOnce(new ApiError("", status));
  expect((await watch()).popupType).toBe(popup);
});
