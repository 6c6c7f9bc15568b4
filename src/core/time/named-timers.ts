/** One-shot timers by name. A name waits at most once: scheduling it again replaces what was planned. */
import type { AppThunk } from "#core/store/root-state.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { OpenQuestions } from "#core/utils/open-questions.ts";

/** The work itself: a page that is being closed waits for no `import()`, not even of code that is there. */
type Update = AppThunk<Promise<void>>;

/** What each timer hands on when it fires. */
interface TimerParams {
  NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER: [Update];
  NOTIFICATIONS_PUSH_UPDATE_ON_SERVER: [Update];
  TEAM_VISIBILITY_UPDATE_ON_SERVER: [Update];
  PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER: [Update];
  SLOT_BATTLE_TIMER_SHOW: [];
  SPIN_OFF_NEWS: [];
}

type TimerName = keyof TimerParams;

/** A browser's timer fires at once when it shall wait longer. */
const LONGEST_DELAY_MS = 2 ** 31 - 1;

interface PendingTimer {
  delayMs: number;
  handle: ReturnType<typeof setTimeout>;
  fire: () => void;
  restart: () => void;
}

const pending = new Map<TimerName, PendingTimer>();
/** They only wait for more changes of their kind. */
const bursts = new Set<TimerName>();
const fired = new Emitter<TimerParams>();
const works = new OpenQuestions<TimerName>();

/** A delay too long for a timer leaves nothing planned. */
function scheduleTimer<Name extends TimerName>(name: Name, delayMs: number, ...params: TimerParams[Name]) {
  clearTimeout(pending.get(name)?.handle);
  pending.delete(name);
  if (delayMs > LONGEST_DELAY_MS) return;

  const fire = () => {
    pending.delete(name);
    fired.emit(name, ...params);
  };
  const restart = () => scheduleTimer(name, delayMs, ...params);
  pending.set(name, { delayMs, handle: setTimeout(fire, delayMs), fire, restart });
}

export const NamedTimers = {
  scheduleTimer,
  /** For changes that come in bursts: each lets the timer wait anew, and what the first one handed over stays. */
  postponeTimer<Name extends TimerName>(name: Name, delayMs: number, ...params: TimerParams[Name]) {
    bursts.add(name);
    if (pending.has(name)) pending.get(name)?.restart();
    else scheduleTimer(name, delayMs, ...params);
  },
  /**
   * For a change that has failed. Gives whether a newer one of its kind waits: that tells the server all, and only when it
   * fails, too, everything is as it was before the first.
   */
  leaveToNewer<Name extends TimerName>(name: Name, ...params: TimerParams[Name]) {
    const newer = pending.get(name);
    if (newer) scheduleTimer(name, newer.delayMs, ...params);
    return newer !== undefined;
  },
  /** The player leaves, and may not come back: no more changes are waited for. */
  endBursts() {
    for (const name of bursts) {
      clearTimeout(pending.get(name)?.handle);
      pending.get(name)?.fire();
    }
  },
  /** Waits the full delay again, with what was handed over at first. */
  restartTimer: (name: TimerName) => pending.get(name)?.restart(),
  isTimerScheduled: (name: TimerName) => pending.has(name),
  /** Until the work that it begins is done, too. What the server says of a change before that is out of date. */
  isUnderWay: (name: TimerName) => pending.has(name) || works.isOpen(name),
  /** Whoever does some work then gives its promise. */
  on<Name extends TimerName>(name: Name, listener: (...params: TimerParams[Name]) => unknown) {
    fired.on(name, (...params) => void works.ask(name, async () => void (await listener(...params))));
  },
};
