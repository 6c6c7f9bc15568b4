/*
 * Describes the consent requests: two read lists, whose expected shape is named along with the
 * call, and one writes a single answer.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList } from "#core/utils/shapes.ts";
import type { ConsentRecord, ConsentText, ConsentType } from "./consents-records.ts";

export const consentsApi = {
  /** The addresses of the texts in a language. */
  fetchConsentTextUrls: (language: string) =>
    sendRequest("GET", path`v2/consents/texts`, { language }, { consentTextUrls: isList<ConsentText> }),

  fetchConsents: () => sendRequest("GET", path`v2/consents`, {}, { consents: isList<ConsentRecord> }),

  // Giving and withdrawing use the same address and differ in isAccepted alone.
  setConsent: (type: ConsentType, isAccepted: boolean) =>
    sendUntilHeard("PUT", path`v2/consents/${type}`, { isAccepted }),
};
