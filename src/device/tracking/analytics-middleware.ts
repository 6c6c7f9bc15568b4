/** Tells outside services what players look at, and a few things that happen. One that fails never stops an action. */
import { isAction } from "@reduxjs/toolkit";
import { BONUS_ENDS } from "#bonuses/bonus-actions.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { reportGameClientAction, reportWaitingForServer } from "#core/realtime/realtime-connection.ts";
import { SorvakSlice, selectHasTrackedSorvakDisconnection } from "#core/realtime/sorvak-state.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { AppDispatch, AppMiddleware, RootState } from "#core/store/root-state.ts";
import { trackSlotAction, wrapperWaitingForServer } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { selectGamePlayGameExternalId } from "#game/session/game-play-state.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import { PushService } from "../push/push-service.ts";
import { videoAdShowError, videoAdsInitializationFailed } from "../video-ads/video-ads-actions.ts";
import { AnalyticsService } from "./analytics-service.ts";
import { AttributionService } from "./attribution-service.ts";
import { getCurrentViewName } from "./view-name-selectors.ts";

/**
 * Each action goes on to the reducers first and is looked at afterwards. A changed view is told
 * before the action's own reaction runs. Both share one try, so an error while telling the view
 * also skips the reaction to that action.
 */
export const analyticsMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  // The view noted last, kept for the life of the store. It starts as undefined, so the first name
  // found is told.
  let viewName: string | undefined;
  return (next) => (action) => {
    // Taken before next, because reducers may drop what a reaction needs, such as the bonus that
    // ends.
    const before = getState();
    const result = next(action);
    try {
      const nameBefore = viewName;
      // Noted first: a view that can't be told is not told again with each action, which would go unheard then.
      viewName = getCurrentViewName(getState());
      if (viewName !== nameBefore) AnalyticsService.trackView(viewName);
      if (isAction(action)) react({ before, dispatch }, action);
    } catch (error) {
      dispatch(ErrorHandler.log(error));
    }
    return result;
  };
};

/**
 * What a reaction gets as its first argument; the action's payload is the second.
 */
interface Context {
  /** The state that the action has found. */
  before: RootState;
  dispatch: AppDispatch;
}

const react = actionTable<Context>((on) => {
  on(shopPurchaseSuccess, (_, { purchase: { amount, currency, completedRank } }) => {
    // An amount of 0 or a missing currency is not told. completedRank serves as the purchase
    // count: on phones, 2 leads to PURCHASE and SECOND_PURCHASE, while 4 leads to PURCHASE alone.
    if (amount && currency) AttributionService.trackPurchase(amount, currency, completedRank);
  });
  on(BONUS_ENDS, ({ before }, { bonusId, bonusType }) => {
    // The end of the welcome bonus counts as the first open, not the start of the app.
    if (bonusType === "welcome") AttributionService.trackFirstOpen();
    const bonus = selectBonusEntities(before).get(bonusId);
    // Only some levels have an event on phones: 12 is sent, 13 is passed over there.
    if (bonus?.type === "level_up") AttributionService.trackLevelUp(bonus.userLevelId);
  });

  on(wrapperWaitingForServer, ({ before }, { isWaiting }) => {
    const externalId = selectGamePlayGameExternalId(before);
    // Only the beginning of a wait is reported, and only while a game's external id is known.
    if (isWaiting && externalId) reportWaitingForServer(externalId);
  });
  on(trackSlotAction, ({ before }, { action }) => {
    const externalId = selectGamePlayGameExternalId(before);
    // The id comes after the spread, so it wins over one that the action itself may carry.
    if (externalId) reportGameClientAction({ ...action, externalId });
  });
  on(SorvakSlice.actions.setConnectionStatus, ({ before, dispatch }, { status }) => {
    // Judged by the state before this action: should the same action set the flag, the first error
    // is still told.
    if (status !== "ERROR" || selectHasTrackedSorvakDisconnection(before)) return;
    AnalyticsService.trackEvent("sorvak_error");
    dispatch(ErrorHandler.log(new Error("A sorvak connection error occured")));
  });

  // Messages may have come meanwhile.
  on(GamePlayActions.leaveSuccess, () => PushService.updateInboxBadge());
  // Both actions say for themselves whether their error is worth logging.
  on([videoAdsInitializationFailed, videoAdShowError], ({ dispatch }, { error, shouldLogError }) => {
    if (shouldLogError) dispatch(ErrorHandler.log(error));
  });
});
