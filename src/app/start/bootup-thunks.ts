/** The way from an empty page to the first screen. */
import { showUserSwitchSuccess } from "#accounts/connect/user-switch-thunks.ts";
import { followWayBack } from "#accounts/connect/way-back-thunks.ts";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { LocaleThunks } from "#accounts/settings/locale-thunks.ts";
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import { restoreStoredState } from "#app/lists/stored-values.ts";
import { SystemThunks } from "#app/system/system-thunks.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { INBOUND_TARGETS } from "#chrome/inbound/inbound-records.ts";
import { processInboundTasks } from "#chrome/inbound/process-inbound-tasks-thunks.ts";
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { UpdateRequiredError } from "#core/errors/session-errors.ts";
import { isUpdateRequired, selectSettings } from "#core/settings/settings-state.ts";
import { fetchSettings } from "#core/settings/settings-thunks.ts";
import { BootupSlice, selectBootupErrorType, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { supportsWebgl } from "#core/system/login-properties.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { wait } from "#core/time/wait.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { DeepLinkService } from "#device/deep-link-service.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { initializeLocalGames } from "#device/local-games/initialize-local-games-thunks.ts";
import { NotificationPermission } from "#device/notifications/notification-permission.ts";
import { AppTrackingAuthorization } from "#device/tracking/app-tracking-thunks.ts";
import { GameSessionStore } from "#game/session/game-session-store.ts";
import { handleOpenGameSessionOnAppStart } from "#game/session/unfinished/unfinished-session-thunks.ts";
import { EarlierPurchases } from "#shop/purchase/earlier-purchases-thunks.ts";
import { LoginData } from "./login-data-thunks.ts";
import { nudgeToUpdate } from "./update-nudge.ts";

/** A start that keeps the player waiting for longer offers to begin again. */
const RELOAD_BUTTON_DELAY_SECONDS = 20;
const LONGEST_USUAL_START_MS = 20_000;

const startBootup = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch(BootupSlice.actions.start());
  DeepLinkService.initializeDeepLinks();
  return dispatch(continueBootup());
};

/** Also for another attempt after a failure, whose page stays until this one has worked. */
const continueBootup = (): AppThunk<Promise<void>> =>
  asOneWish("start the app", async (dispatch) => {
    try {
      await dispatch(bootUpPatiently());
    } catch (error) {
      dispatch(ErrorHandler.endStart(error));
    } finally {
      CountdownRegistry.clear("BOOTUP_RELOAD_BUTTON");
    }
  });

/** The player needn't hear of a single lost request. */
const bootUpPatiently = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasFailedBefore = selectBootupErrorType(getState()) !== undefined;
  try {
    await dispatch(bootUp());
  } catch (error) {
    if (hasFailedBefore || !ErrorHandler.isWorthAnotherTry(error, getState())) throw error;
    await wait(1000 * randomBetween(1, 2));
    await dispatch(bootUp());
  }
};

const bootUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  CountdownRegistry.register("BOOTUP_RELOAD_BUTTON", RELOAD_BUTTON_DELAY_SECONDS);
  await dispatch(SystemThunks.getProperties());
  const answers = Promise.all([
    dispatch(fetchSettings()),
    dispatch(ConsentThunks.fetchTextUrls()),
    dispatch(LocaleThunks.fetchAllowed()),
    dispatch(initializeLocalGames()),
  ]);
  // It takes the processor a while, which has nothing else to do now.
  supportsWebgl();
  await answers;
  dispatch(restoreStoredState("afterSettings"));
  if (isUpdateRequired(getState())) throw new UpdateRequiredError();

  await dispatch(LoginData.loginWithDeviceIdentifierAndFetchInitialData());
  dispatch(restoreStoredState("afterLogin"));
  await dispatch(bootupAfterLogin());
};

/** Each step waits for the one before: what the player has to decide first, then data, then what the app would like. */
const bootupAfterLogin = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(BootupSlice.actions.bootupAfterLoginStart());
  // What the player has to decide first may take as long as it likes.
  CountdownRegistry.clear("BOOTUP_RELOAD_BUTTON");
  await dispatch(PageThunks.showPage());
  CountdownRegistry.register("BOOTUP_RELOAD_BUTTON", RELOAD_BUTTON_DELAY_SECONDS);
  dispatch(reportLongBootup());
  await dispatch(verifyCredentials());
  await dispatch(LocaleThunks.receiveServerLanguageOnBootup());
  dispatch(EarlierPurchases.settle());
  dispatch(handleOpenGameSessionOnAppStart());
  dispatch(TooltipActions.markAsSeenIfSurpassedLevelLimit());
  await dispatch(highlightWelcomeGame()).catch((error) => void dispatch(ErrorHandler.log(error)));
  dispatch(showUserSwitchSuccess());
  dispatch(AppTrackingAuthorization.showTrackingPopupIfUndetermined());
  dispatch(nudgeToUpdate());
  GameSessionStore.clearGameSessionRecord();
  dispatch(BootupSlice.actions.complete());
  dispatch(followLinks());
  dispatch(initializeFacebook());
  NotificationPermission.checkNotificationPermission();
  dispatch(startOutsideServices());
};

/** Whoever has withdrawn the app's rights at Apple needs another way to the account, before anything gets lost. */
const verifyCredentials = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!DeviceCapabilities.loginCapabilities(getState()).isCapableOfAppleLogin) return;
  const code = await import("#accounts/connect/sign-in-services-thunks.ts");
  await dispatch(code.verifyCredentials());
};

/** What a link, a message or an earlier run has asked for. The partner apps can wait until the line is free. */
const followLinks = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(processInboundTasks(INBOUND_TARGETS.filter((target) => target !== "affiliate")));
  dispatch(followWayBack());
  await FirstScreen.isThere();
  dispatch(processInboundTasks(["affiliate"]));
};

/** Only newcomers need what shows them where to begin. It may be the game of a link. */
const highlightWelcomeGame = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const bonus = BonusSelectors.welcome(getState());
  if (!bonus) return;
  if (bonus.claimState === "CLAIMABLE") await dispatch(processInboundTasks(["in_app_link"], false, true));
  const welcome = await import("#lobby/highlight/welcome-game-thunks.ts");
  // It is the first thing that a newcomer sees, and the lobby's pictures would hold it up.
  import("#bonuses/popups/welcome-bonus-popup.tsx").catch(() => {});
  await dispatch(welcome.highlightWelcomeGame());
};

/** It can wait until the player sees the game, or for the next start. */
const initializeFacebook = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!DeviceCapabilities.loginCapabilities(getState()).isCapableOfFacebook) return;
  await FirstScreen.isThere();
  const code = await import("#accounts/connect/sign-in-services-thunks.ts").catch(() => undefined);
  if (code) await dispatch(code.initializeFacebook());
};

/** They are no part of the game. */
const startOutsideServices = (): AppThunk<Promise<void>> => async (dispatch) => {
  await FirstScreen.isThere();
  const code = await import("#device/outside-services-thunks.ts").catch(() => undefined);
  if (code) dispatch(code.startOutsideServices());
};

const reportLongBootup = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { loginDelayErrorReportingTimeoutMs } = selectSettings(getState()).application;
  const delay = loginDelayErrorReportingTimeoutMs ?? LONGEST_USUAL_START_MS;
  await wait(delay);
  if (selectIsBootupComplete(getState()) || selectBootupErrorType(getState())) return;
  dispatch(ErrorHandler.log(new Error(`Bootup took more than ${delay}ms`)));
};

export const BootupThunks = { startBootup, continueBootup };
