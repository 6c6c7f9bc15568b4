import { path, sendRequest } from "#core/api/request.ts";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";

export const vipApi = {
  fetchVipLevels: () => sendRequest<{ levels: VipLevelRecord[] }>("GET", path`v2/vip/levels`),
  fetchVipStatus: () => sendRequest<{ status: VipStatusRecord }>("GET", path`v2/vip/status`),
};
