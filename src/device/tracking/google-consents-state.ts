/*
 * Keeps the player's latest consent answer in the store and gives it to whoever decides what may
 * be measured.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { googleConsentsReceive } from "./google-consents-actions.ts";
import { type GoogleConsents, NOTHING } from "./google-consents-records.ts";

/** What may be measured of the player: nothing until there is an answer. */
export interface GoogleConsentsState {
  consents?: GoogleConsents;
}

const initialState: GoogleConsentsState = {};

export const getGoogleConsents = (state: RootState) => {
  const { consents } = state.get("googleConsents");
  // A full refusal and a missing answer give the same consents; only hasGoogleConsents tells them
  // apart.
  return { hasGoogleConsents: consents !== undefined, consents: consents ?? NOTHING };
};

export const googleConsentsReducer = createReducer(initialState, (builder) => {
  // The payload has the shape of the state and replaces it whole.
  builder.addCase(googleConsentsReceive, (_, { payload }) => payload);
});
