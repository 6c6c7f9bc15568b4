/** Where it leads the player when the game server grants no session. */
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { selectArcadeRoomById } from "#competitions/arcade-room/arcade-room-state.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { SlotBattleThunks, SlotBattleUi } from "#competitions/slot-battle/slot-battle-thunks.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { SpinOffThunks, SpinOffUi } from "#competitions/spin-off/spin-off-thunks.ts";
import { isApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { GameFeatureThunks } from "#lobby/game-features/game-features-thunks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showTeamOverlay } from "#teams/team-screens-thunks.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import { selectGameSessionData, selectIsLeavingGame, selectOpenGameSessionId } from "./game-play-state.ts";
import type { GameMode, GameSessionData } from "./game-session-records.ts";
import { leave } from "./leave-game-thunks.ts";
import { fetchOpenGameSession } from "./unfinished/unfinished-session-thunks.ts";

/**
 * One attempt to enter a game. The session data is compared by reference, so it has to be handed
 * on as the same object: a copy would count as another entry.
 */
export interface Entry {
  gameId: number;
  gameSessionData: GameSessionData;
}

/** The player may have left meanwhile, or entered another game, or this one anew: each entry has data of its own. */
export const isStillInPlay = (state: RootState, { gameSessionData }: Entry) =>
  selectGameSessionData(state) === gameSessionData && !selectIsLeavingGame(state);

interface RefusedSession extends Entry {
  error: unknown;
  /**
   * Needed in the mode "feature", where a refusal switches this feature off.
   */
  gameFeature?: { id: number };
}

/** Gives whether the game is still to be tried as usual. */
export const handleGameSessionError =
  (refusal: RefusedSession): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // First the stale offers are refreshed, then the entry is checked, and after that screens open
    // or the game is left. The order of the branches matters, as several conditions can hold for
    // one refusal.
    const { error, gameId, gameSessionData } = refusal;
    // What isn't an answer of the API is no refusal, so it goes on to the caller as a rejection.
    if (!isApiError(error)) throw error;
    const { gameMode } = gameSessionData;
    const { type } = error.serverInfo;
    // A 404 in "mystery" means that the mystery is gone. The same status in "default" says nothing
    // about a purpose and, unless its type has a branch of its own, ends as the game's error.
    const isPurposeOver =
      gameMode !== "default" && (error.status === 404 || SPIN_OFF_REFUSALS.some((each) => each === type));
    // Awaited, because the branches below read the refreshed state, such as the phase of the
    // arcade room.
    if (isPurposeOver) await dispatch(refreshPurpose(refusal));
    // Runs even if the player has left by now, and nothing here waits for it.
    if (type) dispatch(refreshGames(type, gameId));
    // Without this check, a late refusal could throw the player out of the game entered since.
    if (!isStillInPlay(getState(), refusal)) return false;

    const showContest = contestScreens[gameMode];
    if (type === "game_session_already_exists") {
      await dispatch(offerSessionOfOtherDevice(refusal));
    } else if (type === "goal_completed" || (gameMode === "slot-tour" && error.status === 404)) {
      // Comes before the general cases: a slot tour has no entry in `contestScreens`, so its 404
      // would otherwise reach `return true` and start the game as usual.
      await dispatch(leadToSlotTours(gameId, type === "goal_completed"));
    } else if (hasArcadeRoomClosed(getState(), gameSessionData)) {
      await dispatch(leadToArcadeRoom(gameSessionData));
    } else if (isPurposeOver && showContest) {
      // The contest's screen opens at once instead of waiting until the game has closed.
      await Promise.all([dispatch(leave({ suppressGameOutroBox: true })), dispatch(showContest())]);
    } else if (isPurposeOver) {
      // The one way to true. A 404 in "feature", for example, has disabled the feature above and
      // has no contest to show, so the game itself can still be played.
      return true;
    } else if (type === "webgl_required") {
      dispatch(UiActions.showPopup("game-not-supported", { gameId }));
    } else {
      dispatch(GamePlayActions.enterError({ error }));
    }
    return false;
  };

/**
 * These end the purpose whatever the status is.
 */
