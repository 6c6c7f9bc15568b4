/** What the player can do with an offer on the way out of a game. */
import { getTeamJoinErrorText } from "#core/i18n/text-builders.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { NotificationPermissionThunks } from "#device/notifications/notification-permission-thunks.ts";
import { VideoAdService } from "#device/video-ads/video-ads-thunks.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { doOverlaysContainGameOutro } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { showMessageDialog } from "#ui-kit/dialogs/dialogs.ts";
import {
  gameOutroNotificationTutorialSubscribeComplete,
  gameOutroNotificationTutorialSubscribeStart,
} from "./game-outro-actions.ts";
import { selectGameOutro } from "./game-outro-state.ts";
import { GameOutroThunks } from "./game-outro-thunks.ts";
import { RateMeReminderSlice } from "./rate-me-reminder-state.ts";
import { RateMeThunks } from "./rate-me-thunks.ts";

const rate =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(RateMeThunks.rate("GAME_OUTRO"));
    dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  };

/** The player isn't asked again so soon. */
const skip =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(RateMeReminderSlice.actions.rateMeSkipped({ skippedDate: Date.now() }));
    dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  };

/** The player wants to get on. */
const close =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    const isAskedToRate = selectGameOutro(getState()).get("boxType") === "RATE_ME_REMINDER";
    dispatch(isAskedToRate ? skip(gameId) : GameOutroThunks.hide(gameId));
  };

/** So long the film needs at least to cover the screen. */
const FILM_START_MS = 5000;

/** After the film, the player finds its reward in the bonus. */
const showVideoAd =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(VideoAdService.playVideoAd("timed_bonus"));
    await wait(FILM_START_MS);
    // Whoever has left the outro meanwhile may be in the next game.
    if (!doOverlaysContainGameOutro(getState())) return;
    dispatch(GameOutroThunks.hide(gameId));
    dispatch(UiActions.showOverlay("timed-bonus"));
  };

const subscribeAllNotificationsTutorial = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(gameOutroNotificationTutorialSubscribeStart());
  try {
    await dispatch(NotificationPermissionThunks.subscribeAllNotifications());
  } finally {
    dispatch(gameOutroNotificationTutorialSubscribeComplete());
  }
};

/** From one game to the next. */
const enterGame =
  (outroGameId: number, gameId: number): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const gameMode = GameSelectors.gameModePerGame(getState())[gameId] ?? "default";
    dispatch(GameOutroThunks.hide(outroGameId));
    return dispatch(GameSessionThunks.enter({ gameId, gameStartOrigin: "gameOutro", gameMode }));
  };

/** Gives whether the player is in. Whoever isn't has read why by then. */
const joinTeamFromGameOutro =
  (teamId: number, gameId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const hasJoined = await dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId }));
    if (hasJoined) dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
    else await tellWhyTeamRefuses(getState());
    return hasJoined;
  };

/** The team's own screen would say it. Some reasons have a popup. */
async function tellWhyTeamRefuses(state: RootState) {
  const { type = "", secondsRemaining } = state.get("uiTeams").get("teamJoinError") ?? {};
  const hasPopup =
    state.get("uiTeams").get("teamJoinOrSwitchStatus") !== "ERROR" || type === "profile_required";
  if (!hasPopup) await showMessageDialog("", getTeamJoinErrorText(type, secondsRemaining));
}

const openArcadeRoom =
  (arcadeRoomId: number, gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId }));
    dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  };

export const GameOutroBoxActions = {
  rate,
  skip,
  close,
  showVideoAd,
  subscribeAllNotificationsTutorial,
  enterGame,
  joinTeamFromGameOutro,
  openArcadeRoom,
};
