import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

export type SocketConnectionStatus = "OPEN" | "DISCONNECTED" | "ERROR";

/** The connection to Sorvak, the service that pushes the game server's events. */
export interface SorvakState {
  status?: SocketConnectionStatus;
  /** An error was reported already, and the connection hasn't been open since. */
  hasTrackedError: boolean;
}

const initialState: SorvakState = { hasTrackedError: false };

export const selectHasActiveSorvakConnection = (state: RootState) => state.get("sorvak").status === "OPEN";
export const selectHasTrackedSorvakDisconnection = (state: RootState) => state.get("sorvak").hasTrackedError;

export const SorvakSlice = createSlice({
  name: "sorvak",
  initialState,
  reducers: {
    setConnectionStatus(state, { payload }: PayloadAction<{ status: SocketConnectionStatus }>) {
      state.status = payload.status;
      if (payload.status !== "DISCONNECTED") state.hasTrackedError = payload.status === "ERROR";
    },
  },
});
