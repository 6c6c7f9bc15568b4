/** The game server's part in a game: it grants a session, or says why not. */

import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { selectArcadeRoomById } from "#competitions/arcade-room/arcade-room-state.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { SlotBattleThunks } from "#competitions/slot-battle/slot-battle-thunks.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { SpinOffThunks } from "#competitions/spin-off/spin-off-thunks.ts";
import { isApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import { type GameVersionRecord, mapApiUserGame } from "#core/data/game-records.ts";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { LocalGameFiles } from "#device/local-games/local-game-files.ts";
import { selectLocalGame } from "#device/local-games/local-game-state.ts";
import { chooseAdapter } from "#game/bridge/choose-adapter.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { GameFeatureSelectors } from "#lobby/state/game-features-selectors.ts";
import { GameFeatureThunks } from "#lobby/state/game-features-thunks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UserGamesSlice } from "#lobby/state/user-games-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BetThunks, selectBetStepsForCurrentGame } from "./bet-thunks.ts";
import { buildEmbedUrl } from "./embed-urls.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import { selectGameSessionData, selectOpenGameSessionId } from "./game-play-state.ts";
import type {
  GameMode,
  GameSessionData,
  GameSessionResponse,
  TourGoalOfSession,
} from "./game-session-records.ts";
import { buildGameSessionRequest } from "./game-session-request.ts";
import { leave } from "./leave-game-thunks.ts";
import { selectPreference } from "./preferences-state.ts";
import { fetchOpenGameSession } from "./unfinished-session-thunks.ts";

interface SessionWish {
  gameId: number;
  gameMode: GameMode;
  gameVersion: GameVersionRecord;
  /** A total bet. */
  desiredBet: number;
  highrollerLevel: number;
}

/** Settles once the game's frame knows what to load, or the player knows why there is nothing. */
export const openGameSession =
  ({ gameId, gameMode, gameVersion, desiredBet, highrollerLevel }: SessionWish): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const gameFeature = GameFeatureSelectors.perGameId(state).get(gameId);
    const goal = SlotTourSelectors.goalsPerGameId(state).get(gameId);
    const tourData = goal && { goalNumber: goal.number, tourId: goal.tourId };
    const { openGameSessionPromise, gameSessionData } = buildGameSessionRequest({
      state,
      gameId,
      gameMode,
      desiredBet,
      highrollerLevel,
      gameFeature,
      tourData,
      gameVersionId: gameVersion.id,
    });
    dispatch(GamePlayActions.gameSessionOpened({ gameId, gameSessionData }));

    const entry = { gameId, gameSessionData };
    try {
      const response = await openGameSessionPromise;
      const gameSessionParameters = gameSessionData.gameMode === "slot-tour" ? tourData : undefined;
      dispatch(receiveGameSessionParameters({ ...entry, response, gameSessionParameters, gameVersion }));
      dispatch(receiveHighrollerUserGame({ response, gameId, highrollerLevel }));
    } catch (error) {
      await dispatch(handleGameSessionError({ ...entry, error, gameFeature }));
    }
  };

interface Entry {
  gameId: number;
  gameSessionData: GameSessionData;
}

/** The player may have left meanwhile, or entered another game, or this one anew: each entry has data of its own. */
const isStillInPlay = (state: RootState, { gameSessionData }: Entry) =>
  selectGameSessionData(state) === gameSessionData;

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
    if (!isStillInPlay(state, session)) return;

    const { supplier, uiType } = gameVersion;
    const gameDirectoryName = selectLocalGame(state).get("versions").get(gameId)?.folderName ?? "";
    const baseDir = `${LocalGameFiles.getUrl({ gameDirectoryName, gameVersion })}/`;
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
    dispatch(
      GamePlayActions.sessionParameterReceive({
        embedUrl,
        biggestWin,
        gameSessionParameters,
        gameExternalId,
      }),
    );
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
    const hasLevels =
      isHighrollerLevelsFeatureEnabled(state) && selectGameById(gameId)(state)?.hasHighrollerLevels;
    if (!hasLevels || highrollerLevel >= MAX_HIGHROLLER_LEVEL) return;
    dispatch(UserGamesSlice.actions.resultReceive({ userGame: mapApiUserGame(response.userGame) }));
  };

