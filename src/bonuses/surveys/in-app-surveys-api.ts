import { path, sendRequest } from "#core/api/request.ts";
import type { ApiInAppSurvey } from "#core/data/promotion-records.ts";
import type { ApiUserVoucher } from "#core/data/shop-records.ts";
import type { ApiBonus } from "../bonus-records.ts";

export const inAppSurveysApi = {
  fetchInAppSurvey: (surveyId: number) =>
    sendRequest<{ inAppSurvey: ApiInAppSurvey }>("GET", path`v2/in_app_surveys/${surveyId}`),

  /** Takes the voucher that invites the player. */
  startInAppSurvey: (surveyId: number, userVoucherId: number) =>
    sendRequest<{ userVoucher: ApiUserVoucher }>("POST", path`v2/in_app_surveys/${surveyId}/start`, {
      userVoucherId,
    }),

  /** Gives the bonus for the answers. */
  finishInAppSurvey: (surveyId: number, userVoucherId: number) =>
    sendRequest<{ bonus: ApiBonus }>("POST", path`v2/in_app_surveys/${surveyId}/finish`, { userVoucherId }),
};
