/** What the platform and the device can do for the player. Before the device has told of itself: nothing. */
import { createSelector } from "@reduxjs/toolkit";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { PushService } from "./push/push-service.ts";
import { ConsentService } from "./tracking/consent-service.ts";
import { AdNetwork } from "./video-ads/ad-network.ts";

type Ability =
  | "facebook"
  | "google"
  | "apple"
  /** The system wants to be asked before the player may be tracked across apps. */
  | "restrictedTracking"
  | "localNotifications"
  /** Games are installed and take up space. In the browser they run from the server. */
  | "localGames"
  | "rating"
  | "videoAds";

const ABILITIES: Record<Platform, Ability[]> = {
  android: ["facebook", "google", "localNotifications", "localGames", "rating", "videoAds"],
  ios: [
    "facebook",
    "google",
    "apple",
    "restrictedTracking",
    "localNotifications",
    "localGames",
    "rating",
    "videoAds",
  ],
  huawei: ["facebook", "localNotifications", "localGames", "rating"],
  browser: ["google"],
  development: ["facebook", "google", "localNotifications", "localGames", "rating", "videoAds"],
};

const can = (ability: Ability) => (state: RootState) => {
  const { platform } = selectSystem(state);
  return platform !== undefined && ABILITIES[platform].includes(ability);
};

/** Both need the push service. */
const reports = (capability: "remoteNotifications" | "inbox") => (state: RootState) =>
  Boolean(selectSystem(state).capabilities?.[capability]) && PushService.isThere();

/** The server can switch a sign-in service off for everybody; when it is silent, the service is on. */
const loginCapabilities = createSelector(
  [can("facebook"), can("apple"), can("google"), (state: RootState) => selectSettings(state)?.application],
  (facebook, apple, google, application) => ({
    isCapableOfFacebook: facebook && application?.facebookLoginEnabled !== false,
    isCapableOfAppleLogin: apple && application?.appleLoginEnabled !== false,
    isCapableOfGoogleLogin: google && application?.googleLoginEnabled !== false,
  }),
);

const localNotifications = can("localNotifications");
const remoteNotifications = reports("remoteNotifications");

export const DeviceCapabilities = {
  loginCapabilities,
  restrictedTracking: can("restrictedTracking"),
  /** A service asks players what may be measured, and lets them change their answer. */
  consentTracking: () => ConsentService.isThere(),
  localNotifications,
  remoteNotifications,
  allNotifications: (state: RootState) => localNotifications(state) && remoteNotifications(state),
  inbox: reports("inbox"),
  isRateable: can("rating"),
  videoAds: (state: RootState) => can("videoAds")(state) && AdNetwork.isThere(),
  localGames: can("localGames"),
};
