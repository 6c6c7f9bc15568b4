/** The game server's part in a game: it grants a session, or says why not. */
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameFiles } from "#device/local-games/local-game-files.ts";
import { selectLocalGame } from "#device/local-games/local-game-state.ts";
import { chooseAdapter } from "#game/bridge/choose-adapter.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { type GameVersionRecord, mapApiUserGame } from "#lobby/state/game-records.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UserGamesSlice } from "#lobby/state/user-games-state.ts";
import { BetThunks, selectBetStepsForCurrentGame } from "./bets/bet-thunks.ts";
import { buildEmbedUrl } from "./embed-urls.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import type { GameMode, GameSessionResponse, TourGoalOfSession } from "./game-session-records.ts";
import { buildGameSessionRequest } from "./game-session-request.ts";
import { selectPreference } from "./preferences-state.ts";
import { type Entry, handleGameSessionError, isStillInPlay } from "./refused-session-thunks.ts";
import { offeredGame } from "./session-purpose-selectors.ts";

/**
 * What the caller wants to play and how. The mode is passed on to the request, whose session data
 * then speaks for this entry.
 */
interface SessionWish {
  gameId: number;
  gameMode: GameMode;
  gameVersion: GameVersionRecord;
  /** A total bet. */
  desiredBet: number;
  /**
   * Sent with the request, and used again on the answer to decide whether the progress in levels
   * still matters.
   */
  highrollerLevel: number;
}

/**
 * Settles once the game's frame knows what to load, or the player knows why there is nothing. Gives whether the game
 * is still to be tried as usual: what it was to be played for has just ended.
 */
export const openGameSession =
  ({ gameId, gameMode, gameVersion, desiredBet, highrollerLevel }: SessionWish): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const game = offeredGame(getState(), gameId);
    // The offered game is spread first, so that the wishes listed after it win over fields of the
    // same name. The request is already under way when this returns, together with the data object
    // that marks the entry.
    const { openGameSessionPromise, gameSessionData } = buildGameSessionRequest({
      ...game,
      gameMode,
      desiredBet,
      highrollerLevel,
      gameVersionId: gameVersion.id,
    });
    // Dispatched before the answer is awaited, because `isStillInPlay` compares the session data
    // in the state with this very object.
    dispatch(GamePlayActions.gameSessionOpened({ gameId, gameSessionData }));

    const entry = { gameId, gameSessionData };
    try {
      const response = await openGameSessionPromise;
      // The offered game may carry tour data in other modes too; it counts just for a session that
      // is played for the tour.
      const gameSessionParameters = gameSessionData.gameMode === "slot-tour" ? game.tourData : undefined;
      // Stands inside the `try` like the request itself: an error thrown while the frame is set up
      // reaches the handler as well, which throws it again if it isn't the API's.
      dispatch(receiveGameSessionParameters({ ...entry, response, gameSessionParameters, gameVersion }));
      // Not tied to the entry being in play: the player's progress in the game is worth keeping
      // after leaving, too.
      dispatch(receiveHighrollerUserGame({ response, gameId, highrollerLevel }));
      return false;
    } catch (error) {
      // The handler's answer becomes this thunk's: true asks the caller to try the game as usual,
      // and a rejection passes through.
      return dispatch(handleGameSessionError({ ...entry, error, gameFeature: game.gameFeature }));
    }
  };

/**
 * An entry together with the server's answer, so that it can be checked against the state like a
 * refused one.
 */
interface GrantedSession extends Entry {
  response: GameSessionResponse;
  gameSessionParameters?: TourGoalOfSession;
  gameVersion: GameVersionRecord;
}

const receiveGameSessionParameters =
  (session: GrantedSession): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { response, gameId, gameSessionParameters, gameVersion } = session;
    // A late answer is dropped as a whole. `GameWrapper` is shared between games and would
    // otherwise be set up for one that the player has left.
    if (!isStillInPlay(state, session)) return;

    const { supplier, uiType } = gameVersion;
    const gameDirectoryName = selectLocalGame(state).get("versions").get(gameId)?.folderName ?? "";
    // The wrapper and the embed URL get the same directory, so both look for the game's files in
    // one place.
    const baseDir = `${LocalGameFiles.getUrl({ gameDirectoryName, gameVersion })}/`;
    // The adapter depends on both the interface type and the supplier, and is in place before the
    // embed URL reaches the state.
    GameWrapper.setImplementation(chooseAdapter(uiType, supplier));
    GameWrapper.setBaseDir(baseDir);
    if (supplier === "ostrevo") dispatch(BetThunks.applyBetStepsForCurrentGame());

    const { launchParameters, biggestWin, gameExternalId } = response.gameSession;
    const embedUrl = buildEmbedUrl({
      supplier,
      launchParameters,
      baseDir,
      isSoundEnabled: selectPreference("soundEffects")(state),
      useHtmlFromZip: selectSettings(state).application.useHtmlFromZip,
      betSteps: selectBetStepsForCurrentGame(supplier)(state),
    });
    // Goes out even without an embed URL, so the state has the biggest win and the external id
    // before the error below.
    dispatch(
      GamePlayActions.sessionParameterReceive({
        embedUrl,
        biggestWin,
        gameSessionParameters,
        gameExternalId,
      }),
    );
    // The session is granted, yet the frame has nothing to load. The error is dispatched instead
    // of thrown, so it doesn't pass through the handling of refusals, and `openGameSession` still
    // gives false.
    if (!embedUrl) {
      dispatch(GamePlayActions.enterError({ error: new Error(`No way into a game of ${supplier}`) }));
    }
  };

/** At the highest level there is nothing left to reach. */
const receiveHighrollerUserGame =
  ({
    response,
    gameId,
    highrollerLevel,
  }: Pick<GrantedSession, "response" | "gameId"> & { highrollerLevel: number }): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // Takes both the feature switch and the game's own mark; a game that the state doesn't know
    // counts as one without levels.
    const hasLevels =
      isHighrollerLevelsFeatureEnabled(state) && selectGameById(gameId)(state)?.hasHighrollerLevels;
    // The highest level itself is already excluded, while one below it still takes the result.
    if (!hasLevels || highrollerLevel >= MAX_HIGHROLLER_LEVEL) return;
    dispatch(UserGamesSlice.actions.resultReceive({ userGame: mapApiUserGame(response.userGame) }));
  };
