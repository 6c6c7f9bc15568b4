import { path, sendRequest } from "#core/api/request.ts";
import type { UserMysteryRecord } from "./mysteries-state.ts";

export const mysteriesApi = {
  /** Spends the voucher that holds the mystery. */
  startMystery: (mysteryId: number, userVoucherId: number) =>
    sendRequest<{ userMystery: UserMysteryRecord }>("POST", path`v2/mysteries/${mysteryId}/user_mysteries`, {
      userVoucherId,
    }),
};
