/** What happens around the running game: touches, news, celebrations, and the ways out. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { hasNoCredits, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { isInGame, shouldFocusSlot, shouldShowBigWin } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectTeamMissionById } from "#teams/missions/team-mission-state.ts";
import { TeamMissionOperations } from "#teams/missions/team-mission-thunks.ts";
import { CurrentGameSelectors } from "../current-game-selectors.ts";
import { GameSessionThunks } from "../game-session-thunks.ts";
import {
  bigWinShow,
  gameTouch,
  inGameNotificationsAdd,
  inGameNotificationsShift,
  waitingForServerShowBackButton,
} from "./in-game-actions.ts";
import type { IngameNotification } from "./in-game-records.ts";

/** The celebration grows in five steps. */
const HIGHEST_BIG_WIN_STEP = 5;

/** By then it shows what a touch was for, also when it holds the spin button. */
const TOUCH_MS = 600;
let touchTimer: ReturnType<typeof setTimeout> | undefined;

/** What has waited doesn't come under a finger that is about to spin. Without credits it must come before a deal does. */
const noticeTouch = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (!shouldFocusSlot(state) || hasNoCredits(state)) return;
  clearTimeout(touchTimer);
  touchTimer = setTimeout(() => dispatch(gameTouch({ isTouched: false })), TOUCH_MS);
  dispatch(gameTouch({ isTouched: true }));
};

/** A goal is told together with its mission, so that has to be known first. */
const addIngameNotification =
  (ingameNotification: IngameNotification): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (ingameNotification.type === "TEAM_MISSION_GOAL_REACHED") {
      const { missionId } = ingameNotification.data;
      const isKnown = selectTeamMissionById(missionId)(getState());
      if (!isKnown) await dispatch(TeamMissionOperations.fetchTeamMission(missionId));
    }
    dispatch(inGameNotificationsAdd({ ingameNotification }));
  };

const showBigWin =
  (bet: number, win: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!shouldShowBigWin(state)) return;
    const { bigWinMultipliers } = selectSettings(state).application;
    dispatch(bigWinShow({ step: determineBigWinStep(bigWinMultipliers, bet, win), win }));
  };

/** One step for each multiple of the bet that the win has reached. */
const determineBigWinStep = (multipliers: readonly number[], bet: number, win: number) =>
  Math.min(HIGHEST_BIG_WIN_STEP, multipliers.filter((multiplier) => win >= multiplier * bet).length);

/** The game has lost its server, and the player wants to go on. */
const reconnect = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(UiActions.hidePopup("error-game-connection"));
  if (await dispatch(GameSessionThunks.fetchCurrentGameSessionResumable())) GameWrapper.reconnect();
};

/** Free games that have begun would end without the player, who is asked first. */
const leaveGame = (): AppThunk => (dispatch, getState) => {
  const { isInBonusGame, freeGamesState } = selectGameWrapper(getState());
  if (isInBonusGame && freeGamesState === "start") {
    const gameTitle = CurrentGameSelectors.currentlyPlaying(getState())?.title ?? "";
    dispatch(UiActions.showPopup("game-leave-confirmation", { gameTitle }));
  } else {
    dispatch(GameSessionThunks.leave());
  }
};

/** A game that is ready can do without its intro; one that isn't ends with it. */
const closeIntro =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    const { isGameInitialized } = selectGameWrapper(getState());
    dispatch(isGameInitialized ? UiActions.hideOverlay("game-intro", { gameId }) : leaveGame());
  };

const showOverlayIfCurrentlyPlayingGame =
  (...overlay: Parameters<typeof UiActions.showOverlay>): AppThunk =>
  (dispatch, getState) => {
    if (isInGame(getState())) dispatch(UiActions.showOverlay(...overlay));
  };

export const InGameThunks = {
  noticeTouch,
  addIngameNotification,
  /** The screen has taken so many of the oldest ones. */
  shiftIngameNotifications: (shiftAmount: number) => inGameNotificationsShift({ shiftAmount }),
  showBigWin,
  reconnect,
  leaveGame,
  closeIntro,
  showOverlayIfCurrentlyPlayingGame,
  showWaitingForServerBackButton: waitingForServerShowBackButton,
};