interface RefusedSession extends Entry {
  error: unknown;
  gameFeature?: { id: number };
}

const handleGameSessionError =
  (refusal: RefusedSession): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { error, gameId, gameSessionData, gameFeature } = refusal;
    if (!isApiError(error)) throw error;
    const { gameMode } = gameSessionData;
    const { type } = error.serverInfo;
    if (gameMode === "feature" && gameFeature && error.status === 404) {
      dispatch(GameFeatureThunks.disableGameFeature(gameFeature.id));
    }
    if (gameMode === "mystery" && error.status === 404) dispatch(MysteryThunks.refreshMysteryOf(gameId));
    if (gameMode === "arcade-room" && error.status === 404) {
      await dispatch(ArcadeRoomThunks.refreshArcadeRooms());
    }
    if (gameMode === "slot-battle" && error.status === 404) dispatch(SlotBattleThunks.refreshSlotBattle());
    if (type) dispatch(refreshWhatIsStale(type, gameId));
    if (!isStillInPlay(getState(), refusal)) return;

    if (type === "game_session_already_exists") {
      await dispatch(offerSessionOfOtherDevice(refusal));
    } else if (type === "goal_completed" || (gameMode === "slot-tour" && error.status === 404)) {
      await dispatch(leadToSlotTours(gameId, type === "goal_completed"));
    } else if (hasArcadeRoomClosed(getState(), gameSessionData)) {
      await dispatch(leadToArcadeRoom(gameSessionData));
    } else if (type === "webgl_required") {
      dispatch(UiActions.showPopup("game-not-supported", { gameId }));
    } else {
      dispatch(GamePlayActions.enterError({ error }));
    }
  };

/** The refusal tells that the app has offered what isn't there any more. */
const refreshWhatIsStale =
  (type: ServerErrorType, gameId: number): AppThunk =>
  (dispatch) => {
    switch (type) {
      case "no_game_version":
      case "spin_off_game_inactive":
        return void dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
      case "spin_off_game_id_mismatch":
      case "spin_off_not_started":
      case "unknown_spin_off":
        return void dispatch(SpinOffThunks.refreshSpinOff());
      case "no_game":
        return void dispatch(GameListThunks.fetchLaunchedGameList());
    }
  };

/** The player can go on with it here. It need not be the game that was just entered. */
const offerSessionOfOtherDevice =
  (entry: Entry): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(fetchOpenGameSession());
    const gameId = selectOpenGameSessionId(getState()) ?? entry.gameId;
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    if (!isStillInPlay(getState(), entry)) return;
    dispatch(UiActions.showPopup("error-game-session-already-exists", { gameId }));
  };

/** The goal is reached, or the whole tour is over: then its bonus says so, or the choice of the next one. */
const leadToSlotTours =
  (gameId: number, isGoalReached: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const opening = dispatch(SlotTourUiThunks.openSlotToursOverlay());
    const leaving = dispatch(leave({ suppressGameOutroBox: true }));
    if (!isGoalReached) await opening;
    const state = getState();
    const isTourOver =
      SlotTourSelectors.hasBonus(state) || !SlotTourSelectors.goalsPerGameId(state).has(gameId);
    if (isGoalReached || !isTourOver) {
      const gameTitle = selectGameById(gameId)(state)?.title ?? "";
      dispatch(UiActions.showPopup("tour-goal-already-completed", { gameTitle }));
    }
    await leaving;
  };

const hasArcadeRoomClosed = (state: RootState, { arcadeRoomId }: GameSessionData) => {
  const phase = selectArcadeRoomById(arcadeRoomId)(state)?.state;
  return phase === "PROCESSING" || phase === "FINALISED";
};

/** The player came for its points. It says itself that it has just closed. */
const leadToArcadeRoom =
  ({ arcadeRoomId = 0 }: GameSessionData): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId }));
    await dispatch(leave({ suppressGameOutroBox: true }));
  };
