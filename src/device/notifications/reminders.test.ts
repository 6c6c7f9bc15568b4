/** What the phone holds after the app has planned, in a place where clocks change. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { someTimedBonus } from "#bonuses/bonus-fixture.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import type { SpinOffRecord } from "#competitions/competition-records.ts";
import { spinOffReceive } from "#competitions/spin-off/spin-off-actions.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { vipStatusReceive } from "#vip/vip-actions.ts";
import type { VipStatusRecord } from "#vip/vip-records.ts";
import { LocalNotifications } from "./local-notifications.ts";
import {
  notificationsLocalRestore,
  notificationsLocalUnsubscribe,
  notificationsPushSubscribe,
  notificationsPushUnsubscribe,
} from "./notifications-actions.ts";
import type { ReminderChannel } from "./reminder-records.ts";
import { Reminders } from "./reminders-thunks.ts";

/**
 * Stands for the phone: one entry for each channel, with local time and text.
 */
const held = new Map<ReminderChannel, string>();
// The texts must be loaded before any planning, since the plan translates at once and the cases
// expect English.
await I18n.initialize("en-US");

beforeEach(() => {
  // Expected times are Berlin times, one hour ahead of UTC in winter. The clocks go forward there
  // in the night to 28 March 2027, so the case from 19:00 to 19:00 spans only 23 hours.
  vi.stubEnv("TZ", "Europe/Berlin");
  vi.useFakeTimers();
  // Makes the random delays repeatable. In the morning it gives 90 of up to 180 minutes after
  // 8:00, hence 09:30 in the cases.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
  held.clear();
  // The date lies in `LocalStore`, outside the Redux store, and would otherwise leak from one case
  // into the next.
  LocalStore.removeKey(storedKey("NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE", isNumber));
  vi.spyOn(LocalNotifications, "addLocalNotification").mockImplementation((channel, { at, text }) => {
    // The Swedish format puts the year first, as in `2027-01-11 12:00`.
    held.set(channel, `${at.toLocaleString("sv", { dateStyle: "short", timeStyle: "short" })} ${text}`);
  });
  vi.spyOn(LocalNotifications, "cancelLocalNotificationChannel").mockImplementation((channel) => {
    held.delete(channel);
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});

const { updateAfterClaimedDailyBonus, update } = Reminders;
/**
 * Counts from the faked clock, so it must be called after the time has been set, as the cases do
 * inside their functions.
 */
const timedIn = (minutes: number, id = 2) =>
  bonusReceive({
    bonus: {
      ...someTimedBonus,
      id,
      claimState: "UNCLAIMABLE",
      claimableAtDeviceTime: Date.now() + minutes * 60_000,
    },
  });
const vip = (status: Partial<VipStatusRecord>) => vipStatusReceive({ status: status as VipStatusRecord });
/**
 * `hours` is the length of the contest. With 6, one that starts at 23:30 UTC ends at 06:30 in
 * Berlin, before the reminder at 09:30, and is left out.
 */
const published = (startsAt: string, hours = 24) =>
  spinOffReceive({
    spinOff: {
      id: 1,
      state: "published",
      gameIds: [],
      results: [],
      startsAt: Date.parse(startsAt),
      endsAt: Date.parse(startsAt) + hours * 3_600_000,
    } as Partial<SpinOffRecord> as SpinOffRecord,
  });
/**
 * Without an argument the block has no end.
 */
const blocked = (blockedUntil?: string) =>
  BootupSlice.actions.error({ errorType: "USER_BLOCKED", userBlockedData: { blockedUntil } });

type Case = [name: string, now: string, happens: (dispatch: AppDispatch) => void, held: object];
const cases: Case[] = [
  [
    "the next daily bonus, for the same time tomorrow",
    "2027-01-10T12:00",
    (dispatch) => dispatch(updateAfterClaimedDailyBonus(1)),
    { dailyBonus: "2027-01-11 12:00 Dessert is served" },
  ],
  [
    "it for the same time by the clock, though the clock is changed meanwhile",
    "2027-03-27T19:00",
    (dispatch) => dispatch(updateAfterClaimedDailyBonus(1)),
    { dailyBonus: "2027-03-28 19:00 The evening is yours" },
  ],
  [
    "nothing for the night",
    "2027-01-10T23:50",
    (dispatch) => {
      // Claimable at 00:50, which is night, so it moves to 09:30 of the same day.
      dispatch(timedIn(60));
      // The bonus comes at 15:00 in Berlin and its reminder eight to eleven hours later, here
      // after midnight and so on 1 February. The warning, seven days before the downgrade, would
      // fall on 03:00.
      dispatch(
        vip({ nextBonusAvailableAt: "2027-01-31T14:00:00Z", nextDowngradeAt: "2027-02-20T02:00:00Z" }),
      );
      // Starts at 00:30 in Berlin and lasts 24 hours, so it is still on at 09:30.
      dispatch(published("2027-01-12T23:30:00Z"));
    },
    {
      timedBonus: "2027-01-11 09:30 Rise and spin",
      vipBonus: "2027-02-01 09:30 Your VIP Monthly Bonus is ready for you to collect",
      vipDowngradeWarning: "2027-02-13 09:30 Your VIP status is about to expire.",
      spinOff: "2027-01-13 09:30 Go ahead and win",
    },
  ],
  [
    "nothing of a contest that is over before the morning",
    "2027-01-10T23:50",
    (dispatch) => dispatch(published("2027-01-12T23:30:00Z", 6)),
    {},
  ],
  [
    "one reminder of each channel after a burst of claims",
    "2027-01-10T15:00",
    (dispatch) => {
      for (const minutes of [30, 60, 90]) {
        dispatch(timedIn(minutes));
        // Plans in each round, so the timed bonus is set for 15:30, 16:00 and 16:30 in turn, and
        // the last one stands.
        dispatch(updateAfterClaimedDailyBonus(1));
      }
    },
    { timedBonus: "2027-01-10 16:30 A little treat", dailyBonus: "2027-01-11 15:00 Time for a break" },
  ],
  [
    "nothing any more for a channel that is switched off",
    "2027-01-10T15:00",
    (dispatch) => {
      dispatch(timedIn(30));
      dispatch(published("2027-01-12T12:00:00Z"));
      // Plans while all channels are still on. The phone then holds the timed bonus and the
      // contest too, which the last update has to take away.
      dispatch(updateAfterClaimedDailyBonus(1));
      dispatch(notificationsLocalUnsubscribe({ channel: "timedBonus" }));
      dispatch(notificationsPushUnsubscribe({ channel: "marketing" }));
    },
    { dailyBonus: "2027-01-11 15:00 Time for a break" },
  ],
  [
    "the last warning once the first has passed, and nothing that is over",
    "2027-01-10T15:00",
    (dispatch) => {
      // The bonus date has passed. A week before the downgrade has passed as well, which leaves
      // the day before it, 12 January at 13:00.
      dispatch(
        vip({ nextBonusAvailableAt: "2027-01-01T00:00:00Z", nextDowngradeAt: "2027-01-13T12:00:00Z" }),
      );
      // Began a minute ago. Its delayed reminder would still lie ahead, but a contest that has
      // started gets none.
      dispatch(published("2027-01-10T13:59:00Z"));
    },
    { vipDowngradeWarning: "2027-01-12 13:00 Your VIP status is about to expire." },
  ],
  [
    "only the end of the block for a player who is blocked",
    "2027-01-10T15:00",
    (dispatch) => {
      dispatch(timedIn(30));
      // Puts two reminders on the phone before the block, so that the case also shows their
      // removal.
      dispatch(updateAfterClaimedDailyBonus(1));
      dispatch(blocked("2027-01-14T12:00:00Z"));
    },
    { userUnblock: "2027-01-14 13:00 " },
  ],
  [
    "nothing for a block that has no end any more",
    "2027-01-10T15:00",
    (dispatch) => {
      dispatch(blocked("2027-01-14T12:00:00Z"));
      // Sets the reminder for the first end. Once the end is gone the plan must say `null`, as
      // `undefined` would leave this one in place.
      dispatch(update());
      dispatch(blocked());
    },
    {},
  ],
];

it.each(cases)("plans %s", (_, now, happens, expected) => {
  // The cases give times without a zone, which are read as local time.
  vi.setSystemTime(new Date(now));
  const { dispatch } = createAppStore([]);
  dispatch(notificationsLocalRestore({ subscriptions: ["dailyBonus", "timedBonus", "userUnblock"] }));
  dispatch(notificationsPushSubscribe({ channel: "marketing" }));
  happens(dispatch);
  // Most actions only change the state, so the phone is brought up to date once more at the end.
  dispatch(update());
  // The channels must match exactly, so an empty object means that nothing is held. Of each text
  // only a part is needed.
  expect(Object.fromEntries(held)).toEqual(
    Object.fromEntries(
      Object.entries(expected).map(([channel, start]) => [channel, expect.stringContaining(start)]),
    ),
  );
});

it("reminds tomorrow of the daily bonus that the player has claimed on another phone", async () => {
  vi.setSystemTime(new Date("2027-01-10T12:00"));
  const { dispatch } = createAppStore([]);
  dispatch(notificationsLocalRestore({ subscriptions: ["dailyBonus"] }));
  // Stores noon of 11 January as the next bonus on this phone.
  dispatch(updateAfterClaimedDailyBonus(1));
  vi.setSystemTime(new Date("2027-01-11T10:00"));
  // By the server the next bonus is due on 12 January, so that of the 11th must have been claimed
  // elsewhere.
  const nextDailyBonusAt = "2027-01-12T00:00:00Z";
  vi.spyOn(ApiClient, "fetchBonuses").mockResolvedValue({ bonuses: [], user: {}, nextDailyBonusAt });
  await dispatch(fetchBonuses());
  dispatch(update());
  // The day follows the server, while the hour stays at the noon stored here.
  expect(held.get("dailyBonus")).toContain("2027-01-12 12:00");
});
