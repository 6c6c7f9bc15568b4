import { createAction } from "@reduxjs/toolkit";
import type { GoogleConsents } from "./google-consents-records.ts";

/** The player has answered, or changed the answer. */
export const googleConsentsReceive = createAction<{ consents: GoogleConsents }>("GOOGLE_CONSENTS_RECEIVE");
