/**
 * Countdowns by name: whoever learns how long something lasts starts one, screens follow its seconds, and
 * the app reacts when it is over. Listeners belong to the name and hear every later countdown of it.
 */
import { Emitter } from "#core/utils/emitter.ts";

export type CountdownName =
  | "BONUSES"
  | "DAILY_BONUS"
  | "TIMED_BONUS"
  | "SHOP_TIMED_BONUS"
  | "ANNOUNCEMENTS"
  | "AVAILABILITIES"
  | "VOUCHERS"
  | "BOOTUP_RELOAD_BUTTON"
  | "USER_UNBLOCK"
  | "SHOP_PROMOTION"
  | "EMAIL_TIME_LIMIT_REACHED"
  | "TEAM_MISSION"
  | "TEAM_LEAGUE_CURRENT_SEASON"
  | "TEAM_LEAGUE_NEXT_SEASON"
  | "SLOT_BATTLE"
  | "SPIN_OFF_UNTIL_LIVE"
  | "SPIN_OFF_UNTIL_ENDED"
  | "SPIN_OFF_UNTIL_RETIRED"
  | "VIP_DOWNGRADE"
  | "VIP_DOWNGRADE_WARNING"
  | ArcadeRoomCountdownName
  | `ARCADE_ROOM_${number}`
  | `BONUS_PROMOTION_${number}`
  | `GAME_FEATURE_${number}`
  | `MYSTERY_${number}`
  | `SPECIAL_DEAL_${number}`
  | `SPECIAL_TOUR_${string}`;

type ArcadeRoomCountdownName =
  "ARCADE_ROOM_UNTIL_STARTED" | "ARCADE_ROOM_UNTIL_PROCESSING" | "ARCADE_ROOM_UNTIL_RETIRED";

/** What a countdown hands to those who wait for its end. */
type EndData = { [Name in CountdownName]: Name extends ArcadeRoomCountdownName ? [ArcadeRoomEnd] : [] };
interface ArcadeRoomEnd {
  arcadeRoomId: number;
}

const LONGEST_WAIT_SECONDS = 600;

const timers = new Map<CountdownName, ReturnType<typeof setTimeout>>();
/** When those that run will end, in milliseconds. */
const ends = new Map<CountdownName, number>();
/** Seconds that the last countdown of a name was held back because its end had passed already. */
const overdueWaits = new Map<CountdownName, number>();
const updates = new Emitter<Record<CountdownName, [secondsRemaining: number]>>();
const completions = new Emitter<EndData>();

/** Counts down from `seconds`, in place of a running countdown of that name. */
function register<Name extends CountdownName>(name: Name, seconds: number, ...data: EndData[Name]) {
  clear(name);
  const endsAt = Date.now() + seconds * 1000;
  // The largest number stands for "never", and an unreadable date has no end either.
  if (!(endsAt < Number.MAX_SAFE_INTEGER)) return;

  ends.set(name, endsAt);
  const complete = () => {
    timers.delete(name);
    ends.delete(name);
    updates.emit(name, 0);
    completions.emit(name, ...data);
  };
  // Counts from the end and not by ticks: timers stand still while the phone sleeps.
  const advance = (most: number) => {
    const remaining = Math.round((endsAt - Date.now()) / 1000);
    // The device's clock was put back.
    if (remaining > most) return register(name, most, ...data);
    if (remaining <= 0) return complete();
    wakeAt(remaining - 1);
    updates.emit(name, remaining);
  };
  const wakeAt = (secondsRemaining: number) =>
    timers.set(name, setTimeout(advance, endsAt - secondsRemaining * 1000 - Date.now(), secondsRemaining));

  if (seconds > 0) {
    overdueWaits.delete(name);
    wakeAt(Math.ceil(seconds) - 1);
  } else {
    // Many ends lead to a new request. While the server answers with a time that has passed, ask ever more seldom.
    const wait = Math.min((overdueWaits.get(name) ?? 0.5) * 2, LONGEST_WAIT_SECONDS);
    overdueWaits.set(name, wait);
    timers.set(name, setTimeout(complete, wait * 1000));
  }
}

/** Stops the countdown; nobody hears of an end. */
function clear(name: CountdownName) {
  clearTimeout(timers.get(name));
  timers.delete(name);
  ends.delete(name);
}

/** Nothing when no countdown of that name runs. */
function getSecondsRemaining(name: CountdownName) {
  const endsAt = ends.get(name);
  return endsAt === undefined ? undefined : Math.max(0, Math.round((endsAt - Date.now()) / 1000));
}

export const CountdownRegistry = {
  register,
  clear,
  getSecondsRemaining,
  onUpdate: updates.on,
  offUpdate: updates.off,
  onComplete: completions.on,
  offComplete: completions.off,
};
