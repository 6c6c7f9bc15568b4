/** When each offer at the end of a game makes sense to the player, and is not a nuisance. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import {
  GAME_OUTRO_MISC_DELAY,
  GAME_OUTRO_MISC_INTERVAL,
  RATE_ME_REMINDER_DAYS_STREAK,
  TUTORIAL_LEVEL_LIMIT,
} from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { DAY_MS } from "#core/time/time-constants.ts";
import { compareVersions } from "#core/utils/version-utils.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import {
  LocalSubscriptionSelectors,
  notificationsActivated,
} from "#device/notifications/notifications-state.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { selectSessionLevel } from "#game/session/session-state.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { selectShopPromotion } from "#shop/shop-promotion-state.ts";
import { TeamSelectors } from "#teams/team-selectors.ts";
import type { GameOutroBoxType } from "./game-outro-records.ts";
import { selectGameOutro } from "./game-outro-state.ts";
import {
  selectLoggedInDaysCount,
  selectRateMeVersion,
  selectRateSkippedDate,
} from "./rate-me-reminder-state.ts";

/**
 * The caller reads the clock once and passes it on, so that the boxes of one choice are judged at
 * the same moment.
 */
type Rule = (state: RootState, now: number) => boolean;

/**
 * Full spans of 24 hours, not calendar days: 14.9 days count as 14.
 */
const daysBetween = (then: number, now: number) => Math.floor((now - then) / DAY_MS);

/** The start of a day that is written as "yyyyMMdd". */
const startOf = (day: string) =>
  new Date(Number(day.slice(0, 4)), Number(day.slice(4, 6)) - 1, Number(day.slice(6))).getTime();

/**
 * Counted in outros. A box may come once after the delay, where its count goes on when it has been shown, and then
 * whenever the interval has gone by.
 */
const isDue = (count: number, delay = Number.NaN, interval = Number.NaN) =>
  count > delay ? count - delay >= interval : count === delay;

/**
 * With a delay and an interval of 3, the box is due at count 3. Showing it leaves the count at 4,
 * and 6 is the next to be due, three outros on. An undefined delay becomes NaN in isDue, and then
 * no count is due.
 */
const isPromotionDue = (state: RootState) => {
  const { gameOutroPromotionDelay, gameOutroPromotionInterval } = selectSettings(state).application;
  const count = selectGameOutro(state).get("promotionUnseenCount");
  return isDue(count, gameOutroPromotionDelay, gameOutroPromotionInterval);
};

/** The boxes that take turns wait together. */
export const isMiscDue = (state: RootState) => {
  // Zero counts as unset here. The delay needs the same fallback as in GameOutroThunks.show,
  // because the reducer sets the count back to that delay and isDue measures the interval from it.
  const { gameOutroMiscDelay, gameOutroMiscInterval } = selectSettings(state).application;
  return isDue(
    selectGameOutro(state).get("miscUnseenCount"),
    gameOutroMiscDelay || GAME_OUTRO_MISC_DELAY,
    gameOutroMiscInterval || GAME_OUTRO_MISC_INTERVAL,
  );
};

/** Who rated an earlier version is asked once more when the app has got there. */
const VERSION_TO_RATE_AGAIN = "4.4.0";
const DAYS_AFTER_SKIPPED_RATING = 15;
/** So many times as rich as before the game, the player is in a good mood. */
const GOOD_GROWTH = 1.2;

const canRate: Rule = (state, now) => {
  const version = selectRateMeVersion(state);
  const { appVersion = "" } = selectSystem(state);
  // A rating of 4.3.9 stands while the app is below 4.4.0 and lapses once it gets there. A rating
  // of 4.4.0 goes on standing.
  const isRated =
    !!version &&
    (compareVersions(VERSION_TO_RATE_AGAIN, version, 2) <= 0 ||
      compareVersions(VERSION_TO_RATE_AGAIN, appVersion, 2) > 0);
  const skippedDate = selectRateSkippedDate(state);
  // A refusal that is 15 full days old no longer holds the question back.
  const isSkipped = skippedDate !== undefined && daysBetween(skippedDate, now) < DAYS_AFTER_SKIPPED_RATING;
  return DeviceCapabilities.isRateable(state) && !isRated && !isSkipped;
};

