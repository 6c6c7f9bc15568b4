/** The services outside the game that the app starts for the player who is there. None of them holds up another. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectCurrentUser, selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { PushService } from "./push/push-service.ts";
import { Measuring } from "./tracking/measuring-thunks.ts";
import { VideoAdService } from "./video-ads/video-ads-thunks.ts";

export const startOutsideServices = (): AppThunk => (dispatch) => {
  dispatch(Measuring.startMeasuring());
  dispatch(startPushService());
  dispatch(VideoAdService.startVideoAdsEarly());
};

const startPushService = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!PushService.isThere()) return;
  try {
    await PushService.initializePushService();
    const { id } = selectCurrentUserDevice(getState());
    if (id) PushService.setInstallationData(id, selectCurrentUser(getState()).externalId);
  } catch (error) {
    dispatch(ErrorHandler.log(error));
  }
};
