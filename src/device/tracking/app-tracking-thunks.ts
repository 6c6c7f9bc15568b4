/**
 * Some systems want players to be asked before an app may track them across other apps. Their answer can change in the
 * device's settings at any time. Elsewhere nothing of this happens.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserDeviceReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { Device } from "../device.ts";
import { DeviceCapabilities } from "../device-capabilities-selectors.ts";
import { appleTrackingStatusUpdate } from "./apple-tracking-actions.ts";
import { selectTrackingAuthorizationStatus } from "./apple-tracking-state.ts";

const QUESTION = "advertising-id-activation";

const isRestricted = (state: RootState) => DeviceCapabilities.restrictedTracking(state);

/** Tells the player what the system is going to ask. */
const showTrackingPopupIfUndetermined = (): AppThunk => (dispatch, getState) => {
  if (!isRestricted(getState())) return;
  if (selectTrackingAuthorizationStatus(getState()) === "NotDetermined") {
    dispatch(UiActions.showPopup(QUESTION));
  }
};

/** The system asks once. From then on it gives the answer of that time. */
const requestTrackingAuthorization = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isRestricted(getState())) return;
  // A system that can't ask leaves everything as it is.
  await Device.requestIDFAPermission().catch(() => {});
  dispatch(UiActions.hidePopup(QUESTION));
  await dispatch(syncTrackingAuthorizationStatus());
};

/** Whoever left the app while it explained the question gets that on the return. */
const syncTrackingAuthorizationStatus =
  (requestIfPopupQueued = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isRestricted(getState())) return;
    const status = await Device.getTrackingAuthorizationStatus().catch(() => undefined);
    if (status && status !== selectTrackingAuthorizationStatus(getState())) {
      dispatch(appleTrackingStatusUpdate({ trackingAuthorizationStatus: status }));
      import("./measuring-thunks.ts")
        .then(({ Measuring }) => dispatch(Measuring.followGoogleConsents()))
        .catch((error) => dispatch(ErrorHandler.log(error)));
    }
    dispatch(syncTrackingStatusToServer());
    const isExplained = popupTypesAsList(getState()).includes(QUESTION);
    if (requestIfPopupQueued && status === "NotDetermined" && isExplained) {
      await dispatch(requestTrackingAuthorization());
    }
  };

const syncTrackingStatusToServer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const status = selectTrackingAuthorizationStatus(getState());
  const { id, trackingStatus } = selectCurrentUserDevice(getState());
  if (!id || !status || status === trackingStatus) return;
  try {
    dispatch(currentUserDeviceReceive(await ApiClient.setTrackingStatus(id, status)));
  } catch {
    // The next time that the app comes back it tries again.
  }
};

export const AppTrackingAuthorization = {
  showTrackingPopupIfUndetermined,
  requestTrackingAuthorization,
  syncTrackingAuthorizationStatus,
};
