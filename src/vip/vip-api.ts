/*
 * Two GET requests for VIP data, each with a shape check for the one field it expects: a list of
 * levels, or a single status record.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";

export const vipApi = {
  fetchVipLevels: () => sendRequest("GET", path`v2/vip/levels`, {}, { levels: isList<VipLevelRecord> }),
  fetchVipStatus: () => sendRequest("GET", path`v2/vip/status`, {}, { status: isRecordOf<VipStatusRecord> }),
};
