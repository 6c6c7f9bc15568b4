import { createSlice } from "@reduxjs/toolkit";
import type { PartnerAppRecord } from "#core/data/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** Other apps whose players get a bigger daily bonus here. */
export interface PartnerAppsState {
  entities: PartnerAppRecord[];
  /** What each linked app adds to the daily bonus. */
  mirnFactor: number;
}

const initialState: PartnerAppsState = { entities: [], mirnFactor: 0 };

export const selectPartnerAppsEntities = (state: RootState) => state.get("partnerApps").entities;
export const selectPartnerAppsMirnFactor = (state: RootState) => state.get("partnerApps").mirnFactor;

export const PartnerAppsSlice = createSlice({ name: "partnerApps", initialState, reducers: {} });
