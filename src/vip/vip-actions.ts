import { createAction } from "@reduxjs/toolkit";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";

export const vipLevelsReceive = createAction<{ levels: VipLevelRecord[] }>("VIP_LEVELS_RECEIVE");
export const vipStatusReceive = createAction<{ status: VipStatusRecord }>("VIP_STATUS_RECEIVE");
