/** Follows the spin-off from phase to phase: by its own clock, and by what the server says when it is asked. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { isBehind } from "#core/utils/phases.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { updateRemindersLater } from "#device/notifications/update-reminders-later.ts";
import { inGameNotificationsAdd } from "#game/session/in-game/in-game-actions.ts";
import { GameFeatureThunks } from "#lobby/game-features/game-features-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { mapApiSpinOff, type SpinOffRecord } from "../competition-records.ts";
import { fetchPrizes, fetchUnknownGames } from "../contest-games-thunks.ts";
import {
  spinOffLiveResultReceive,
  spinOffNotifyEnded,
  spinOffNotifyRetired,
  spinOffNotifyStarted,
  spinOffReceive,
  spinOffReset,
} from "./spin-off-actions.ts";
import { SpinOffSelectors, selectSpinOff } from "./spin-off-selectors.ts";

const SPIN_OFF_PHASES: readonly string[] = ["published", "started", "preliminary_ended", "ended"];

/** How each phase ends. How long the result is counted, only the server knows. */
const phaseEnds = {
  published: { countdown: "SPIN_OFF_UNTIL_LIVE", at: "startsAt" },
  started: { countdown: "SPIN_OFF_UNTIL_ENDED", at: "endsAt" },
  ended: { countdown: "SPIN_OFF_UNTIL_RETIRED", at: "retiresAt" },
} as const;

function countDownPhase(spinOff?: SpinOffRecord) {
  for (const { countdown } of Object.values(phaseEnds)) CountdownRegistry.clear(countdown);
  const end = spinOff && lookUp(phaseEnds, spinOff.state);
  if (end) CountdownRegistry.register(end.countdown, ApiClient.calculateSecondsUntil(spinOff[end.at]));
  else if (spinOff) lookLater();
}

/** Nobody tells when there is a result, or the next contest. Not all players ask at once. */
const lookLater = () => NamedTimers.scheduleTimer("SPIN_OFF_NEWS", 1000 * randomBetween(60, 120));

/** A refusal would be the same the next time. */
const lookAgain = (error: unknown) => {
  if (isServerOut(error)) lookLater();
};

/** Without an answer the player isn't shown a contest that may be gone, until there is one. Gives whether there was one. */
const refreshSpinOff = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    await dispatch(loadSpinOff());
    return true;
  } catch (error) {
    dispatch(resetSpinOff());
    lookAgain(error);
    return false;
  }
};

const resetSpinOff = (): AppThunk => (dispatch) => {
  countDownPhase();
  dispatch(spinOffReset());
};

const loadSpinOff = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const [answer] = (await ApiClient.fetchSpinOffs()).spinOffs;
  if (!answer) return dispatch(resetSpinOff());
  await dispatch(fetchUnknownGames(answer.games.map(({ gameId }) => gameId)));

  const { display } = selectSystem(getState());
  const known = selectSpinOff(getState());
  const end = lookUp(phaseEnds, answer.state);
  const isOutdated =
    known?.id === answer.id && isBehind(SPIN_OFF_PHASES, answer.state, known.state, end && answer[end.at]);
  if (isOutdated) return countDownPhase(known);
  const spinOff = mapApiSpinOff(answer, display?.imageFactor);
  countDownPhase(spinOff);
  dispatch(spinOffReceive({ spinOff }));
  if (spinOff.state === "published") {
    dispatch(updateRemindersLater());
    dispatch(UiActions.hideOverlay("spin-off"));
  }
  if (spinOff.state !== "ended") return;
  dispatch(GameFeatureThunks.registerGameFeatureCountdowns());
  // The login fetches them for a contest that was over before.
  if (known?.id === spinOff.id && known.state !== "ended") await dispatch(fetchPrizes(spinOff.gameIds));
};

const refreshSpinOffLiveResult = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const spinOff = SpinOffSelectors.currentActive(getState());
  if (!spinOff) return;
  try {
    const { games } = (await ApiClient.fetchSpinOffLiveResult(spinOff.id)).spinOff;
    if (SpinOffSelectors.currentActive(getState())?.id === spinOff.id) {
      dispatch(spinOffLiveResultReceive({ results: games }));
    }
  } catch (error) {
    if (isApiError(error) && error.status === 404) await dispatch(refreshSpinOff());
  }
};

/** For a player who looks on. A question without an answer is asked again in a moment, so nothing is lost by it. */
const followSpinOff = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isCounting = selectSpinOff(getState())?.state === "preliminary_ended";
  if (isCounting) await dispatch(loadSpinOff()).catch(() => {});
  else await dispatch(refreshSpinOffLiveResult());
};

/** For the lobby, which shows the winner and doesn't offer the loser any more. */
const lookForNews = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { state = "preliminary_ended" } = selectSpinOff(getState()) ?? {};
  if (state === "preliminary_ended") await dispatch(loadSpinOff()).catch(lookAgain);
};

const notifySpinOffStarted = (): AppThunk => (dispatch, getState) => {
  dispatch(spinOffNotifyStarted());
  countDownPhase(selectSpinOff(getState()));
};

const notifySpinOffEnded = (): AppThunk => (dispatch, getState) => {
  if (!SpinOffSelectors.currentActive(getState())) return;
  const isPlaying = SpinOffSelectors.isPlayingSpinOffGame(getState());
  dispatch(spinOffNotifyEnded());
  countDownPhase(selectSpinOff(getState()));
  if (!isPlaying) return;
  const ingameNotification = { type: "SPIN_OFF_ENDED", id: "spin_off_ended", data: undefined } as const;
  dispatch(inGameNotificationsAdd({ ingameNotification }));
};

const notifySpinOffRetired = (): AppThunk => (dispatch) => {
  dispatch(spinOffNotifyRetired());
  lookLater();
};

/** For slides, links and reminders. These may know more than the app, or have started it. */
const show = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const wasKnown = SpinOffSelectors.hasBegun(getState());
  if (!wasKnown) {
    await FirstScreen.isThere();
    const isAnswered = await dispatch(refreshSpinOff());
    if (!SpinOffSelectors.hasBegun(getState())) {
      dispatch(UiActions.showPopup(isAnswered ? "no-spin-off-running" : "unexpected-error"));
      return;
    }
  }
  dispatch(UiActions.showOverlay("spin-off"));
  // Its end may have been put off, or brought forward.
  if (wasKnown) await dispatch(loadSpinOff()).catch(() => {});
  await dispatch(refreshSpinOffLiveResult());
  // The server may have gone on without the app, and the screen has closed again.
  if (!SpinOffSelectors.hasBegun(getState())) dispatch(UiActions.showPopup("no-spin-off-running"));
};

export const SpinOffThunks = {
  refreshSpinOff,
  followSpinOff,
  lookForNews,
  notifySpinOffStarted,
  notifySpinOffEnded,
  notifySpinOffRetired,
};

export const SpinOffUi = { show };
