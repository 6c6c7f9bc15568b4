import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isNumber, isText } from "#core/utils/shapes.ts";
import type { ApiPartnerApp } from "../promotion-records.ts";

export const partnerAppsApi = {
  /** With what each linked app adds to the daily bonus. */
  fetchPartnerApps: () =>
    sendRequest(
      "GET",
      path`v2/partner_apps`,
      {},
      { partnerApps: isList<ApiPartnerApp>, mirnFactor: isNumber },
    ),

  initializeMirn: (referral: { mirnRef?: string; mirnToken?: string }) =>
    sendUntilHeard("POST", path`v2/mirn`, referral),

  /** Where the app opens, or can be installed, and learns whose account is to be linked. */
  fetchPartnerAppLink: (partnerAppId: number) =>
    sendUntilHeard("POST", path`v2/partner_apps/${partnerAppId}/link`, {}, { linkUrl: isText }),
};
