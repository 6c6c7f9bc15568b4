import { createAction } from "@reduxjs/toolkit";
import type { InAppSurveyRecord } from "../promotion-records.ts";

export const inAppSurveyReceive = createAction<{ inAppSurvey: InAppSurveyRecord }>("IN_APP_SURVEY_RECEIVE");
export const inAppSurveyFinished = createAction<{ surveyId: number; voucherId: number }>(
  "IN_APP_SURVEY_FINISHED",
);
/** Closes the survey that was opened last, whichever it is. */
export const uiInAppSurveyHide = createAction("UI_IN_APP_SURVEY_HIDE");
