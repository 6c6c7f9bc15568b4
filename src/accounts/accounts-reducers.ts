import { ProfilesSlice } from "./connect/profiles-state.ts";
import { consentsReducer } from "./settings/consents-state.ts";
import { purchaseLimitsReducer } from "./settings/purchase-limits-state.ts";

export const accountsReducers = {
  consents: consentsReducer,
  profiles: ProfilesSlice.reducer,
  purchaseLimits: purchaseLimitsReducer,
};
