/** The way into a game and out of it. */
import { GAME_OUTRO_MISC_DELAY, GAME_OUTRO_PROMOTION_DELAY } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { uiHideAll } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { enter } from "./enter-game-thunks.ts";
import { gameOutroHide, gameOutroShow } from "./game-outro-actions.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import { selectGamePlayGameId } from "./game-play-state.ts";
import type { GameStart } from "./game-session-records.ts";

/** Installs the game first if need be; it then starts by itself. */
const kickstart =
  (start: GameStart): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const isInstalled = LocalGameSelectors.status(getState())[start.gameId] === "AVAILABLE";
    return dispatch(isInstalled ? enter(start) : LocalGameInstaller.installGame(start));
  };

interface LeaveOptions {
  /** The player has had trouble enough: no offer on the way out. */
  suppressGameOutroBox?: boolean;
}

type Leave = (options?: LeaveOptions) => AppThunk<Promise<void>>;

const stopGame = () =>
  new Promise<void>((resolve) => {
    GameWrapper.once("GAME_CLOSE", resolve);
    GameWrapper.doStop();
  });

/** The outro lies over the game until it has closed. */
const leave: Leave = () => async (dispatch, getState) => {
  const gameId = selectGamePlayGameId(getState());
  const { gameOutroMiscDelay, gameOutroPromotionDelay } = selectSettings(getState()).application;
  dispatch(
    gameOutroShow({
      gameId,
      gameOutroMiscDelay: gameOutroMiscDelay || GAME_OUTRO_MISC_DELAY,
      gameOutroPromotionDelay: gameOutroPromotionDelay || GAME_OUTRO_PROMOTION_DELAY,
    }),
  );
  dispatch(GamePlayActions.leaveStart({ gameId }));
  await stopGame();
  dispatch(GamePlayActions.leaveSuccess({ gameId }));
  dispatch(gameOutroHide({ gameId }));
};

/** A session that can't go on is offered anew from the lobby. */
const leaveAndOfferAgain = (): AppThunk => (dispatch, getState) => {
  const gameId = selectGamePlayGameId(getState());
  dispatch(uiHideAll({ closeGamePopups: true }));
  dispatch(UiActions.showPopup("resume-game-session", { gameId }));
  dispatch(GamePlayActions.leaveStart({ gameId }));
  dispatch(GamePlayActions.leaveSuccess({ gameId }));
};

export const GameSessionThunks = {
  kickstart,
  enter,
  leave,
  leaveAndFetchOpenSession: leave,
  leaveAndOfferAgain,
};
