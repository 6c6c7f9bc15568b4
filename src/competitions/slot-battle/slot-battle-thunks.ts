/** Follows the slot battle. The server tells when it begins, ends and is decided; all else has to be asked for. */
import { ApiClient } from "#core/api/api-client.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { wait } from "#core/time/wait.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { doOverlaysContainSlotBattle } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { mapApiSlotBattle, mapApiSlotBattleDetails, type SlotBattleRecord } from "../competition-records.ts";
import { fetchPrizes, fetchUnknownGames } from "../contest-games-thunks.ts";
import {
  slotBattleDetailsFetchStart,
  slotBattleDetailsReceive,
  slotBattleNotifyEnded,
  slotBattleNotifyFinalised,
  slotBattleNotifyStarted,
  slotBattleReceive,
  slotBattleReset,
} from "./slot-battle-actions.ts";
import {
  areSlotBattleDetailsReady,
  isPlayingSlotBattleGame,
  isSlotBattleFinishedButNotUpdated,
  selectCurrentSlotBattle,
} from "./slot-battle-selectors.ts";

function countDown(battle?: SlotBattleRecord) {
  const seconds = battle?.state === "active" && ApiClient.calculateSecondsUntil(battle.endsAt, true);
  if (!seconds) return CountdownRegistry.clear("SLOT_BATTLE");
  CountdownRegistry.register("SLOT_BATTLE", seconds);
  if (seconds > SECONDS_PER_HOUR) {
    NamedTimers.scheduleTimer("SLOT_BATTLE_TIMER_SHOW", 1000 * (seconds - SECONDS_PER_HOUR));
  }
}

/** Without an answer the player isn't shown a battle that may be over. Gives whether there was one. */
const refreshSlotBattle = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    await dispatch(loadSlotBattle());
    return true;
  } catch {
    dispatch(resetSlotBattle());
    return false;
  }
};

const resetSlotBattle = (): AppThunk => (dispatch) => {
  countDown();
  dispatch(slotBattleReset());
};

/** There is nothing left to look at. */
const forgetSlotBattle = (): AppThunk => (dispatch) => {
  dispatch(resetSlotBattle());
  dispatch(UiActions.hideOverlay("slot-battle"));
};

const answers = new AnswerOrder();

const loadSlotBattle = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const takeAnswer = answers.ask();
  const { slotbattle } = await ApiClient.fetchSlotBattle();
  if (slotbattle) await dispatch(fetchUnknownGames([slotbattle.leftGameId, slotbattle.rightGameId]));
  if (!takeAnswer()) return;
  const wasPlaying = isPlayingSlotBattleGame(getState());
  if (slotbattle) {
    const slotBattle = mapApiSlotBattle(slotbattle, selectSystem(getState()).display?.imageFactor);
    if (slotBattle.state === "published") dispatch(forgetMissedBattle());
    await dispatch(receiveSlotBattle(slotBattle));
  } else {
    dispatch(forgetSlotBattle());
  }
  // Its end was told while the line was lost. From then on the player's spins count for nothing.
  if (wasPlaying && !isPlayingSlotBattleGame(getState())) dispatch(UiActions.showPopup("slot-battle-over"));
};

/** The app may have slept through the end and the result. The server tells of the next battle only, and nobody plays the old one. */
const forgetMissedBattle = (): AppThunk => (dispatch, getState) => {
  const battle = selectCurrentSlotBattle(getState());
  if (!battle || battle.state === "finalised" || ApiClient.calculateSecondsUntil(battle.endsAt) > 0) return;
  dispatch(forgetSlotBattle());
};

const receiveSlotBattle =
  (slotBattle: SlotBattleRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectCurrentSlotBattle(getState());
    dispatch(slotBattleReceive({ slotBattle }));
    countDown(selectCurrentSlotBattle(getState()));
    if (slotBattle.state !== "finalised") return dispatch(refreshDetailsIfSeen());
    // By the points the lobby puts the winner in front of the loser.
    await dispatch(refreshSlotBattleDetails());
    // The login fetches them for a battle that was decided before.
    if (before?.id === slotBattle.id && before.state !== "finalised") {
      await dispatch(fetchPrizes([slotBattle.leftGameId, slotBattle.rightGameId]));
    }
  };