const isHappy: Rule = (state, now) => {
  const statistics = state.get("gameStatistics");
  // NaN makes the comparison below false when the starting credits aren't known. From 1000 credits
  // the player has to get past 1200, so 1201 will do.
  const creditsBefore = statistics.get("creditsAtGameSessionStart") ?? Number.NaN;
  return (
    statistics.get("hadBigWin") ||
    GOOD_GROWTH * creditsBefore < selectCurrentUser(state).credits ||
    countDaysWithThisGame(state, now) >= RATE_ME_REMINDER_DAYS_STREAK
  );
};

/**
 * The window is as many days long as the count has to reach, so the game must have been played on
 * each of them, today included. With a streak of 5, those are the days aged 0 to 4.
 */
const countDaysWithThisGame = (state: RootState, now: number) =>
  state
    .get("gameStatistics")
    .get("gameIdsPerDay")
    .filter((gameIds) => gameIds.includes(selectGamePlayGameId(state)))
    .count((_, day) => daysBetween(startOf(day), now) < RATE_ME_REMINDER_DAYS_STREAK);

const offersRating: Rule = (state, now) => {
  // Without the setting, the comparison with NaN is false and nobody is asked.
  const { rateMeReminderLoginDays = Number.NaN } = selectSettings(state).application;
  return (
    selectLoggedInDaysCount(state) >= rateMeReminderLoginDays && canRate(state, now) && isHappy(state, now)
  );
};

/** For those who play often and have watched a film before, but not lately. */
const offersVideo: Rule = (state, now) => {
  const { gameOutroVideoAdsPastDays, gameOutroVideoAdsMinGamingDays } = selectSettings(state).application;
  const { lastSeenDate } = state.get("videoAds");
  const boxSeenDate = selectGameOutro(state).get("videoAdsBoxLastSeenDate");
  // Zero or a missing setting turns the offer off, and whoever has no date of a last film isn't
  // offered one.
  if (!gameOutroVideoAdsPastDays || !gameOutroVideoAdsMinGamingDays || !lastSeenDate) return false;
  const isLongAgo = (date: number) => daysBetween(date, now) >= gameOutroVideoAdsPastDays;
  // Any game makes a day count. With 7 past days, those aged 0 to 7 are in.
  const gamingDays = state
    .get("gameStatistics")
    .get("gameIdsPerDay")
    .count((_, day) => daysBetween(startOf(day), now) <= gameOutroVideoAdsPastDays);
  return (
    BonusSelectors.isVideoAdPartOfTimedBonusAvailable(state) &&
    DeviceCapabilities.videoAds(state) &&
    isLongAgo(lastSeenDate) &&
    (!boxSeenDate || isLongAgo(boxSeenDate)) &&
    gamingDays >= gameOutroVideoAdsMinGamingDays
  );
};

const canAskForNotifications: Rule = (state) =>
  DeviceCapabilities.allNotifications(state) && !notificationsActivated(state);

/**
 * Precedence comes from GAME_OUTRO_BOX_TYPES, not from the order here. chooseOutroBox also passes
 * over the last box shown, and holds the four that take turns back until isMiscDue.
 */
export const outroRules: Readonly<Record<GameOutroBoxType, Rule>> = {
  NOTIFICATION_TUTORIAL: (state, now) =>
    canAskForNotifications(state, now) && selectSessionLevel(state) <= TUTORIAL_LEVEL_LIMIT,
  ARCADE_ROOM: ArcadeRoomSelectors.hasStartedArcadeRoomsWithUnsubmittedPoints,
  // Entering a game clears the id, so an unlocking that wasn't offered by then is forgotten.
  UNLOCKED_GAME: (state) => selectGameOutro(state).get("unlockedGameId") !== undefined,
  RATE_ME_REMINDER: offersRating,
  // The count goes on while there is no promotion, so a new one may be due at once.
  SHOP_PROMOTION: (state) => selectShopPromotion(state) !== undefined && isPromotionDue(state),
  VIDEO_ADS: offersVideo,
  LOGIN: isGuestAccount,
  NOTIFICATION: canAskForNotifications,
  NOTIFICATION_DAILY: (state) =>
    DeviceCapabilities.localNotifications(state) && !LocalSubscriptionSelectors.subscribedDaily(state),
  TEAM_SUGGESTION: (state) => !isGuestAccount(state) && TeamSelectors.hasSuitableTeamSuggestion(state),
};
