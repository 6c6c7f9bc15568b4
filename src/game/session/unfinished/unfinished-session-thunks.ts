/** Game sessions that nobody has ended: the app was closed in mid-game, or the player has left a game in trouble. */
import { ApiClient } from "#core/api/api-client.ts";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectGameIdByLegacyHighrollerGameId } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { selectGameListEntryById } from "#lobby/state/game-state.ts";
import { GamePlayActions } from "../game-play-actions.ts";
import { hasOpenSession, selectOpenGameSessionId, selectSessionTurn } from "../game-play-state.ts";
import { GameSessionStore } from "../game-session-store.ts";

/** Answers may come late: by then the player may have played on and ended the very session that they tell of. */
function watchSessions(getState: () => RootState) {
  const turn = selectSessionTurn(getState());
  return { areUnchanged: () => selectSessionTurn(getState()) === turn };
}

const closeOpenGameSession = (gameId: number, shouldDisplayInformationPopup = false) =>
  GamePlayActions.openGameSessionClose({ gameId, shouldDisplayInformationPopup });

/** Without an answer, what was known stays. */
export const fetchOpenGameSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const sessions = watchSessions(getState);
  try {
    const { activeGameSession } = await ApiClient.fetchActiveGameSession();
    if (!sessions.areUnchanged()) return;
    const knownGameId = selectOpenGameSessionId(getState());
    if (activeGameSession) {
      dispatch(GamePlayActions.openGameSessionReceive(activeGameSession));
    } else if (knownGameId !== undefined) {
      dispatch(closeOpenGameSession(knownGameId));
    }
  } catch {}
};

/** Lets the player go on where the game was left. */
const showOpenGameSession =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sessions = watchSessions(getState);
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    if (sessions.areUnchanged() && GameSelectors.allGameIds(getState()).includes(gameId)) {
      dispatch(GamePlayActions.openGameSessionShow({ gameId }));
    }
  };

/** Settles with the game server's answer; the offer may come later. */
export const offerOpenGameSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(fetchOpenGameSession());
  const gameId = selectOpenGameSessionId(getState());
  if (gameId !== undefined) dispatch(showOpenGameSession(gameId));
};

/** The start of the app goes on meanwhile. Its end forgets the last game, so that one is read at once. */
export const handleOpenGameSessionOnAppStart = (): AppThunk => (dispatch, getState) => {
  const lastGameId = GameSessionStore.selectResumableLastEnteredGameId(getState());
  dispatch(offerGameOnAppStart(lastGameId));
};

const offerGameOnAppStart =
  (lastGameId: number | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sessions = watchSessions(getState);
    await dispatch(fetchOpenGameSession());
    const openGameId = selectGameIdOfOpenSession(getState());
    const gameId = openGameId ?? lastGameId;
    if (gameId === undefined || !sessions.areUnchanged()) return;
    if (selectGameListEntryById(gameId)(getState())) {
      await dispatch(showOpenGameSession(gameId));
    } else if (openGameId !== undefined) {
      dispatch(closeOpenGameSession(gameId));
    }
  };

/** Games for high rollers have become levels of the usual ones. */
const selectGameIdOfOpenSession = (state: RootState) => {
  const gameId = selectOpenGameSessionId(state);
  if (gameId === undefined || !isHighrollerLevelsFeatureEnabled(state)) return gameId;
  return selectGameIdByLegacyHighrollerGameId(gameId)(state) ?? gameId;
};

/** The player doesn't want to go on. Only the game server knows whether it has finished the game and paid its wins. */
export const closeResumeableGameSession = (gameId: number): AppThunk<Promise<void>> =>
  asOneWish(`give up game ${gameId}`, async (dispatch, getState) => {
    const hasCredits = hasOpenSession(getState()) && GameWrapper.hasUncollectedCredits();
    GameWrapper.doStop();
    dispatch(closeOpenGameSession(gameId));
    const sessions = watchSessions(getState);
    const answer = await ApiClient.fetchActiveGameSession().catch(() => undefined);
    const isFinished = answer && !answer.activeGameSession;
    if (hasCredits && isFinished && sessions.areUnchanged()) dispatch(closeOpenGameSession(gameId, true));
  });
