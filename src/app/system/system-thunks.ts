/** What the app does when the device reports something: a pause, a lost network, another size of the screen. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { LoginData } from "#app/start/login-data-thunks.ts";
import { INBOUND_TARGETS } from "#chrome/inbound/inbound-records.ts";
import { selectHasQueuedLinkBonusOrAffiliateTask } from "#chrome/inbound/inbound-state.ts";
import { processInboundTasks } from "#chrome/inbound/process-inbound-tasks-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { UserBlockedError } from "#core/errors/session-errors.ts";
import { handleUserBlockedError } from "#core/errors/user-blocked-thunks.ts";
import { pauseRealtime, resumeRealtime } from "#core/realtime/realtime-connection.ts";
import {
  selectBootupErrorType,
  selectIsBootupComplete,
  selectIsPassingLoginPage,
} from "#core/start/bootup-state.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import {
  resetPreventDefaultAppResume,
  systemAppPause,
  systemAppResumeError,
  systemAppResumeStart,
  systemAppResumeSuccess,
  systemIsOffline,
  systemIsOnline,
  systemPropertiesReceive,
  systemUpdateScreenSize,
} from "#core/system/system-actions.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { wait } from "#core/time/wait.ts";
import { isText } from "#core/utils/shapes.ts";
import { compareVersions } from "#core/utils/version-utils.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { DeepLinkService } from "#device/deep-link-service.ts";
import { Device } from "#device/device.ts";
import { GameWrapperNetworkEvents } from "#device/network-events.ts";
import { NotificationPermission } from "#device/notifications/notification-permission.ts";
import { AppTrackingAuthorization } from "#device/tracking/app-tracking-thunks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { EarlierPurchases } from "#shop/purchase/earlier-purchases-thunks.ts";

/**
 * The version that ran last on this device. With nothing stored, `getProperties` falls back on the
 * present version, so a first run compares as equal and leaves the cache alone.
 */
const LAST_APP_VERSION = deviceKey("LAST_APP_VERSION", isText);

/** After a longer pause the data is old. */
const SHORT_PAUSE_MS = 5000;
/**
 * 6000 ms, a second more than a short pause may last. Who comes back within 5000 ms gets no
 * refresh, and so should find the connection still open.
 */
const REALTIME_CLOSE_DELAY_MS = SHORT_PAUSE_MS + 1000;
/** The screen that covers the resume shall not flash up. */
const MIN_RESUME_MS = 1000;

const getProperties = (): AppThunk<Promise<void>> => async (dispatch) => {
  const properties = await Device.getProperties();
  const { identifier, appVersion } = properties;
  // Set before the dispatches below, because `wentOnline` may start a resume that asks the server.
  ApiClient.setDeviceIdentifier(identifier);

  // Another version may read the server's answers in another way.
  if (compareVersions(LocalStore.getString(LAST_APP_VERSION, appVersion), appVersion))
    clearApiResponseCache();
  // Written only after the comparison, which would otherwise find the present version each time.
  LocalStore.setString(LAST_APP_VERSION, appVersion);

  dispatch(systemPropertiesReceive({ properties }));
  // Takes the way through `wentOnline`, so that a missed resume or a start that lacked a page is
  // made up for here, too.
  dispatch(GameWrapperNetworkEvents.isOnline() ? wentOnline() : systemIsOffline());
};

const appPause = (): AppThunk => (dispatch, getState) => {
  const { appDestroyed, preventDefaultAppResumeBehaviour } = selectSystem(getState());
  if (!selectIsBootupComplete(getState())) return;
  // A page that is being closed is hidden, too.
  NamedTimers.endBursts();
  if (appDestroyed) return;
  // A resume from a window that the app opened itself returns before `resumeRealtime`, so the
  // connection must not be paused for it either.
  if (!preventDefaultAppResumeBehaviour) pauseRealtime(REALTIME_CLOSE_DELAY_MS);
  dispatch(systemAppPause({ pausedAt: Date.now(), preventDefaultAppResumeBehaviour }));
};

