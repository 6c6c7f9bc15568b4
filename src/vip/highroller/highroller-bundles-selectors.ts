import { createSelector } from "@reduxjs/toolkit";
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectHighrollerWelcomeBundleIds } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectIsAppContextActive } from "./app-context-state.ts";
import { HighrollerBundleRules } from "./highroller-bundle-records.ts";
import {
  selectHighrollerBundleById,
  selectHighrollerBundles,
  selectUserHighrollerBundleById,
  selectUserHighrollerBundles,
} from "./highroller-bundles-state.ts";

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

/** What the player has of the bundle that holds the game. */
export function selectUserBundleOfGame(state: RootState, gameId: number) {
  const bundleId = highrollerBundleIdByGameId(state).get(gameId);
  return bundleId === undefined ? undefined : selectUserHighrollerBundleById(bundleId)(state);
}

/** Among all that are offered. */
export const findBundleOfGame = (state: RootState, gameId: number) =>
  [...selectHighrollerBundles(state).values()].find(({ gameIds }) => gameIds.includes(gameId));

/** The bundles that stand among all games, whether the player owns them or not. */
export const bundlesForAllFilterInLobby = createSelector(
  [
    isHighrollerBundlesFeatureEnabled,
    selectIsAppContextActive,
    selectHighrollerBundles,
    selectHighrollerWelcomeBundleIds,
  ],
  (hasBundles, isOffered, bundles, welcomeBundleIds = []) =>
    hasBundles && isOffered ? [...bundles.values()].filter(({ id }) => welcomeBundleIds.includes(id)) : [],
);

/** How far the player has come in a bundle, and what the next level costs. Nothing for a bundle that isn't offered. */
export const selectHighrollerBundleDetails = createSelector(
  [
    (state: RootState, bundleId: number) => selectHighrollerBundleById(bundleId)(state),
    (state: RootState, bundleId: number) => selectUserHighrollerBundleById(bundleId)(state)?.highrollerLevel,
  ],
  (bundle, highrollerLevel = 0) => {
    if (!bundle) return;
    const nextHighrollerLevel = highrollerLevel < MAX_HIGHROLLER_LEVEL ? highrollerLevel + 1 : undefined;
    return {
      highrollerLevel,
      nextHighrollerLevel,
      nextLevelTicketsPrice: nextHighrollerLevel
        ? HighrollerBundleRules.getUnlockingCost(bundle, nextHighrollerLevel)
        : 0,
      gameIds: bundle.gameIds,
    };
  },
);
