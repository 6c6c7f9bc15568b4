import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { MysteryRecord, UserMysteryRecord } from "./mysteries-records.ts";

export const mysteriesApi = {
  /** With the player's part in it, once there is one. */
  fetchMystery: (mysteryId: number) =>
    sendRequest<{ mystery: MysteryRecord; userMystery?: UserMysteryRecord | null }>(
      "GET",
      path`v2/mysteries/${mysteryId}`,
      {},
      { mystery: isRecordOf },
    ),

  /** Takes the voucher that holds the mystery. */
  startMystery: (mysteryId: number, userVoucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/mysteries/${mysteryId}/user_mysteries`,
      {
        userVoucherId,
      },
      { userMystery: isRecordOf<UserMysteryRecord> },
    ),
};