const SPIN_OFF_REFUSALS = ["spin_off_game_id_mismatch", "spin_off_not_started", "unknown_spin_off"] as const;

/** The player came for the contest, and its own screen says that it has just ended. */
const contestScreens: { readonly [Mode in GameMode]?: () => AppThunk<unknown> } = {
  "slot-battle": SlotBattleUi.show,
  "spin-off": SpinOffUi.show,
  "team-mission": () => showTeamOverlay("mission"),
};

/** The app has offered what isn't there any more. */
const refreshPurpose =
  ({ gameId, gameSessionData, gameFeature }: RefusedSession): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // A mode without a case, such as "slot-tour", refreshes nothing here; the tour's overlay is
    // opened later instead.
    switch (gameSessionData.gameMode) {
      case "feature":
        return gameFeature && dispatch(GameFeatureThunks.disableGameFeature(gameFeature.id));
      case "mystery":
        return dispatch(MysteryThunks.refreshMysteryOf(gameId));
      case "arcade-room":
        return dispatch(ArcadeRoomThunks.refreshArcadeRooms());
      case "slot-battle":
        return dispatch(SlotBattleThunks.refreshSlotBattle());
      case "spin-off":
        return dispatch(SpinOffThunks.refreshSpinOff());
    }
  };

const refreshGames =
  (type: ServerErrorType, gameId: number): AppThunk =>
  (dispatch) => {
    // A missing game calls for the list anew, a missing version or an inactive spin-off game just
    // for that one game.
    if (type === "no_game") dispatch(GameListThunks.fetchLaunchedGameList());
    if (type === "no_game_version" || type === "spin_off_game_inactive") {
      dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    }
  };

/** The player can go on with it here. It need not be the game that was just entered. */
const offerSessionOfOtherDevice =
  (entry: Entry): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Has to finish first, since the id is read from the state next. If game 7 was entered and the
    // open session is in game 12, the popup is about 12; with no session found it is about 7.
    await dispatch(fetchOpenGameSession());
    const gameId = selectOpenGameSessionId(getState()) ?? entry.gameId;
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    // Two requests have passed since the last check.
    if (!isStillInPlay(getState(), entry)) return;
    dispatch(UiActions.showPopup("error-game-session-already-exists", { gameId }));
  };

/** The goal is reached, or the whole tour is over: then its bonus says so, or the choice of the next one. */
const leadToSlotTours =
  (gameId: number, isGoalReached: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Both start together, so the overlay doesn't wait for the game to close.
    const opening = dispatch(SlotTourUiThunks.openSlotToursOverlay());
    const leaving = dispatch(leave({ suppressGameOutroBox: true }));
    // Whether the tour is over is read from the state after the overlay has opened. A reached goal
    // settles the matter without that.
    if (!isGoalReached) await opening;
    const state = getState();
    const isTourOver =
      SlotTourSelectors.hasBonus(state) || !SlotTourSelectors.goalsPerGameId(state).has(gameId);
    // After a 404, a tour that still has a goal for this game and no bonus gets the popup. With a
    // bonus, the overlay speaks for itself.
    if (isGoalReached || !isTourOver) {
      const gameTitle = selectGameById(gameId)(state)?.title ?? "";
      dispatch(UiActions.showPopup("tour-goal-already-completed", { gameTitle }));
    }
    // Keeps the caller waiting until the game has closed, though the popup is already up.
    await leaving;
  };

/**
 * The state decides, not the type of the refusal. An unknown room or another mode gives no phase
 * and so counts as not closed.
 */
const hasArcadeRoomClosed = (state: RootState, { gameMode, purposeId }: GameSessionData) => {
  const phase = gameMode === "arcade-room" ? selectArcadeRoomById(purposeId)(state)?.state : undefined;
  return phase === "PROCESSING" || phase === "FINALISED";
};

/** The player came for its points. It says itself that it has just closed. */
const leadToArcadeRoom =
  ({ purposeId: arcadeRoomId = 0 }: GameSessionData): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Opened before the leaving, which takes until the game has stopped.
    dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId }));
    await dispatch(leave({ suppressGameOutroBox: true }));
  };
