/** How bonuses come to the player. The lobby needs this at once; what else can be done with them is in `BonusClaims`. */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { DailyReminder } from "#device/notifications/daily-reminder.ts";
import { updateRemindersLater } from "#device/notifications/update-reminders-later.ts";
import { inGameNotificationsAdd } from "#game/session/in-game/in-game-actions.ts";
import { isInGame } from "#overlays/ui-selectors.ts";
import { fetchBalances } from "#profile/fetch-balances-thunks.ts";
import { bonusGone, bonusReady, bonusReceive } from "./bonus-actions.ts";
import { type ApiBonus, type BonusRecord, type BonusType, mapApiBonus, noticeOf } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";
import { isBonusNews, selectBonusEntities } from "./bonuses-state.ts";
import { fetchBonusesLater } from "./fetch-bonuses-later.ts";

const answers = new AnswerOrder();

/** Settles when the bonuses are stored, or when there was no answer. */
export const fetchBonuses = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const takeAnswer = answers.ask();
  const before = getState();
  const answer = await dispatch(fetchBalances()).catch(() => fetchBonusesLater());
  if (!answer || !takeAnswer()) return;

  const { bonuses, nextDailyBonusAt } = answer;
  if (nextDailyBonusAt) {
    waitForDay(nextDailyBonusAt);
    if (!bonuses.some(({ type }) => type === "daily"))
      DailyReminder.postponeDailyBonusExpirationDate(nextDailyBonusAt);
  }
  // They were claimed elsewhere, or here while the line was lost.
  const gone = selectBonusEntities(before)
    .filter(({ claimState }) => claimState !== "CLAIMED")
    .filter(({ id }) => isBonusNews(getState(), id, before) && !bonuses.some((bonus) => bonus.id === id));
  for (const bonus of gone.values()) dispatch(bonusGone(noticeOf(bonus)));
  for (const bonus of bonuses) dispatch(receiveBonus(bonus, before));
  if (gone.size) dispatch(followAll([...gone.values()]));
};

/** The lobby can do without this code, too. */
const followAll =
  (bonuses: readonly BonusRecord[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const code = await import("./follow-bonus-thunks.ts").catch(() => undefined);
    for (const bonus of bonuses) if (code) dispatch(code.followBonus(bonus));
  };

/**
 * What the bonuses are made of has changed: friends, the VIP status, a film that was watched. The server may take its
 * time to count anew. Nobody has to wait for that.
 */
export const recountBonuses = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(fetchBonuses());
  fetchBonusesLater(selectSettings(getState()).application.timedBonusReconfigureDelaySeconds);
};

/** The day begins for all players at once, but not all can be served at once. */
const DAY_BEGINS_WITHIN_SECONDS = 30;

const waitForDay = (date: string) =>
  CountdownRegistry.register(
    "DAILY_BONUS",
    calculateSecondsUntil(date) + Math.random() * DAY_BEGINS_WITHIN_SECONDS,
  );

/**
 * An answer may tell of a bonus that the player has collected meanwhile. Of what waits according to the list, or comes in
 * the place of another one, give the state in which the server was asked.
 */
export const receiveBonus =
  (apiBonus: ApiBonus, whenAsked?: RootState): AppThunk =>
  (dispatch, getState) => {
    if (apiBonus.claimedAt || !isBonusNews(getState(), apiBonus.id, whenAsked)) return;
    const { footerType } = apiBonus;
    const bonus = mapApiBonus(apiBonus);
    dispatch(bonusReceive({ bonus, footerType }));
    countDown(bonus);
    if (bonus.type === "timed") dispatch(updateRemindersLater());
    if (!OFFERED_LATER.includes(bonus.type)) return;
    import("./offer-bonus-thunks.ts")
      .then(({ offerBonus }) => dispatch(offerBonus(bonus, footerType)))
      .catch(() => fetchBonusesLater());
  };

/** They can do without the code that opens their screens until they come. */
const OFFERED_LATER: readonly BonusType[] = [
  "level_up",
  "mystery",
  "arcade_room",
  "synchronisation",
  "recipe",
];

const countDown = (bonus: BonusRecord) => {
  if (bonus.type !== "timed" && bonus.type !== "shop_timed") return;
  const name = bonus.type === "timed" ? "TIMED_BONUS" : "SHOP_TIMED_BONUS";
  if (bonus.claimState === "UNCLAIMABLE") CountdownRegistry.register(name, bonus.secondsRemaining);
  else CountdownRegistry.clear(name);
};

/** The player hears of it in mid-game, too. */
export const notifyTimedComplete = (): AppThunk => (dispatch, getState) => {
  const bonus = BonusSelectors.timed(getState());
  if (bonus?.claimState !== "UNCLAIMABLE") return;
  const { id, credits } = bonus;
  dispatch(bonusReady({ bonusId: id }));
  if (!isInGame(getState())) return;
  const ingameNotification = { type: "TIMED_BONUS_READY", id: `${id}`, data: { credits } } as const;
  dispatch(inGameNotificationsAdd({ ingameNotification }));
};

export const notifyShopTimedComplete = (): AppThunk => (dispatch, getState) => {
  const bonus = BonusSelectors.shopTimed(getState());
  if (bonus?.claimState === "UNCLAIMABLE") dispatch(bonusReady({ bonusId: bonus.id }));
};
