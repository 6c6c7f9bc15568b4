/** The way into a game whose package is there. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { activeMysteries, userMysteriesPerGameId } from "#bonuses/mysteries/mysteries-selectors.ts";
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { formatYearMonthDay } from "#core/i18n/formats.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { selectPlayableGameVersions } from "#device/local-games/game-version-selectors.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import type { GameWrapperStart } from "#game/bridge/game-wrapper-records.ts";
import { GAME_LAST_BET } from "#game/bridge/last-bet.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  selectCurrentUser,
  selectCurrentUserLevel,
  selectCurrentUserTeamId,
} from "#profile/current-user-state.ts";
import { TeamOperations } from "#teams/teams-thunks.ts";
import { findBundleOfGame, selectUserBundleOfGame } from "#vip/highroller/highroller-bundles-selectors.ts";
import {
  HighrollerBundlesSlice,
  selectHighrollerLevelToStartGame,
} from "#vip/highroller/highroller-bundles-state.ts";
import { isHighrollerDataMissing, waitForHighrollerData } from "#vip/highroller/highroller-data-thunks.ts";
import { BetThunks } from "./bets/bet-thunks.ts";
import { resolveHighrollerLevel } from "./bets/highroller-level.ts";
import { CurrentGameSelectors } from "./current-game-selectors.ts";
import { checkGameEntryGates } from "./entry-gate-thunks.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import { isGameEmbedded, selectGameSessionHighrollerLevel, selectIsLeavingGame } from "./game-play-state.ts";
import type { GameStart } from "./game-session-records.ts";
import { GameSessionStore } from "./game-session-store.ts";
import { leave, stopGame } from "./leave-game-thunks.ts";
import { selectPreference } from "./preferences-state.ts";
import { openGameSession } from "./server-session-thunks.ts";
import { isPlayedFor } from "./session-purpose-selectors.ts";

const LONGEST_WAIT_MS = 3000;

/** On its way into the game. Of two that are entered in a row, the last one counts. */
let newestStart: GameStart | undefined;

/** Settles when the game's frame knows what to load, or when the player knows why the game doesn't start. */
export const enter =
  (start: GameStart): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId, gameStartOrigin, gameMode, position } = start;
    // The choice is for this start alone, whatever becomes of it.
    const chosenLevel = selectHighrollerLevelToStartGame(getState());
    dispatch(HighrollerBundlesSlice.actions.setHighrollerLevelToStartGame({}));
    if (newestStart?.gameId === gameId && newestStart.gameMode === gameMode) return;
    const missing = findMissingAnswer(getState());
    if (missing) {
      newestStart = start;
      await dispatch(showTapUntil(gameId, missing));
      if (newestStart !== start) return;
      newestStart = undefined;
    }
    const before = getState();
    const mysteryStart = dispatch(startMysteryIfNeeded(start));
    const highrollerLevel = dispatch(letIn(start, chosenLevel));
    const gameVersion = selectPlayableGameVersions(before)[gameId];
    if (highrollerLevel === undefined || !gameVersion) return;

    newestStart = start;
    dispatch(fetchSuitableTeamsIfNeeded());
    dispatch(UiActions.hideAll({ closeGamePopups: true }));
    dispatch(UiActions.showOverlay("game-intro", { gameId }));
    if (gameVersion.supplier === "ostrevo") dispatch(BetThunks.fetchBetSteps("ostrevo"));
    if (isGameEmbedded(before)) {
      dispatch(GamePlayActions.leaveSuccess({ gameId }));
      await stopGame();
    }
    const hasMysteryBegun = await mysteryStart;
    if (newestStart !== start) return;
    newestStart = undefined;
    if (!hasMysteryBegun) {
      dispatch(UiActions.hideOverlay("game-intro", { gameId }));
      return;
    }

    if (gameMode === "arcade-room") dispatch(refreshArcadeRoom(gameId));
    dispatch(
      GamePlayActions.enter({
        gameId,
        gameStartOrigin,
        position,
        credits: selectCurrentUser(before).credits,
        dateString: formatYearMonthDay(new Date()),
        gameVersionId: gameVersion.id,
        highrollerLevel,
      }),
    );
    GameSessionStore.storeLastEnteredGame(gameId);
    const desiredBet = selectDesiredBet(getState());
    GameWrapper.start(describeStart(getState(), gameVersion, desiredBet));
    const session = { gameId, gameMode, gameVersion, desiredBet, highrollerLevel };
    if (await dispatch(openGameSession(session))) await dispatch(playAsUsual(start, highrollerLevel));
  };

/** Without it the app can't tell whether the player may enter. */
function findMissingAnswer(state: RootState) {
  if (isHighrollerDataMissing(state)) return waitForHighrollerData();
  // Whoever has nothing may have been given something: the answer that tells it was lost.
  const mayHaveGift = !selectCurrentUser(state).credits && selectBonusEntities(state).isEmpty();
  return mayHaveGift ? waitForBonuses() : undefined;
}

const waitForBonuses = (): AppThunk<Promise<void>> => (dispatch) =>
  Promise.race([dispatch(fetchBonuses()), wait(LONGEST_WAIT_MS)]);

/** What the game begins with, if it does: the player may have to choose a level first, or learn why it doesn't. */
const showTapUntil =
  (gameId: number, isKnown: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(highlightGameHide());
    if (selectPlayableGameVersions(getState())[gameId])
      dispatch(UiActions.showOverlay("game-intro", { gameId }));
    await dispatch(isKnown);
    dispatch(UiActions.hideOverlay("game-intro", { gameId }));
  };

