import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { findBundleOfGame, selectUserBundleOfGame } from "#vip/highroller/highroller-bundles-selectors.ts";
import { selectShouldPlayHighestLevel } from "#vip/highroller/highroller-bundles-state.ts";

/** The high-roller level in which a game starts, 0 for usual play. Nothing when the player has to choose it. */
export function resolveHighrollerLevel(state: RootState, gameId: number, chosenLevel?: number) {
  const reachedLevel = selectReachedLevel(state, gameId);
  if (reachedLevel !== undefined) return reachedLevel;
  if (!isHighrollerBundlesFeatureEnabled(state)) return 0;

  const highestLevel = selectUserBundleOfGame(state, gameId)?.highrollerLevel ?? 0;
  if (chosenLevel !== undefined && chosenLevel <= highestLevel) return chosenLevel;
  // As long as all levels are locked, the game is open for usual play. But a favourite may be another account's, who
  // has come further: the player has to unlock the level first.
  if (!highestLevel) return chosenLevel && findBundleOfGame(state, gameId) ? undefined : 0;
  const wantsHighest = selectShouldPlayHighestLevel(state) && overlay(state)?.type === "highroller-bundle";
  return wantsHighest ? highestLevel : undefined;
}

/** In the lobby of the high rollers each game is played in the level that the player has reached in it. */
export function selectReachedLevel(state: RootState, gameId: number) {
  const userGame = selectUserGameById(gameId)(state);
  if (!userGame || !LobbySelectors.isLobbyModeHighroller(state)) return undefined;
  // The games of a bundle have the levels of the bundle, unless there is something to reach in them as well.
  const hasLevelsOfBundle =
    selectUserBundleOfGame(state, gameId) && !selectGameById(gameId)(state)?.hasHighrollerLevels;
  return hasLevelsOfBundle ? undefined : (userGame.highrollerLevel ?? 0);
}
