/** The ways out of a game. */
import { HighlightsSlice, selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { RESUMABLE_GAME_SESSION_DURATION } from "#core/constants.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameOutro } from "#game/outro/game-outro-state.ts";
import { GameOutroThunks } from "#game/outro/game-outro-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ProfileOnboarding } from "#profile/profile-onboarding.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import {
  isGameEmbedded,
  selectEmbedUrl,
  selectGamePlayGameId,
  selectGameSessionData,
  selectHasAvatarDrops,
  selectIsLeavingGame,
} from "./game-play-state.ts";
import { GameSessionStore } from "./game-session-store.ts";
import { offerOpenGameSession } from "./unfinished/unfinished-session-thunks.ts";

/** The way to the lobby isn't longer for a server that doesn't answer. */
const LONGEST_OPEN_SESSION_LOOK_UP_MS = 3000;

interface LeaveOptions {
  /** The player has had trouble enough for an offer on the way out. */
  suppressGameOutroBox?: boolean;
  /** Straight to the lobby. */
  skipGameOutro?: boolean;
}

/** Lets the game tell its server that it ends. */
export const stopGame = () =>
  new Promise<void>((resolve) => {
    GameWrapper.once("GAME_CLOSE", resolve);
    GameWrapper.doStop();
  });

/** The outro lies over the game until it has closed. A player who taps twice leaves once. */
export const leave =
  ({ skipGameOutro = false, suppressGameOutroBox = false }: LeaveOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (selectIsLeavingGame(state)) return;
    const gameId = selectGamePlayGameId(state);
    // One tour is enough on one way: the profile's then comes after the next game.
    const isLedElsewhere = selectCurrent(state)?.type === "HIGHROLLER_LOBBY_FILTER";
    // Who never got into the game has other worries than a face and a name.
    const isFirstGame = !!selectEmbedUrl(state) && !ProfileOnboarding.isDone();
    const hasAvatarDrops = selectHasAvatarDrops(state);

    dispatch(startLeaving(gameId, !skipGameOutro, suppressGameOutroBox));
    await stopGame();
    if (!isLedElsewhere) {
      // That way leads to the new avatars, too.
      if (isFirstGame) dispatch(leadToProfile());
      else if (hasAvatarDrops) dispatch(UiActions.showPopup("avatar-drop"));
    }
    dispatch(finishLeaving(gameId));
  };

const startLeaving =
  (gameId: number, withOutro: boolean, suppressGameOutroBox = false): AppThunk =>
  (dispatch) => {
    GameWrapper.removeMessageListener();
    GameSessionStore.clearGameSessionRecord();
    if (withOutro) dispatch(GameOutroThunks.show(gameId, suppressGameOutroBox));
    dispatch(GamePlayActions.leaveStart({ gameId }));
  };

/** The player may have entered another game meanwhile, or this one anew. */
const finishLeaving =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    if (!selectIsLeavingGame(getState()) || selectGamePlayGameId(getState()) !== gameId) return;
    const gameOutro = selectGameOutro(getState());
    dispatch(GamePlayActions.leaveSuccess({ gameId }));
    // Without an outro, it still lies over a game that never began.
    dispatch(UiActions.hideOverlay("game-intro", { gameId }));
    // An offer that the player hasn't answered stays.
    if (!gameOutro.get("boxType") || gameOutro.get("didExecuteBoxAction")) {
      dispatch(GameOutroThunks.hide(gameId));
    }
  };

const leadToProfile = (): AppThunk => (dispatch) => {
  const { show } = HighlightsSlice.actions;
  const isCloseableByOuterClick = true;
  dispatch(
    show({
      type: "LOBBY_PROFILE_ITEM",
      settings: { isCloseableByOuterClick, isShownAboveOverlay: false },
    }),
  );
  for (const type of ["EDIT_USERNAME_BUTTON", "PLAYER_PROFILE_AVATARS_TAB"] as const) {
    dispatch(show({ type, settings: { isCloseableByOuterClick, isShownAboveOverlay: true } }));
  }
  ProfileOnboarding.finish();
};

/** Out of a game in trouble. It isn't told to end, so that the player can go on with it from the lobby. */
export const leaveAndFetchOpenSession =
  ({ suppressGameOutroBox }: Pick<LeaveOptions, "suppressGameOutroBox"> = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectIsLeavingGame(getState())) return;
    const gameId = selectGamePlayGameId(getState());
    dispatch(startLeaving(gameId, true, suppressGameOutroBox));
    await Promise.race([dispatch(offerOpenGameSession()), wait(LONGEST_OPEN_SESSION_LOOK_UP_MS)]);
    dispatch(finishLeaving(gameId));
  };

/** Whether a game that has lost its server can go on. If not, the player is back in the lobby and can start it anew. */
export const fetchCurrentGameSessionResumable =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    const isRecent = GameSessionStore.timeSinceLastAction() <= RESUMABLE_GAME_SESSION_DURATION;
    if (isRecent || !isGameEmbedded(getState())) return true;

    const gameId = selectGamePlayGameId(getState());
    const session = selectGameSessionData(getState());
    const isResumable = await ApiClient.fetchIsGameSessionResumable(gameId).catch(() => false);
    // The player may have left meanwhile, and even come back.
    if (selectGameSessionData(getState()) !== session) return false;
    if (!isResumable) {
      dispatch(UiActions.hideAll({ closeGamePopups: true }));
      dispatch(UiActions.showPopup("resume-game-session", { gameId }));
      dispatch(startLeaving(gameId, false));
      dispatch(finishLeaving(gameId));
    }
    return isResumable;
  };
