import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { mapApiInAppSurvey } from "../promotion-records.ts";
import { inAppSurveyReceive } from "./in-app-survey-actions.ts";

/** When a voucher has come that invites to the survey. Without an answer there is no invitation. */
export const fetchInAppSurvey =
  (surveyId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = await ApiClient.fetchInAppSurvey(surveyId).catch(() => undefined);
    if (!answer) return;
    const factor = selectSystem(getState()).display?.imageFactor;
    dispatch(inAppSurveyReceive({ inAppSurvey: mapApiInAppSurvey(answer.inAppSurvey, factor) }));
  };
