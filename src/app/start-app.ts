/** Brings the app to life, once the device is ready. */
import { apiEvents } from "#core/api/request.ts";
import { LOCALE } from "#core/constants.ts";
import { actionHistoryMiddleware } from "#core/errors/action-history.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { reportError } from "#core/errors/error-reporter.ts";
import { UncaughtScriptError, UnhandledRejectionError } from "#core/errors/uncaught-errors.ts";
import { AccountLanguage } from "#core/i18n/account-language.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { deviceLocaleReceive } from "#core/system/system-actions.ts";
import { Device } from "#device/device.ts";
import { initializeDeviceFiles } from "#device/files/device-files.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { replaceMissingPlugins } from "#device/plugin-safeguards.ts";
import { soundMiddleware } from "#device/sound/sound-middleware.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { analyticsMiddleware } from "#device/tracking/analytics-middleware.ts";
import { gameBridgeMiddleware } from "#game/bridge/game-bridge-middleware.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { creditsMiddleware } from "#profile/credits-middleware.ts";
import { selectCurrentUserDevice, selectCurrentUserId } from "#profile/current-user-state.ts";
import { persistenceMiddleware, restoreStoredState } from "./lists/stored-values.ts";
import { wireEvents } from "./lists/wiring.ts";
import { spinnerMiddleware } from "./spinner-middleware.ts";
import { BootupThunks } from "./start/bootup-thunks.ts";
import { preload } from "./start/preload.ts";
import { createAppStore } from "./store/store.ts";

/**
 * The store comes before the error listeners, which dispatch to it, and the texts are awaited
 * before the bootup is dispatched and the screens are shown.
 */
export async function startApp() {
  LocalNotifications.catchTaps();
  Device.updateViewport();
  // The order is that of the way in: the action history sees an action first, and persistence sits
  // next to the reducers, so whatever it does after passing an action on runs before the same part
  // of the others.
  const store = createAppStore([
    actionHistoryMiddleware,
    analyticsMiddleware,
    creditsMiddleware,
    gameBridgeMiddleware,
    soundMiddleware,
    spinnerMiddleware,
    persistenceMiddleware,
  ]);
  const { dispatch } = store;
  // Both error wirings stand before the first await, so that a failure while the device files or
  // the locale are loading is already caught.
  wireServiceErrors(dispatch);
  catchUncaughtErrors(dispatch);
  Device.fixTextSize();

  await initializeDeviceFiles();
  replaceMissingPlugins(reportError);
  const deviceLocale = await Device.getLocale();

  wireEvents(dispatch);
  dispatch(deviceLocaleReceive({ deviceLocale }));
  dispatch(restoreStoredState("beforeFirstScreen"));
  const language = AccountLanguage.read();
  // With the language "fr" and the country code "AT" this gives "fr-AT", which goes ahead of the
  // device's locale and LOCALE. Without a stored language the empty array spreads to nothing, and
  // the device's locale comes first.
  const accountLocale = language ? [`${language}-${LocaleCodes.getCountryCode(deviceLocale)}`] : [];
  await I18n.initialize(...accountLocale, deviceLocale, LOCALE);
  Device.initialize();
  Device.hideStatusBar();
  SoundPlayer.initialize(true);
  GameWrapper.initialize();
  // It isn't awaited, so the requests of the bootup run while the code of the screens loads.
  // Failures within it end in continueBootup, which hands them to the error handler.
  dispatch(BootupThunks.startBootup());
  // The server answers while the screens are on their way. The first page stands without them.
  const screens = import("./screens.tsx");
  // It needs no await and no catch: allSettled never rejects, so a lost import doesn't reach the
  // listener for unhandled rejections.
  fetchLobby();
  const { showScreens } = await screens;
  showScreens(store);
  preload();
}

/** Nearly every start leads there. What doesn't come now is asked for again when it is to be shown. */
const fetchLobby = () =>
  Promise.allSettled([import("#lobby/page/lobby.tsx"), import("#lobby/page/list/filtered-list.tsx")]);

function wireServiceErrors(dispatch: AppDispatch) {
  // A function of the state rather than fixed values, as no user is known yet when this is wired.
  ErrorHandler.addToReports((state) => ({
    userId: selectCurrentUserId(state),
    userDeviceId: selectCurrentUserDevice(state).id,
    page: PageSelectors.current(state),
  }));
  // What comes as "LOG" or from the device is only logged, while an "ERROR" of the API goes to
  // ErrorHandler.handle.
  const log = (error: unknown) => dispatch(ErrorHandler.log(error));
  apiEvents.on("ERROR", (error) => dispatch(ErrorHandler.handle(error)));
  apiEvents.on("LOG", log);
  apiEvents.on("API_REQUIRED_TERMS_AND_CONDITIONS_ACCEPTANCE", (popupType) =>
    dispatch(UiActions.showPopup(popupType)),
  );
  Device.on("ERROR", log);
}

function catchUncaughtErrors(dispatch: AppDispatch) {
  window.addEventListener("error", ({ error, message }) => {
    // The event may carry no error object, as with scripts of another origin, for which browsers
    // give only a general message. That message is then wrapped, so that the log still receives an
    // error.
    dispatch(ErrorHandler.log(error ?? new UncaughtScriptError(message)));
  });
  window.addEventListener("unhandledrejection", (event) => {
    const { reason } = event;
    // A promise can be rejected with any value. An Error passes unchanged, while a rejection with,
    // say, the string "x" is wrapped first.
    dispatch(ErrorHandler.handle(reason instanceof Error ? reason : new UnhandledRejectionError(reason)));
    // Keeps the browser from also reporting the rejection in its console, as it has been dealt
    // with here.
    event.preventDefault();
  });
}
