/*
 * Works down a chain of cases in which the first that fits decides: the high-roller lobby, the
 * switched-off feature, a level already chosen, and last the user's bundle for the game. Callers
 * must keep undefined apart from 0, since undefined means that the choice is still open.
 */
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { highrollerBundleIdByGameId } from "#vip/highroller/highroller-bundles-selectors.ts";
import {
  selectShouldPlayHighestLevel,
  selectUserHighrollerBundles,
} from "#vip/highroller/highroller-bundles-state.ts";

/** The high-roller level in which a game starts, 0 for usual play. Nothing when the player has to choose it. */
export function resolveHighrollerLevel(state: RootState, gameId: number, chosenLevel?: number) {
  const userGame = selectUserGameById(gameId)(state);
  if (userGame && LobbySelectors.isLobbyModeHighroller(state)) return userGame.highrollerLevel ?? 0;
  if (!isHighrollerBundlesFeatureEnabled(state)) return 0;
  // Compared with undefined, so a chosen level of 0 counts as a choice too.
  if (chosenLevel !== undefined) return chosenLevel;

  const bundleId = highrollerBundleIdByGameId(state).get(gameId);
  const bundle = bundleId === undefined ? undefined : selectUserHighrollerBundles(state).get(bundleId);
  if (!bundle) return 0;
  // The wish for the highest level counts just while the bundle's overlay is the current one;
  // otherwise the player is asked.
  const wantsHighest = selectShouldPlayHighestLevel(state) && overlay(state)?.type === "highroller-bundle";
  return wantsHighest ? (bundle.highrollerLevel ?? 0) : undefined;
}
