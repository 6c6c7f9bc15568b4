import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { HighrollerBundleRecord, UserHighrollerBundleRecord } from "./highroller-bundle-records.ts";

export const highrollerApi = {
  /** All that are offered to the player, and how far the player has come in them. */
  fetchHighrollerBundles: () =>
    sendRequest(
      "GET",
      path`v2/highroller_bundles`,
      {},
      {
        highrollerBundles: isList<HighrollerBundleRecord>,
        userHighrollerBundles: isList<UserHighrollerBundleRecord>,
      },
    ),

  /** Asking for a level that the player has costs nothing. */
  unlockHighrollerBundle: (highrollerBundleId: number, highrollerLevel: number) =>
    sendUntilHeard(
      "POST",
      path`v2/highroller_bundles/${highrollerBundleId}/unlock`,
      { highrollerLevel },
      { userHighrollerBundle: isRecordOf<UserHighrollerBundleRecord>, user: isRecordOf<UserBalances> },
    ),
};
