import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { setIsPlayingMaxBet } from "#game/bridge/wrapper-actions.ts";
import { unlockedGame } from "#game/outro/game-outro-actions.ts";
import { BetThunks } from "#game/session/bets/bet-thunks.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { fakeLevelIdSet } from "#overlays/ui-actions.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { updateShopAfterLevelUp } from "#shop/shop-level-thunks.ts";
import { fetchUserHighrollerDataIfNeeded } from "#vip/highroller/highroller-data-thunks.ts";
import { selectCurrentUserId, selectCurrentUserLevel } from "./current-user-state.ts";
import { levelReceive, levelXpUpdate } from "./level-actions.ts";
import { mapApiLevel } from "./level-records.ts";
import { LevelSelectors } from "./level-selectors.ts";
import { selectLevel } from "./level-state.ts";

/** Quick players reach the next level before the last one is told. */
const answers = new AnswerOrder();

export const fetchLevel = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userId = selectCurrentUserId(getState());
  const before = selectLevel(getState());
  const takeAnswer = answers.ask();
  const level = mapApiLevel(await ApiClient.fetchLevel());
  if (!takeAnswer()) return;
  // The experience that was pushed meanwhile is newer.
  const { levelXp = level.levelXp } = selectLevel(getState());
  const isNewest = levelXp === before.levelXp;
  dispatch(levelReceive({ level: isNewest ? level : { ...level, levelXp }, userId }));
  // What was pushed late looked like a further level-up.
  if (isNewest && LevelSelectors.levelId(getState()) >= level.id)
    dispatch(fakeLevelIdSet({ fakeLevelId: undefined }));
};

/** The old level does until the next time. */
export const refreshLevel = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(fetchLevel()).catch(() => {});

/** The running game may take higher bets from now on, and the shop have more in its packs. */
export const followLevel = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const previousLevelId = selectCurrentUserLevel(getState());
  await dispatch(refreshLevel());
  dispatch(BetThunks.applyBetsOfLevel());
  dispatch(updateShopAfterLevelUp(previousLevelId));
};

/** Some offers begin with a level, too. */
export const handleLevelUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const playableBefore = GameSelectors.playable(getState());
  dispatch(setIsPlayingMaxBet({ maxBet: CurrentGameSelectors.maxBet(getState()) }));
  await Promise.all([dispatch(followLevel()), dispatch(loadAvailabilities())]);
  dispatch(noteUnlockedGame(playableBefore));
  await dispatch(fetchUserHighrollerDataIfNeeded()).catch(() => {});
};

/** A level that was reached while nobody could tell brings what every other one brings. */
export const catchUpWithLevel = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = selectLevel(getState());
  const { level, experience } = await ApiClient.fetchLevel();
  if (selectLevel(getState()) === before) dispatch(handleExperienceUpdate(experience.levelXp));
  if (level.index > selectCurrentUserLevel(getState())) await dispatch(handleLevelUp());
};

/** Who comes out of a game is led on to the one that the new level has opened. */
const noteUnlockedGame =
  (playableBefore: readonly number[]): AppThunk =>
  (dispatch, getState) => {
    const levelId = selectCurrentUserLevel(getState());
    const game = GameSelectors.allSupported(getState()).find(
      ({ id, minLevelId }) => minLevelId <= levelId && !playableBefore.includes(id),
    );
    if (game) dispatch(unlockedGame({ unlockedGameId: game.id }));
  };

export const handleExperienceUpdate =
  (levelXp: number): AppThunk =>
  (dispatch, getState) => {
    const { levelXp: previousXp = 0 } = selectLevel(getState());
    // A new level starts with less. The old one stays in sight until its end is celebrated, also when others follow.
    if (levelXp < previousXp && !LevelSelectors.isLevelUpDue(getState())) {
      dispatch(fakeLevelIdSet({ fakeLevelId: selectCurrentUserLevel(getState()) }));
    }
    dispatch(levelXpUpdate({ levelXp }));
  };
