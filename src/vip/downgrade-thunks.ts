/**
 * Tells VIPs in time that their status is about to end, and afterwards that it has ended: each once. A rise that they have
 * not read of is told again.
 */
import { tooltipShow } from "#chrome/tooltips/tooltip-actions.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { DAY_MS } from "#core/time/time-constants.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VipSelectors } from "./vip-selectors.ts";
import { isLevelUpUnread, keepKnownStatus, readKnownStatus } from "./vip-storage.ts";

/** The server's clock may differ from the phone's. A term lasts for weeks, so that a day means nothing. */
const TOLERANCE_MS = DAY_MS;

/** Wants the status that has just come, or whose warnings begin now. */
export const noticeDowngrade = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (!VipSelectors.selectCurrentLevel(state)) return;
  const isFallen = hasFallen(state);
  if (!isFallen) keepKnownStatus(state);
  if (!isFallen && isLevelUpUnread()) dispatch(UiActions.showPopup("vip-level-up"));
  dispatch(tell("vip-downgrade-confirm", isFallen));
  dispatch(tell("vip-downgrade-warning", !isFallen && isWarningDue(state)));
  if (isReminderDue(state)) dispatch(tooltipShow("VIP_DOWNGRADE_WARNING"));
};

/** A purchase, or the fall itself, may come before the player has closed a message. Then that isn't true any more. */
const tell =
  (type: "vip-downgrade-confirm" | "vip-downgrade-warning", isTrue: boolean): AppThunk =>
  (dispatch, getState) => {
    if (popupTypesAsList(getState()).includes(type) === isTrue) return;
    dispatch(isTrue ? UiActions.showPopup(type) : UiActions.hidePopup(type));
  };

/** Also while the app was closed. */
function hasFallen(state: RootState) {
  const known = readKnownStatus();
  return known !== undefined && VipSelectors.levelsGainedSince(state, known) < 0;
}

const isEnding = (state: RootState) => state.get("vip").get("isAboutToExpire") && VipSelectors.isVip(state);

/** The player has yet to see the warning of this term. */
function isWarningDue(state: RootState) {
  if (!isEnding(state)) return false;
  const vip = state.get("vip");
  const { secondsRemainingUntilDowngradeWarning: seconds = 0 } = vip.get("status") ?? {};
  const begunAt = Date.now() + 1000 * Math.min(0, seconds);
  return (vip.get("downgradeWarningPopupShownAt") ?? 0) < begunAt - TOLERANCE_MS;
}

/** From the day after the warning, the lobby points to it once. */
function isReminderDue(state: RootState) {
  if (!isEnding(state) || isWarningDue(state)) return false;
  const vip = state.get("vip");
  const warnedAt = vip.get("downgradeWarningPopupShownAt") ?? 0;
  return warnedAt < Date.now() - DAY_MS && (vip.get("downgradeWarningTooltipShownAt") ?? 0) < warnedAt;
}
