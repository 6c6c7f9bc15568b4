/** A survey's road, from the invitation to the bonus for its answers. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type UserVoucherRecord, VoucherState } from "#shop/shop-records.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { receiveBonus } from "../bonuses-thunks.ts";
import { EarnedRewards, type FinishedSurvey } from "../earned-rewards.ts";
import type { InAppSurveyRecord } from "../promotion-records.ts";
import { inAppSurveyFinished } from "./in-app-survey-actions.ts";

interface Invitation {
  survey: InAppSurveyRecord;
  voucher: UserVoucherRecord | undefined;
}

/** The server lets in only those who have seen the invitation. */
const acceptInvitation =
  ({ survey, voucher }: Invitation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!voucher) return;
    await dispatch(UserVouchers.setVoucherSeen(voucher.id));
    const seen = selectVouchersById(getState()).get(voucher.id);
    if (seen?.state === VoucherState.ASSIGNED) dispatch(UiActions.showPopup("unexpected-error"));
    else await dispatch(showSurvey({ survey, voucher: seen }));
  };

/** The second one is that of a player who has left the survey before its end. */
const STARTABLE: readonly VoucherState[] = [VoucherState.SEEN, VoucherState.REDEEMED];

const showSurvey =
  ({ survey, voucher }: Invitation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!voucher || !STARTABLE.includes(voucher.state)) return;
    // All is answered, and only the server hasn't heard of it.
    if (EarnedRewards.isUnheard({ surveyId: survey.id, voucherId: voucher.id }))
      return dispatch(finish(survey.id, voucher.id));
    try {
      const { userVoucher } = await ApiClient.startInAppSurvey(survey.id, voucher.id);
      dispatch(
        UserVouchers.receiveUserVoucher({ apiUserVoucher: userVoucher, onlyUpdateVoucherInState: true }),
      );
      // Who has gone on meanwhile finds the invitation where it was.
      if (isGameEmbedded(getState()) || overlay(getState())) return;
      dispatch(UiActions.showOverlay("in-app-survey", { surveyId: survey.id, voucherId: voucher.id }));
    } catch (error) {
      if (dispatch(UserVouchers.checkAndHandleError(error))) return;
      dispatch(explain(error, { ...refusals, not_redeemable: "campaign-not-found" }));
    }
  };

/** The page has all answers. It may say so again, also when the bonus is collected. */
const finish =
  (surveyId: number, voucherId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(report({ surveyId, voucherId }));
    } catch (error) {
      if (selectVouchersById(getState()).get(voucherId)?.state === VoucherState.USED) return;
      // The survey has thanked for the answers, and the bonus comes as soon as the server is back.
      if (isServerOut(error) && overlay(getState())?.type === "in-app-survey") return;
      dispatch(explain(error, refusals));
      dispatch(UiActions.hideOverlay("in-app-survey", { surveyId, voucherId }));
    }
  };

/** Rejects when there is no bonus, or none yet. */
const report =
  (survey: FinishedSurvey): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const tell = () => ApiClient.finishInAppSurvey(survey.surveyId, survey.voucherId);
    const { bonus } = await EarnedRewards.report(survey, tell);
    dispatch(inAppSurveyFinished(survey));
    dispatch(receiveBonus(bonus));
  };

const refusals = {
  not_targeted: "campaign-not-targeted",
  expired: "campaign-not-found",
  limit_reached: "campaign-not-found",
} as const;

const explain =
  (
    error: unknown,
    popups: Readonly<Record<string, "campaign-not-targeted" | "campaign-not-found">>,
  ): AppThunk =>
  (dispatch) => {
    if (!isApiError(error)) return;
    // Without a word, lost answers would look like given ones.
    const popup = isServerOut(error) ? "unexpected-error" : lookUp(popups, error.serverInfo.type);
    if (popup) dispatch(UiActions.showPopup(popup));
  };

export const InAppSurveys = { acceptInvitation, showSurvey, finish, report };
