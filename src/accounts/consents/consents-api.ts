import { path, sendRequest } from "#core/api/request.ts";
import type { ConsentRecord, ConsentText, ConsentType } from "./consents-records.ts";

export const consentsApi = {
  /** The addresses of the texts in a language. */
  fetchConsentTextUrls: (language: string) =>
    sendRequest<{ consentTextUrls: ConsentText[] }>("GET", path`v2/consents/texts`, { language }),

  fetchConsents: () => sendRequest<{ consents: ConsentRecord[] }>("GET", path`v2/consents`),

  setConsent: (type: ConsentType, isAccepted: boolean) =>
    sendRequest("PUT", path`v2/consents/${type}`, { isAccepted }),
};
