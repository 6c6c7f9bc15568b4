/*
 * Gathers the reducers for consents, profiles and purchase limits, each under the key of its
 * state.
 */
import { ProfilesSlice } from "./connect/profiles-state.ts";
import { consentsReducer } from "./consents/consents-state.ts";
import { purchaseLimitsReducer } from "./settings/purchase-limits-state.ts";

export const accountsReducers = {
  consents: consentsReducer,
  profiles: ProfilesSlice.reducer,
  purchaseLimits: purchaseLimitsReducer,
};
