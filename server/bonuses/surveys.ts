/** A survey, to which a voucher invites the player, and the bonus for its answers. */
import type { inAppSurveysApi } from "#bonuses/surveys/in-app-surveys-api.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { wordsFor } from "../words.ts";
import { surveyPage } from "./survey-page.ts";

/**
 * The paths below carry this number in their text, so both have to change together.
 */
export const SURVEY_ID = 1;

const paths = { en: "/surveys/1-en.html", de: "/surveys/1-de.html" };

/**
 * Serves the same paths that the fetch operation hands out; for any other path it returns
 * undefined.
 */
export const surveyAt = (pathname: string) => {
  if (pathname === paths.en) return surveyPage("en");
  if (pathname === paths.de) return surveyPage("de");
};

/**
 * The voucher must belong to the player, lead to a survey and name the one in the path. Otherwise
 * the request is refused here, so the callers go on with a voucher in hand.
 */
const findInvitation = ({ player, params, body }: Call) =>
  player.vouchers.find(
    ({ id, target }) =>
      id === body.userVoucherId &&
      target.type === VoucherTarget.IN_APP_SURVEY &&
      target.id === Number(params.surveyId),
  ) ?? refuse(403, "not_targeted");

export const surveyOperations: Operations = {
  "GET v2/in_app_surveys/:surveyId"({
    player,
    params,
    origin,
  }): AnswerOf<typeof inAppSurveysApi.fetchInAppSurvey> {
    const id = Number(params.surveyId);
    // A path that holds no number gives NaN, which differs from the id as well and is refused.
    if (id !== SURVEY_ID) refuse(404);
    const picture = `${origin}/pictures/stories/survey.webp`;
    return {
      inAppSurvey: {
        id,
        surveyUrl: `${origin}${wordsFor(player)(paths)}`,
        skyscraperImage2xUrl: picture,
        skyscraperImage4xUrl: picture,
      },
    };
  },

  "POST v2/in_app_surveys/:surveyId/start"(call): AnswerOf<typeof inAppSurveysApi.startInAppSurvey> {
    const userVoucher = findInvitation(call);
    const { state } = userVoucher;
    // A voucher that is already redeemed passes again, so an app that lost the first answer can
    // repeat the start.
    if (state !== VoucherState.SEEN && state !== VoucherState.REDEEMED) {
      refuse(403, "not_redeemable", { userVoucher });
    }
    userVoucher.state = VoucherState.REDEEMED;
    return { userVoucher };
  },

  /** Once for each invitation. Who asks again hears of the same bonus as long as that waits. */
  "POST v2/in_app_surveys/:surveyId/finish"(call): AnswerOf<typeof inAppSurveysApi.finishInAppSurvey> {
    const { world, player } = call;
    const userVoucher = findInvitation(call);
    // Finishing needs a started survey. The state moves on to USED before the bonus is granted, so
    // a second request misses this branch and gets no second bonus.
    if (userVoucher.state === VoucherState.REDEEMED) {
      userVoucher.state = VoucherState.USED;
      return { bonus: world.bonuses.grant(player, "in_app_survey") };
    }
    // Reached by a repeated finish, but also by one without a start. The search goes by the type
    // of the bonus, not by the voucher; once nothing of that type waits, the request is refused.
    const bonus = player.bonuses.waiting.find(({ type }) => type === "in_app_survey");
    return { bonus: bonus ?? refuse(422, "limit_reached") };
  },
};
