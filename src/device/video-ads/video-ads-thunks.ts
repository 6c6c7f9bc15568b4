/** Short films that bring the player something. */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { EarnedRewards, type WatchedFilm } from "#bonuses/earned-rewards.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { withinDeviceWindow } from "#core/system/device-window-thunks.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { DeviceCapabilities } from "../device-capabilities-selectors.ts";
import { AdNetwork, VideoAdError } from "./ad-network.ts";
import { mapApiVideoAd, type VideoAdRecord } from "./video-ad-records.ts";
import {
  videoAdShowError,
  videoAdShowFinished,
  videoAdShowStart,
  videoAdsInitializationFailed,
  videoAdsInitialized,
} from "./video-ads-actions.ts";
import { selectIsVideoAdShowing } from "./video-ads-state.ts";
import { hasVideoAdsStartedBefore } from "./video-ads-storage.ts";

/** Where a film is offered. */
type Placement = "timed_bonus";

/** The start that is under way, which the app may have begun by itself. */
let networkStart: Promise<void> | undefined;

/** Gives whether there can be films now. */
const initializeVideoAdsIfNeeded =
  (shouldLogError = true): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (getState().get("videoAds").isInitialized) return true;
    networkStart ??= AdNetwork.initialize().finally(() => {
      networkStart = undefined;
    });
    try {
      await networkStart;
    } catch (error) {
      dispatch(videoAdsInitializationFailed({ error, shouldLogError }));
      return false;
    }
    dispatch(videoAdsInitialized());
    return true;
  };

/** Players wait less for their next film, where there have been some before. Nobody waits for it now. */
const startVideoAdsEarly = (): AppThunk => (dispatch, getState) => {
  const { initializeVideoAdsOnBootup } = selectSettings(getState()).application;
  if (!initializeVideoAdsOnBootup || !hasVideoAdsStartedBefore()) return;
  if (DeviceCapabilities.videoAds(getState())) dispatch(initializeVideoAdsIfNeeded(false));
};

/** The player is rewarded for a film that was watched to its end, and hears of it when there is none. */
const playVideoAd =
  (placement: Placement): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectIsVideoAdShowing(getState())) return;
    dispatch(videoAdShowStart());
    try {
      const [isNetworkThere, { videoAd }] = await Promise.all([
        dispatch(initializeVideoAdsIfNeeded()),
        ApiClient.fetchVideoAd(placement, selectCurrentUserDevice(getState()).id),
      ]).finally(() => {
        if (!isAwaited(getState())) throw new UserCancelledError();
      });
      if (!isNetworkThere) return void dispatch(UiActions.showPopup("video-ads-show-error"));
      const film = mapApiVideoAd(videoAd);
      await dispatch(show(film));
      await dispatch(report({ videoAdId: film.id }));
      dispatch(videoAdShowFinished());
    } catch (error) {
      dispatch(videoAdShowError({ error, shouldLogError: !(error instanceof UserCancelledError) }));
      if (isApiError(error)) dispatch(UiActions.showPopup("unexpected-error"));
      // Whoever has skipped the film knows why there is no reward.
      if (hasNoFilm(error)) dispatch(UiActions.showPopup("video-ads-show-error"));
    }
  };

/** Who has left what offers the film, while that was on its way, may be in a game. */
const isAwaited = (state: RootState) =>
  overlayTypesAsList(state).some((type) => type === "timed-bonus" || type === "game-outro");

const hasNoFilm = (error: unknown) => error instanceof VideoAdError && error.errorEnum === "NOT_READY";

/** No film is as long. A network that has said nothing by then doesn't hold the player up any more. */
const LONGEST_FILM_MS = 120_000;

const show =
  ({ trackingId, placementId }: VideoAdRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const patience = setTimeout(() => {
      dispatch(videoAdShowError({ error: new VideoAdError("it never ends a film"), shouldLogError: true }));
    }, LONGEST_FILM_MS);
    try {
      await dispatch(withinDeviceWindow(() => AdNetwork.show(trackingId, placementId)));
    } finally {
      clearTimeout(patience);
    }
  };

/** The film adds to the timed bonus. Rejects when it doesn't, or not yet. */
const report =
  (film: WatchedFilm): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await EarnedRewards.report(film, () => tell(film));
    await dispatch(BonusClaims.reconfigureTimedBonus());
  };

/** Each film counts once: after a lost answer a refusal means that the server had heard. */
async function tell({ videoAdId }: WatchedFilm) {
  let mayHaveHeard = false;
  const noteDoubt = () => {
    mayHaveHeard = true;
  };
  await askUntilHeard(() => ApiClient.setVideoAdToWatched(videoAdId), noteDoubt).catch((error) => {
    if (isServerOut(error) || !mayHaveHeard) throw error;
  });
}

export const VideoAdService = { playVideoAd, startVideoAdsEarly, report };
