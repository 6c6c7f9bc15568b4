/** The way into a game, what becomes of its session, and the ways out. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { ImagePreloader } from "#device/images/image-cache.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectSpecialModesPerGameId } from "#lobby/state/special-games-selectors.ts";
import { HighrollerBundlesSlice } from "#vip/highroller/highroller-bundles-state.ts";
import { enter } from "./enter-game-thunks.ts";
import { isGameEmbedded } from "./game-play-state.ts";
import type { GameMode, GameStart } from "./game-session-records.ts";
import { selectLastPlayedGames } from "./game-statistics-state.ts";
import { fetchCurrentGameSessionResumable, leave, leaveAndFetchOpenSession } from "./leave-game-thunks.ts";
import { closeResumeableGameSession, fetchOpenGameSession } from "./unfinished/unfinished-session-thunks.ts";

/** Installs the game first if need be; it then starts by itself. */
const kickstart =
  (start: GameStart): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    preloadIntro(selectGameById(start.gameId)(getState()));
    const isInstalled = LocalGameSelectors.status(getState())[start.gameId] === "AVAILABLE";
    return dispatch(isInstalled ? enter(start) : LocalGameInstaller.installGame(start));
  };

/** The picture comes while the game is installed. */
function preloadIntro(game?: GameRecord) {
  if (!game?.loadingImageUrl) return;
  const cachePath = replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", game.id);
  ImagePreloader.preload(game.loadingImageUrl, cachePath);
}

/** Goes on with a session that was left open, here or on another device. */
const resumeOpenGame = (gameId: number): AppThunk<Promise<void>> =>
  asOneWish(`resume game ${gameId}`, async (dispatch, getState) => {
    // A game that was refused a session on its account gives way. It may be the same one.
    if (isGameEmbedded(getState())) await dispatch(leave({ skipGameOutro: true }));
    const { gameMode, highrollerLevel } = selectHowToResume(getState(), gameId);
    dispatch(HighrollerBundlesSlice.actions.setHighrollerLevelToStartGame({ highrollerLevel }));
    await dispatch(kickstart({ gameId, gameStartOrigin: "lobby", gameMode }));
  });

/**
 * For what it was played here, or as usual when that is over. What it was played for on another device is most likely what
 * the lobby offers it for first.
 */
function selectHowToResume(state: RootState, gameId: number) {
  const last = selectLastPlayedGames(state).last();
  const played = last?.gameId === gameId ? last : undefined;
  const modes = selectSpecialModesPerGameId(state).get(gameId) ?? [];
  const gameMode: GameMode = modes.find((mode) => !played || mode === played.gameMode) ?? "default";
  return { gameMode, highrollerLevel: played?.highrollerLevel };
}

export const GameSessionThunks = {
  kickstart,
  enter,
  leave,
  leaveAndFetchOpenSession,
  resumeOpenGame,
  closeResumeableGameSession,
  fetchOpenGameSession,
  fetchCurrentGameSessionResumable,
};