/** A boost has ended in the moment of the tap. To whom the game isn't open without it, the lobby shows the way. */
const playAsUsual =
  (start: GameStart, highrollerLevel: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(leave({ skipGameOutro: true }));
    if (newestStart || isGameEmbedded(getState())) return;
    dispatch(HighrollerBundlesSlice.actions.setHighrollerLevelToStartGame({ highrollerLevel }));
    await dispatch(enter({ ...start, gameMode: "default" }));
  };

/** Gives the high-roller level to play in; nothing when the player sees something else than the game. */
const letIn =
  (start: GameStart, chosenLevel?: number): AppThunk<number | undefined> =>
  (dispatch, getState) => {
    const { gameId } = start;
    const state = getState();
    dispatch(highlightGameHide());
    const highrollerLevel = resolveHighrollerLevel(state, gameId, chosenLevel);
    if (highrollerLevel === undefined) {
      dispatch(askForLevel(start));
      return undefined;
    }
    if (isPlayedAlready(state, start, highrollerLevel)) {
      // While the game loads, it is behind its intro.
      if (overlay(state)?.type !== "game-intro") dispatch(UiActions.hideCurrentOverlay());
      return undefined;
    }
    return dispatch(checkGameEntryGates(start, highrollerLevel)) ? highrollerLevel : undefined;
  };

/** Who has no level of the game yet finds the way to the first one. */
const askForLevel =
  ({ gameId, gameMode }: GameStart): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const bundle = selectUserBundleOfGame(state, gameId) ? undefined : findBundleOfGame(state, gameId);
    if (bundle) dispatch(UiActions.showOverlay("highroller-bundle", { highrollerBundleId: bundle.id }));
    else dispatch(UiActions.showOverlay("game-highroller-level-selection", { gameId, gameMode }));
  };

/** The bonus is hidden in the game only once the player has begun to look for it. Gives whether it can be found. */
const startMysteryIfNeeded =
  (start: GameStart): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const mystery = findNewMystery(getState(), start);
    return !mystery || dispatch(MysteryThunks.startMysteryFromVoucher(mystery.id, mystery.voucherId));
  };

const findNewMystery = (state: RootState, { gameId, gameStartOrigin }: GameStart) =>
  gameStartOrigin === "mystery" && !userMysteriesPerGameId(state).has(gameId)
    ? activeMysteries(state).find((mystery) => mystery.gameId === gameId)
    : undefined;

/** On the way out of the game, the player may be offered a team. */
const fetchSuitableTeamsIfNeeded = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const mayJoin = selectCurrentUserLevel(state) >= selectSettings(state).teamMissions.minLevel;
  if (mayJoin && !isGuestAccount(state) && !selectCurrentUserTeamId(state)) {
    dispatch(TeamOperations.fetchSuitableTeamsOnce());
  }
};

/** The player competes in it from now on. */
const refreshArcadeRoom =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    const arcadeRoomId = ArcadeRoomSelectors.startedArcadeRoomsPerGameId(getState()).get(gameId);
    if (arcadeRoomId === undefined) return;
    dispatch(ArcadeRoomThunks.fetchArcadeRoomUserPoints(arcadeRoomId));
    dispatch(ArcadeRoomThunks.fetchArcadeRoomRewardPool(arcadeRoomId));
    dispatch(ArcadeRoomThunks.fetchArcadeRoomUserSubmissions(arcadeRoomId));
  };

const isPlayedAlready = (state: RootState, start: GameStart, highrollerLevel: number) =>
  isPlayedFor(state, start) &&
  !findNewMystery(state, start) &&
  !selectIsLeavingGame(state) &&
  selectGameSessionHighrollerLevel(state) === highrollerLevel;

/** The player's last bet, in whichever game, if this session allows it. */
const selectDesiredBet = (state: RootState) => {
  const defaultBet = CurrentGameSelectors.defaultBet(state);
  const lastBet = LocalStore.getNumber(GAME_LAST_BET, defaultBet);
  const isAllowed =
    lastBet >= CurrentGameSelectors.minBet(state) && lastBet <= CurrentGameSelectors.maxBet(state);
  return isAllowed ? lastBet : defaultBet;
};

const describeStart = (
  state: RootState,
  { uiType }: GameVersionRecord,
  desiredBet: number,
): GameWrapperStart => {
  const { bigWinMultipliers, tessalineLogItemCount } = selectSettings(state).application;
  return {
    desiredMaxBet: CurrentGameSelectors.maxBet(state),
    desiredMinBet: CurrentGameSelectors.minBet(state),
    desiredBet,
    defaultBet: CurrentGameSelectors.defaultBet(state),
    shouldNotSetInitialBetSilently:
      CurrentGameSelectors.currentlyPlaying(state)?.tags.includes("jackpot") ?? false,
    isMaxBetWarningDisabled: CurrentGameSelectors.isMaxBetWarningDisabled(state),
    isSoundEnabled: selectPreference("soundEffects")(state),
    minimumBigWinMultiplier: bigWinMultipliers[0] ?? Number.POSITIVE_INFINITY,
    uiType,
    savedLogItemCountSetting: tessalineLogItemCount ?? 0,
  };
};
