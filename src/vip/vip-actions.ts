import { createAction } from "@reduxjs/toolkit";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";

export const vipLevelsReceive = createAction<{ levels: VipLevelRecord[] }>("VIP_LEVELS_RECEIVE");
export const vipStatusReceive = createAction<{ status: VipStatusRecord }>("VIP_STATUS_RECEIVE");
/** The time has come to warn of the end of the status. */
export const vipIsAboutToExpire = createAction("VIP_IS_ABOUT_TO_EXPIRE");

/** When the player last closed each reminder, in milliseconds. */
export interface DowngradeReminders {
  downgradeWarningPopupShownAt?: number;
  downgradeWarningTooltipShownAt?: number;
  downgradePopupShownAt?: number;
}
export const vipDataRestore = createAction<DowngradeReminders>("VIP_DATA_RESTORE");
