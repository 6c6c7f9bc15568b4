import { path, sendRequest } from "#core/api/request.ts";
import type { ConsentRecord, ConsentType } from "./consents-state.ts";

interface ConsentText {
  type: ConsentType;
  url: string;
  /** Tells what a withdrawal means. */
  declineUrl: string;
}

export const consentsApi = {
  /** The addresses of the texts in a language. */
  fetchConsentTextUrls: (language: string) =>
    sendRequest<{ consentTextUrls: ConsentText[] }>("GET", path`v2/consents/texts`, { language }),

  fetchConsents: () => sendRequest<{ consents: ConsentRecord[] }>("GET", path`v2/consents`),

  setConsent: (type: ConsentType, isAccepted: boolean) =>
    sendRequest("PUT", path`v2/consents/${type}`, { isAccepted }),
};