/** `isForced` refreshes everything, however short the pause was. */
const appResume =
  (isForced = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // For a player who was blocked during the game. One who was refused at the start has no
    // completed bootup and goes on to `resumeStart`, which asks again.
    if (selectUi(getState()).get("forcedPage") === "USER_BLOCKED") return;
    if (!selectIsBootupComplete(getState())) return dispatch(resumeStart());
    // Without a recorded pause, 0 lies so far back that the data counts as outdated.
    const { preventDefaultAppResumeBehaviour, pausedAt = 0 } = selectSystem(getState());
    if (preventDefaultAppResumeBehaviour) {
      // The exception holds for one resume, so it is taken back as soon as it has been used.
      dispatch(resetPreventDefaultAppResume());
      return;
    }

    const resumedAt = Date.now();
    // Started before the work and awaited after it, so the two overlap: work of 100 ms ends at
    // 1000 ms, work of 2500 ms at 2500 ms.
    const leastTime = wait(MIN_RESUME_MS);
    dispatch(systemAppResumeStart({ resumedAt }));
    dispatch(EarlierPurchases.find());
    NotificationPermission.checkNotificationPermission();
    dispatch(AppTrackingAuthorization.syncTrackingAuthorizationStatus(true));
    // Awaited before the queue is read below, so that a link which is queued by then can still
    // call for a refresh.
    await DeepLinkService.initializeDeepLinks(false);
    // The device's clock may have been put back meanwhile.
    const isOutdated =
      Math.abs(resumedAt - pausedAt) > SHORT_PAUSE_MS || selectHasQueuedLinkBonusOrAffiliateTask(getState());
    const isLoggedIn = selectCurrentUserId(getState()) !== undefined;
    // Only the action is made here. It is dispatched after the least time, since it is what ends
    // the resume.
    const outcome =
      isForced || (isLoggedIn && isOutdated) ? await dispatch(refreshData()) : systemAppResumeSuccess();

    // Reached also after a failed refresh, because `refreshData` turns that into an action instead
    // of rejecting.
    resumeRealtime();
    await leastTime;
    // Has to come before the state is read below, as a failed outcome can call for another resume.
    dispatch(outcome);
    // Without a network, the next resume comes together with it.
    if (selectSystem(getState()).shouldCatchUpAppResumeOnNextOnline) return;
    dispatch(processInboundTasks(INBOUND_TARGETS));
  };

/** Gives the action that ends the resume. */
const refreshData = (): AppThunk<Promise<UnknownAction>> => async (dispatch) => {
  // An error of the fetch must not reach `appResume`, which would then stop before the connection
  // is resumed and the resume is ended.
  try {
    await dispatch(fetchDataPatiently());
    return systemAppResumeSuccess();
  } catch (error) {
    // The player is blocked first and the resume ended afterwards, so the page is settled before
    // the action for the end arrives.
    if (error instanceof UserBlockedError) dispatch(handleUserBlockedError(error));
    return systemAppResumeError({ error });
  }
};

/** A device that wakes up often loses its network for a moment, and with it the answers. */
const fetchDataPatiently = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Asks twice at most. A failure that is no API error goes on at once, and so does the failure of
  // the second try.
  try {
    await dispatch(LoginData.fetchDataOnAppResume());
  } catch (error) {
    if (!isApiError(error)) throw error;
    await wait(MIN_RESUME_MS);
    // Judged after the wait with the state of that moment, so a network that has come back or gone
    // in this second is taken into account.
    if (!ErrorHandler.isWorthAnotherTry(error, getState())) throw error;
    await dispatch(LoginData.fetchDataOnAppResume());
  }
};

/** The server did not let the player in. It may do so now, or the player has come back with the link of an e-mail. */
const resumeStart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Read once, so both branches below judge the same error, even if the links processed in between
  // change the state.
  const errorType = selectBootupErrorType(getState());
  if (errorType === "USER_LOGIN_REQUIRED" && !selectIsPassingLoginPage(getState())) {
    await DeepLinkService.initializeDeepLinks(false);
    dispatch(processInboundTasks(["email"], false, true));
  }
  if (errorType !== "USER_BLOCKED") return;
  try {
    await dispatch(LoginFlow.tryLogin());
    // The start was broken off, so a successful login alone doesn't bring up the game. The restart
    // goes through the start anew.
    dispatch(appRestart());
  } catch (error) {
    // A new refusal updates what the player is told. Other errors are dropped, and the next resume
    // tries again.
    if (error instanceof UserBlockedError) dispatch(handleUserBlockedError(error));
  }
};

const wentOnline = (): AppThunk => (dispatch, getState) => {
  // Read before `systemIsOnline` goes out, so the decision rests on what was missed while offline
  // and not on a state which that action may have changed.
  const { shouldCatchUpAppResumeOnNextOnline } = selectSystem(getState());
  dispatch(systemIsOnline());
  // Forced, because lost answers have to be fetched again even if there was only a short pause or
  // none.
  if (shouldCatchUpAppResumeOnNextOnline) dispatch(appResume(true));
  if (selectBootupErrorType(getState()) === "PAGE_MISSING") dispatch(appRestart());
};

const updateScreenSize = (): AppThunk => (dispatch) => {
  // Comes first, so the display properties read next are those of the updated viewport.
  Device.updateViewport();
  dispatch(systemUpdateScreenSize({ properties: Device.getDisplayProperties() }));
};

/**
 * Some of these thunks name others that are defined further down. That works because they are
 * called only after the module has loaded.
 */
export const SystemThunks = { getProperties, appPause, appResume, wentOnline, updateScreenSize };
