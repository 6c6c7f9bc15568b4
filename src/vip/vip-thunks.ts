import { ApiClient } from "#core/api/api-client.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { updateRemindersLater } from "#device/notifications/update-reminders-later.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { findVipStatus } from "#profile/player-records.ts";
import { noticeDowngrade } from "./downgrade-thunks.ts";
import { vipIsAboutToExpire, vipLevelsReceive, vipStatusReceive } from "./vip-actions.ts";
import type { VipStatusRecord } from "./vip-records.ts";

const fetchLevels = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { levels } = await ApiClient.fetchVipLevels();
  // There are no looks for a level that only a newer app knows.
  dispatch(vipLevelsReceive({ levels: levels.filter(({ key }) => findVipStatus(key)) }));
};

/** An old answer would take back what a purchase has brought. */
const answers = new AnswerOrder();

/** Settles once the new status can be read. Only the levels tell whether it is a rise or a fall. */
const fetchStatus =
  (levels?: Promise<void>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const takeAnswer = answers.ask();
    const [{ status }] = await Promise.all([ApiClient.fetchVipStatus(), levels]);
    if (!takeAnswer()) return;
    dispatch(vipStatusReceive({ status }));
    waitForDowngrade(status);
    dispatch(noticeDowngrade());
    dispatch(updateRemindersLater());
  };

/** At the same time, or the player would wait for one silence after the other. */
const fetchLevelsAndStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  const levels = dispatch(fetchLevels()).catch(() => {});
  await Promise.allSettled([levels, dispatch(fetchStatus(levels))]);
};

function waitForDowngrade({ nextDowngradeAt, secondsRemainingUntilDowngradeWarning }: VipStatusRecord) {
  if (nextDowngradeAt) CountdownRegistry.register("VIP_DOWNGRADE", calculateSecondsUntil(nextDowngradeAt));
  else CountdownRegistry.clear("VIP_DOWNGRADE");
  const seconds = secondsRemainingUntilDowngradeWarning ?? -1;
  if (seconds >= 0) CountdownRegistry.register("VIP_DOWNGRADE_WARNING", seconds);
  else CountdownRegistry.clear("VIP_DOWNGRADE_WARNING");
}

const setIsAboutToExpire = (): AppThunk => (dispatch) => {
  dispatch(vipIsAboutToExpire());
  dispatch(noticeDowngrade());
};

const showLoungeOverlay =
  (tab: NavigationTabs["vipLounge"] = "status"): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("vip-lounge"));
    dispatch(UiActions.changeNavigationTab({ target: "vipLounge", tab }));
  };

export const VipThunks = {
  fetchLevels,
  fetchStatus,
  fetchLevelsAndStatus,
  setIsAboutToExpire,
  showLoungeOverlay,
};
