/*
 * Sends the requests of a survey: reading it, starting it with a voucher, and finishing it for the
 * bonus. The two that post go through sendUntilHeard, and each request names the shape its answer
 * must have.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { ApiUserVoucher } from "#shop/shop-records.ts";
import type { ApiBonus } from "../bonus-records.ts";
import type { ApiInAppSurvey } from "../promotion-records.ts";

/**
 * userVoucherId is the id of the player's own voucher, not the voucherId field inside it.
 */
export const inAppSurveysApi = {
  fetchInAppSurvey: (surveyId: number) =>
    sendRequest("GET", path`v2/in_app_surveys/${surveyId}`, {}, { inAppSurvey: isRecordOf<ApiInAppSurvey> }),

  /** Takes the voucher that invites the player. */
  startInAppSurvey: (surveyId: number, userVoucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/in_app_surveys/${surveyId}/start`,
      {
        userVoucherId,
      },
      { userVoucher: isRecordOf<ApiUserVoucher> },
    ),

  /** Gives the bonus for the answers. */
  finishInAppSurvey: (surveyId: number, userVoucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/in_app_surveys/${surveyId}/finish`,
      { userVoucherId },
      { bonus: isRecordOf<ApiBonus> },
    ),
};
