import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { PartnerAppRecord } from "../promotion-records.ts";

/** Other apps of the house. Those that the player links bring more daily bonus here. */
export interface PartnerAppsState {
  entities: PartnerAppRecord[];
  /** What each linked app adds to the daily bonus. */
  mirnFactor: number;
}

const initialState: PartnerAppsState = { entities: [], mirnFactor: 0 };

export const selectPartnerAppsEntities = (state: RootState) => state.get("partnerApps").entities;
export const selectPartnerAppsMirnFactor = (state: RootState) => state.get("partnerApps").mirnFactor;

export const PartnerAppsSlice = createSlice({
  name: "partnerApps",
  initialState,
  reducers: {
    receive: (_, { payload }: PayloadAction<{ partnerApps: PartnerAppRecord[]; mirnFactor: number }>) => ({
      entities: payload.partnerApps,
      mirnFactor: payload.mirnFactor,
    }),
    /** The player is on the way to the app. Whether it gets linked is told by the next list. */
    linkFetchReceive(_, _action: PayloadAction<{ externalId: string }>) {},
  },
});
