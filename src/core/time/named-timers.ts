/** One-shot timers by name. A name waits at most once: scheduling it again replaces what was planned. */
import { Emitter } from "#core/utils/emitter.ts";

/** What each timer hands on when it fires. */
interface TimerParams {
  NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER: [channelsBefore: readonly string[]];
  NOTIFICATIONS_PUSH_UPDATE_ON_SERVER: [channelsBefore: readonly string[]];
  TEAM_VISIBILITY_UPDATE_ON_SERVER: [before: { isPublicBefore: boolean }];
  PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER: [before: { publicVipLevelBeforeUpdate: boolean }];
  SLOT_BATTLE_TIMER_SHOW: [];
}

type TimerName = keyof TimerParams;

/** A browser's timer fires at once when it shall wait longer. */
const LONGEST_DELAY_MS = 2 ** 31 - 1;

interface PendingTimer {
  handle: ReturnType<typeof setTimeout>;
  restart: () => void;
}

const pending = new Map<TimerName, PendingTimer>();
const fired = new Emitter<TimerParams>();

/** A delay too long for a timer leaves nothing planned. */
function scheduleTimer<Name extends TimerName>(name: Name, delayMs: number, ...params: TimerParams[Name]) {
  clearTimeout(pending.get(name)?.handle);
  pending.delete(name);
  if (delayMs > LONGEST_DELAY_MS) return;

  const handle = setTimeout(() => {
    pending.delete(name);
    fired.emit(name, ...params);
  }, delayMs);
  pending.set(name, { handle, restart: () => scheduleTimer(name, delayMs, ...params) });
}

export const NamedTimers = {
  scheduleTimer,
  /** For changes that come in bursts: each lets the timer wait anew, and what the first one handed over stays. */
  postponeTimer<Name extends TimerName>(name: Name, delayMs: number, ...params: TimerParams[Name]) {
    if (pending.has(name)) pending.get(name)?.restart();
    else scheduleTimer(name, delayMs, ...params);
  },
  /** Waits the full delay again, with what was handed over at first. */
  restartTimer: (name: TimerName) => pending.get(name)?.restart(),
  isTimerScheduled: (name: TimerName) => pending.has(name),
  on: fired.on,
};
