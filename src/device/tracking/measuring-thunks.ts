/** What is measured outside the game server: only what the player has agreed to, and only as long as that holds. */
import { FacebookSdk } from "#accounts/connect/sign-in/facebook-sdk.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { DeviceCapabilities } from "../device-capabilities-selectors.ts";
import { AdNetwork } from "../video-ads/ad-network.ts";
import { AnalyticsService } from "./analytics-service.ts";
import { selectTrackingAuthorizationStatus } from "./apple-tracking-state.ts";
import { AttributionService } from "./attribution-service.ts";
import { ConsentService } from "./consent-service.ts";
import { googleConsentsReceive } from "./google-consents-actions.ts";
import { isGoogleConsents, NOTHING } from "./google-consents-records.ts";
import { getGoogleConsents } from "./google-consents-state.ts";

/** With every start. Who hasn't answered yet is asked; where nobody asks, nothing is measured. */
const startMeasuring = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(followGoogleConsents());
  if (isDecided(getState())) return;
  try {
    dispatch(applyGoogleConsents(await ConsentService.whenAnswered()));
  } catch (error) {
    // Without an answer nothing is measured. The next start asks again.
    dispatch(ErrorHandler.log(error));
  }
};

const isDecided = (state: RootState) =>
  getGoogleConsents(state).hasGoogleConsents || !DeviceCapabilities.consentTracking();

/** An old answer allows nothing where the player can't change it any more. */
const selectConsents = (state: RootState) =>
  DeviceCapabilities.consentTracking() ? getGoogleConsents(state).consents : NOTHING;

/** An answer of another shape allows nothing. */
const applyGoogleConsents =
  (answer: unknown): AppThunk =>
  (dispatch) => {
    if (!isGoogleConsents(answer)) throw new Error("The consents have come in an unknown form");
    dispatch(googleConsentsReceive({ consents: answer }));
    dispatch(followGoogleConsents());
  };

/** Opens the player's answers. */
const changeGoogleConsents = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch(applyGoogleConsents(await ConsentService.change()));
  } catch (error) {
    dispatch(ErrorHandler.log(error));
    dispatch(UiActions.showPopup("unexpected-error"));
  }
};

/** Some systems have a question of their own, whose answer counts as well. Gives nothing as long as one is open. */
const mayAdvertise = (state: RootState) => {
  if (!isDecided(state)) return undefined;
  const { ad_storage, ad_user_data } = selectConsents(state);
  if (!ad_storage || !ad_user_data) return false;
  if (!DeviceCapabilities.restrictedTracking(state)) return true;
  const status = selectTrackingAuthorizationStatus(state);
  return status === "NotDetermined" ? undefined : status === "Authorized";
};

/**
 * Each service starts, goes on or stops. Those that note things by themselves may not before there is an answer. One
 * that fails doesn't keep the others from it.
 */
const followGoogleConsents = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const consents = selectConsents(state);
  const { externalId } = selectCurrentUser(state);
  const isAllowed = mayAdvertise(state);
  const services = [
    () => isDecided(state) && AnalyticsService.setGoogleConsents(consents),
    () => isDecided(state) && externalId && AnalyticsService.identify(externalId),
    () => isAllowed && externalId && AttributionService.initializeAttribution(externalId),
    () => isAllowed === false && AttributionService.stop(),
    () => AdNetwork.setConsent(isAllowed ?? false),
    () => FacebookSdk.setFacebookAutoTrackings(isAllowed ?? false),
  ];
  for (const follow of services) {
    try {
      follow();
    } catch (error) {
      dispatch(ErrorHandler.log(error));
    }
  }
};

export const Measuring = { startMeasuring, changeGoogleConsents, followGoogleConsents };
