/*
 * Holds the VIP slice of the store: the known levels, the player's status, the times at which
 * reminders were closed, and whether the end of the status is near. Server answers replace levels
 * and status, a countdown can raise the warning flag in between, and closing a reminder records
 * its time. The same hide actions are written to local storage by vip-storage.ts, whose values
 * come back through vipDataRestore.
 */
import { Map } from "immutable";
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { vipDataRestore, vipIsAboutToExpire, vipLevelsReceive, vipStatusReceive } from "./vip-actions.ts";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";

const initialState = Map<{
  /**
   * Keyed for lookup by status. An Immutable Map promises no order, so whoever needs the ranking
   * has to go by priority.
   */
  levels: Map<VipStatusKey, VipLevelRecord>;
  status: VipStatusRecord | undefined;
  /** When the player last closed each reminder, in milliseconds. */
  downgradeWarningPopupShownAt: number | undefined;
  downgradeWarningTooltipShownAt: number | undefined;
  downgradePopupShownAt: number | undefined;
  /** The player is warned of the end of the status. */
  isAboutToExpire: boolean;
}>({
  levels: Map(),
  status: undefined,
  downgradeWarningPopupShownAt: undefined,
  downgradeWarningTooltipShownAt: undefined,
  downgradePopupShownAt: undefined,
  isAboutToExpire: false,
});

/**
 * Has an answer even before any data: the key from the status, else the level with the lowest
 * priority, else "none". A caller can't tell from it whether the status has arrived.
 */
export const selectCurrentStatus = (state: RootState): VipStatusKey => {
  const vip = state.get("vip");
  const lowestLevel = vip.get("levels").minBy(({ priority }) => priority);
  return vip.get("status")?.vipLevelKey ?? lowestLevel?.key ?? "none";
};

export const vipReducer = immutableReducer(initialState, (on) => {
  // Replaces the whole map, so a level absent from the new list is gone; of two with the same key
  // the later one stays.
  on(vipLevelsReceive, (vip, { levels }) =>
    vip.set("levels", Map(levels.map((level) => [level.key, level]))),
  );
  // Every new status decides the flag afresh: -5 seconds raises it, while 0, 300 or a missing
  // value lowers it, even if the countdown had raised it before.
  on(vipStatusReceive, (vip, { status }) =>
    vip.set("isAboutToExpire", (status.secondsRemainingUntilDowngradeWarning ?? 0) < 0).set("status", status),
  );
  on(vipIsAboutToExpire, (vip) => vip.set("isAboutToExpire", true));

  // Sets all three times, so one that is missing from the reminders becomes undefined.
  on(vipDataRestore, (vip, reminders) =>
    vip
      .set("downgradeWarningPopupShownAt", reminders.downgradeWarningPopupShownAt)
      .set("downgradeWarningTooltipShownAt", reminders.downgradeWarningTooltipShownAt)
      .set("downgradePopupShownAt", reminders.downgradePopupShownAt),
  );
  on(popupHide, (vip, { type, now }) => {
    if (type === "vip-downgrade-warning") return vip.set("downgradeWarningPopupShownAt", now);
    return type === "vip-downgrade-confirm" ? vip.set("downgradePopupShownAt", now) : vip;
  });
  on(tooltipHide, (vip, { type, now }) =>
    type === "VIP_DOWNGRADE_WARNING" ? vip.set("downgradeWarningTooltipShownAt", now) : vip,
  );
});
