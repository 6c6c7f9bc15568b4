import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import {
  changeLocale,
  deviceLocaleReceive,
  preventDefaultAppResume,
  resetPreventDefaultAppResume,
  systemAnswersLost,
  systemAppDestroy,
  systemAppPause,
  systemAppResumeError,
  systemAppResumeStart,
  systemIsOffline,
  systemIsOnline,
  systemPropertiesReceive,
  systemUpdateScreenOrientation,
  systemUpdateScreenSize,
  userDeviceSecretReceive,
} from "./system-actions.ts";
import type { SystemPropertiesRecord } from "./system-records.ts";

/** The device and the app's life on it. The properties are there once the device has answered. */
export interface SystemState extends Partial<SystemPropertiesRecord> {
  /** Language code, "-", country code: what the app speaks, and what the device is set to. */
  locale?: string;
  deviceLocale?: string;
  screenOrientation?: string;
  /** Proves to the server that this installation belongs to the player. */
  userDeviceSecret?: string;
  isOnline: boolean;
  /** In milliseconds; only while the app is in the background. */
  pausedAt?: number;
  appDestroyed: boolean;
  /** The app itself causes the next pause: the resume after it refreshes nothing. */
  preventDefaultAppResumeBehaviour: boolean;
  /** A resume has failed without a network, or answers got lost with it: the next "online" makes up for it. */
  shouldCatchUpAppResumeOnNextOnline: boolean;
}

const initialState: SystemState = {
  isOnline: true,
  appDestroyed: false,
  preventDefaultAppResumeBehaviour: false,
  shouldCatchUpAppResumeOnNextOnline: false,
};

export const selectSystem = (state: RootState) => state.get("system");
export const selectHasTabletLayout = (state: RootState) =>
  selectSystem(state).display?.hasTabletLayout ?? false;

export const systemReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(systemPropertiesReceive, (system, { payload }) => ({ ...system, ...payload.properties }))
    .addCase(systemUpdateScreenSize, (system, { payload }) => {
      system.display = payload.properties;
    })
    .addCase(systemUpdateScreenOrientation, (system, { payload }) => {
      system.screenOrientation = payload.screenOrientation;
    })
    .addCase(deviceLocaleReceive, (system, { payload }) => {
      system.deviceLocale = payload.deviceLocale;
    })
    .addCase(changeLocale, (system, { payload }) => {
      system.locale = payload.locale;
    })
    .addCase(userDeviceSecretReceive, (system, { payload }) => {
      system.userDeviceSecret = payload.userDeviceSecret;
    })

    .addCase(systemIsOffline, (system) => {
      system.isOnline = false;
    })
    .addCase(systemAnswersLost, (system) => {
      system.shouldCatchUpAppResumeOnNextOnline = true;
    })
    .addCase(systemIsOnline, (system) => {
      system.isOnline = true;
      system.shouldCatchUpAppResumeOnNextOnline = false;
    })

    .addCase(systemAppPause, (system, { payload }) => {
      system.pausedAt = payload.pausedAt;
    })
    .addCase(systemAppResumeStart, (system) => {
      system.pausedAt = undefined;
    })
    .addCase(systemAppResumeError, (system) => {
      system.shouldCatchUpAppResumeOnNextOnline = !system.isOnline;
    })
    .addCase(preventDefaultAppResume, (system) => {
      // The player may have left the app before its window opens: that pause ends as any other.
      system.preventDefaultAppResumeBehaviour = system.pausedAt === undefined;
    })
    .addCase(resetPreventDefaultAppResume, (system) => {
      system.preventDefaultAppResumeBehaviour = false;
      system.pausedAt = undefined;
    })
    .addCase(systemAppDestroy, (system) => {
      system.appDestroyed = true;
    });
});
