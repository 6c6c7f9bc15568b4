import { createSelector } from "@reduxjs/toolkit";
import { selectHighrollerBundles, selectUserHighrollerBundles } from "./highroller-bundles-state.ts";

/** The games whose higher bets the player may have, with the bundle that holds them. */
export const highrollerBundleIdByGameId = createSelector(
  [selectHighrollerBundles, selectUserHighrollerBundles],
  (bundles, userBundles) =>
    new Map(
      [...userBundles.values()].flatMap(({ highrollerBundleId: id }) =>
        (bundles.get(id)?.gameIds ?? []).map((gameId) => [gameId, id]),
      ),
    ),
);
