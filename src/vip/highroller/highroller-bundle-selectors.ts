/*
 * Picks the welcome bundles out of those offered, for the lobby's list of all games. Both the
 * feature flag and the active app context are required, otherwise the result is empty. The order
 * is that of the stored bundles, not of the welcome ids, and missing ids count as none.
 */
import { createSelector } from "@reduxjs/toolkit";
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectHighrollerWelcomeBundleIds } from "#core/settings/settings-state.ts";
import { selectIsAppContextActive } from "./app-context-state.ts";
import { selectHighrollerBundles } from "./highroller-bundles-state.ts";

/** The bundles that stand among all games, whether the player owns them or not. */
const bundlesForAllFilterInLobby = createSelector(
  [
    isHighrollerBundlesFeatureEnabled,
    selectIsAppContextActive,
    selectHighrollerBundles,
    selectHighrollerWelcomeBundleIds,
  ],
  (hasBundles, isOffered, bundles, welcomeBundleIds = []) =>
    hasBundles && isOffered ? [...bundles.values()].filter(({ id }) => welcomeBundleIds.includes(id)) : [],
);

export const HighrollerBundleSelectors = { bundlesForAllFilterInLobby };
