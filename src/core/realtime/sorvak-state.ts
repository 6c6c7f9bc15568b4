import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

export type SocketConnectionStatus = "OPEN" | "DISCONNECTED" | "ERROR";

/** The connection to Sorvak, the service that pushes the game server's events. */
export interface SorvakState {
  status?: SocketConnectionStatus;
  hasTrackedError: boolean;
}

const initialState: SorvakState = { hasTrackedError: false };

export const selectHasActiveSorvakConnection = (state: RootState) => state.get("sorvak").status === "OPEN";
export const selectHasTrackedSorvakDisconnection = (state: RootState) => state.get("sorvak").hasTrackedError;

export const SorvakSlice = createSlice({ name: "sorvak", initialState, reducers: {} });
