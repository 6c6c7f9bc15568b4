import { path, sendRequest } from "#core/api/request.ts";
import type { UserBalances } from "#core/data/player-records.ts";
import type { HighrollerBundleRecord, UserHighrollerBundleRecord } from "./highroller-bundle-records.ts";

export const highrollerApi = {
  /** All that are offered to the player, and how far the player has come in them. */
  fetchHighrollerBundles: () =>
    sendRequest<{
      highrollerBundles: HighrollerBundleRecord[];
      userHighrollerBundles: UserHighrollerBundleRecord[];
    }>("GET", path`v2/highroller_bundles`),

  /** Asking for a level that the player has costs nothing. */
  unlockHighrollerBundle: (highrollerBundleId: number, highrollerLevel: number) =>
    sendRequest<{ userHighrollerBundle: UserHighrollerBundleRecord; user: UserBalances }>(
      "POST",
      path`v2/highroller_bundles/${highrollerBundleId}/unlock`,
      { highrollerLevel },
    ),
};
