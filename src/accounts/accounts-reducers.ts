import { consentsReducer } from "./settings/consents-state.ts";

export const accountsReducers = {
  consents: consentsReducer,
};
