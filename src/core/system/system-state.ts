import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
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
  /** In milliseconds. */
  pausedAt?: number;
  appDestroyed: boolean;
  /** The app itself causes the next pause: the resume after it refreshes nothing. */
  preventDefaultAppResumeBehaviour: boolean;
  /** A resume failed without a network: the next "online" makes up for it. */
  shouldCatchUpAppResumeOnNextOnline: boolean;
}

const initialState: SystemState = {
  isOnline: true,
  appDestroyed: false,
  preventDefaultAppResumeBehaviour: false,
  shouldCatchUpAppResumeOnNextOnline: false,
};

export const selectSystem = (state: RootState) => state.get("system");

export const SystemSlice = createSlice({ name: "system", initialState, reducers: {} });
