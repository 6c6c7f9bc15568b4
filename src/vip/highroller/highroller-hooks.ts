/** What the cards and screens of the high-roller games ask for. */
import { useMemo } from "react";
import { shallowEqual } from "react-redux";
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import { HIGHROLLER_LEVELS, MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import { selectHighrollerSpinLimits } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { BetLimits } from "#game/session/bets/bet-limits.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { useSelectIsPlayingInGameMode } from "#game/session/use-select-is-playing-in-game-mode.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import type { LobbyGame } from "#lobby/state/lobby-records.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { selectHighrollerBundleDetails } from "./highroller-bundles-selectors.ts";
import { getMaxBetForGame } from "./max-bet.ts";

export const useGetUserHighrollerBundleDetails = (bundleId?: number) =>
  useAppSelector((state) =>
    bundleId === undefined ? undefined : selectHighrollerBundleDetails(state, bundleId),
  );

/** By level. */
export const useGetMaxbetsForGamePerHighrollerLevel = (gameId: number) =>
  useAppSelector((state) => selectMaxBets(state, gameId), shallowEqual);

const selectMaxBets = (state: RootState, gameId: number): Record<number, number> => {
  const limits = BetLimits.selectBetLimitsPerHighrollerLevel(state);
  const features = GameFeatureSelectors.perGameId(state);
  const spinOff = SpinOffSelectors.currentActive(state);
  return Object.fromEntries(
    HIGHROLLER_LEVELS.map((level) => [
      level,
      getMaxBetForGame(gameId, limits[level]?.maxBet ?? 0, features, spinOff),
    ]),
  );
};

/** The game's card for one of its levels. */
export const useInjectHighrollerLevelIntoLobbyGame = (game: LobbyGame, highrollerLevel: number): LobbyGame =>
  useMemo(() => ({ ...game, highrollerLevel }), [game, highrollerLevel]);

type LevelSource = "gameSession" | "userGame";

/** Where the level of a game's card comes from in the lobby of the high rollers. Elsewhere the card shows none. */
export function useSelectSourceForHighrollerLevel(
  gameId: number | undefined,
  gameMode: GameMode,
): LevelSource | undefined {
  const isLobbyModeHighroller = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  const isPlaying = useSelectIsPlayingInGameMode(gameId, gameMode);
  if (!isLobbyModeHighroller || gameId === undefined) return undefined;
  return isPlaying ? "gameSession" : "userGame";
}

export const useSelectHighrollerLevelBySource = (gameId: number, source?: LevelSource) =>
  useAppSelector((state) => {
    if (source === "gameSession") return selectGameSessionHighrollerLevel(state);
    return source ? (selectUserGameById(gameId)(state)?.highrollerLevel ?? 0) : 0;
  });

/** How far the player is from the next level of a game. Nothing at the highest, or when the progress isn't known. */
export const selectProgressToNextLevel = (state: RootState, gameId: number) => {
  const { highrollerLevel = 0, result } = selectUserGameById(gameId)(state) ?? {};
  if (highrollerLevel === MAX_HIGHROLLER_LEVEL || result === undefined) return {};
  const limits = selectHighrollerSpinLimits(state);
  const limit =
    highrollerLevel === 1
      ? limits.level2SpinLimit
      : highrollerLevel === 2
        ? limits.level3SpinLimit
        : limits.level1SpinLimit;
  return {
    nextHighrollerLevel: highrollerLevel + 1,
    remainingSpinsForNextLevel: limit - result,
    /** From -100 up to 0, as the bar that shows it is pushed out of its frame. */
    percentToNextLevel: (100 * result) / limit - 100,
  };
};

export const useSelectGameIdForHighrollerFinish = (gameId: number) =>
  useAppSelector((state) => selectProgressToNextLevel(state, gameId), shallowEqual);
