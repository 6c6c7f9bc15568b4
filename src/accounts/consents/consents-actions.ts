/*
 * Declares the messages that the consent thunks send to the reducer. Received lists are merged
 * into the state, while accepting and revoking each run from a start to either a success or an
 * error.
 */
import { createAction } from "@reduxjs/toolkit";
import type { ConsentRecord, ConsentText, ConsentType } from "./consents-records.ts";

export const consentsReceive = createAction<{ consents: readonly ConsentRecord[] }>("CONSENTS_RECEIVE");
export const consentsTextUrlsReceive = createAction<{ consentTextUrls: readonly ConsentText[] }>(
  "CONSENTS_TEXT_URLS_RECEIVE",
);

export const consentsAcceptStart = createAction<{ type: ConsentType }>("CONSENTS_ACCEPT_START");
/**
 * With hasAcceptedBeforeLogin the reducer notes accepted terms in a flag of their own and not as
 * an answer of the account.
 */
export const consentsAcceptSuccess = createAction<{
  type: ConsentType;
  hasAcceptedBeforeLogin?: boolean;
  /** Where the player was asked. */
  origin?: string;
}>("CONSENTS_ACCEPT_SUCCESS");
export const consentsAcceptError = createAction<{ type: ConsentType }>("CONSENTS_ACCEPT_ERROR");

export const consentsRevokeStart = createAction<{ type: "marketing" }>("CONSENTS_REVOKE_START");
export const consentsRevokeSuccess = createAction<{ type: "marketing" }>("CONSENTS_REVOKE_SUCCESS");
export const consentsRevokeError = createAction<{ type: "marketing" }>("CONSENTS_REVOKE_ERROR");