const refreshDetailsIfSeen = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSeen = doOverlaysContainSlotBattle(getState());
  if (isSeen && !areSlotBattleDetailsReady(getState())) await dispatch(refreshSlotBattleDetails());
};

/** A result that is known stays in its place, here and in the lobby, while it is asked for again. */
const refreshSlotBattleDetails = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const battle = selectCurrentSlotBattle(getState());
  if (!battle) return;
  const isResultKnown = battle.state === "finalised" && areSlotBattleDetailsReady(getState());
  if (!isResultKnown) dispatch(slotBattleDetailsFetchStart());
  await dispatch(updateSlotBattleDetails());
};

/** The old points stay until the new ones are there. */
const updateSlotBattleDetails = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const battleId = selectCurrentSlotBattle(getState())?.id;
  if (battleId === undefined) return;
  try {
    const answer = await ApiClient.fetchSlotBattleDetails(battleId);
    if (selectCurrentSlotBattle(getState())?.id !== battleId) return;
    const slotBattleDetails = mapApiSlotBattleDetails(answer.slotbattleDetails, ApiClient.getServerDate());
    dispatch(slotBattleDetailsReceive({ slotBattleDetails }));
  } catch {}
};

/** The server tells of the result, which isn't there yet, and of the end, but not that it has put that off. */
const isNewsMissing = (state: RootState) => {
  const battle = selectCurrentSlotBattle(state);
  const isOverdue = battle?.state === "active" && ApiClient.calculateSecondsUntil(battle.endsAt) <= 0;
  return isOverdue || isSlotBattleFinishedButNotUpdated(state);
};

/** For a player who looks on: moves the points, and asks again for what hasn't come. */
const followSlotBattle = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const battle = selectCurrentSlotBattle(getState());
  if (!battle || isNewsMissing(getState())) await dispatch(retrySlotBattle());
  else if (battle.state === "active" || !areSlotBattleDetailsReady(getState()))
    await dispatch(updateSlotBattleDetails());
};

/** What doesn't come now is asked for again, so nothing is lost by it. */
const retrySlotBattle = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(loadSlotBattle()).catch(() => {});

const notifySlotBattleStarted = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  if (!getState().get("slotBattle").get("upcoming")) return dispatch(refreshSlotBattle());
  dispatch(slotBattleNotifyStarted());
  countDown(selectCurrentSlotBattle(getState()));
  await dispatch(refreshDetailsIfSeen());
};

const notifySlotBattleEnded = (): AppThunk => (dispatch, getState) => {
  if (isPlayingSlotBattleGame(getState())) dispatch(UiActions.showPopup("slot-battle-over"));
  dispatch(slotBattleNotifyEnded());
};

const LONGEST_RESULT_DELAY_SECONDS = 30;

/** The lobby has to do without the two games until it knows the result. But not all players ask at once: who looks on comes first. */
const notifySlotBattleFinalised = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(slotBattleNotifyFinalised());
  if (!doOverlaysContainSlotBattle(getState())) {
    await wait(1000 * randomBetween(0, LONGEST_RESULT_DELAY_SECONDS));
  }
  if (isSlotBattleFinishedButNotUpdated(getState())) await dispatch(retrySlotBattle());
};

/** For slides and links. A link may know more than the app, or have started it. */
const show = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectCurrentSlotBattle(getState())) {
    await FirstScreen.isThere();
    const isAnswered = await dispatch(refreshSlotBattle());
    if (!selectCurrentSlotBattle(getState())) {
      dispatch(UiActions.showPopup(isAnswered ? "no-slot-battle-running" : "unexpected-error"));
      return;
    }
  }
  const arrival = dispatch(isNewsMissing(getState()) ? retrySlotBattle() : refreshSlotBattleDetails());
  dispatch(UiActions.showOverlay("slot-battle"));
  await arrival;
  // The server may have gone on without the app, and the screen has closed again.
  if (!selectCurrentSlotBattle(getState())) dispatch(UiActions.showPopup("no-slot-battle-running"));
};

export const SlotBattleThunks = {
  refreshSlotBattle,
  /** After a lost line. Without an answer the battle goes on as it was known. */
  catchUp: retrySlotBattle,
  followSlotBattle,
  notifySlotBattleStarted,
  notifySlotBattleEnded,
  notifySlotBattleFinalised,
};

export const SlotBattleUi = { show };
