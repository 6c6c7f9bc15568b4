/** Keeps the screen on in a browser, where a lock ends whenever the page is hidden and has to be asked for again. */
let lock: Promise<WakeLockSentinel> | undefined;

export function preventSleep() {
  document.addEventListener("visibilitychange", preventSleep);
  if (lock || document.hidden) return;
  const asked = requestLock();
  const forget = () => {
    if (lock === asked) lock = undefined;
  };
  // A browser that doesn't offer locks, or saves its battery, refuses: then the screen may sleep.
  asked.then((sentinel) => sentinel.addEventListener("release", forget), forget);
  lock = asked;
}

export function allowSleep() {
  document.removeEventListener("visibilitychange", preventSleep);
  lock?.then((sentinel) => sentinel.release()).catch(() => {});
  lock = undefined;
}

const requestLock = async () => navigator.wakeLock.request("screen");
