/** When the app can't go on, it begins again by itself: ever more seldom, however often the page was loaded anew. */
import { wait } from "#core/time/wait.ts";
import { randomBetween } from "#core/utils/random-utils.ts";

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 300_000;
const LONGEST_SILENCE_MS = 10_000;
/** On a slow line an answer that has begun may wait for all else that is on its way. */
const LONGEST_ANSWER_MS = 30_000;
/** How often it has begun again since the app last worked. */
const ATTEMPTS = "START_ATTEMPTS";
const ATTEMPTS_IF_UNKNOWN = 3;

let isWaiting = false;
let attempt: Promise<boolean> | undefined;

/** Unless the app has found another way on by then. */
export async function beginAgain(isNeeded = () => true) {
  if (isWaiting) return;
  isWaiting = true;
  do await waitForNextAttempt();
  while (isNeeded() && !(await beginAgainNow()));
  isWaiting = false;
}

/**
 * For the player, who needn't wait. Gives false when there is no page to be had: then everything is as before. Further taps
 * wait with the first: on a slow line each page on its way would hold up the others.
 */
export function beginAgainNow() {
  attempt ??= reloadIfPossible().finally(() => {
    attempt = undefined;
  });
  return attempt;
}

async function reloadIfPossible() {
  const isPossible = await canLoadPage();
  if (isPossible) location.reload();
  return isPossible;
}

/** After an outage thousands of apps wait: they don't all come back in the same second. */
const waitForNextAttempt = () =>
  wait(Math.min(FIRST_WAIT_MS * 2 ** countAttempt(), LONGEST_WAIT_MS) * randomBetween(1, 1.5));

function countAttempt() {
  try {
    const attempts = Number(sessionStorage.getItem(ATTEMPTS));
    sessionStorage.setItem(ATTEMPTS, `${attempts + 1}`);
    return attempts;
  } catch {
    return ATTEMPTS_IF_UNKNOWN;
  }
}

export function forgetAttempts() {
  try {
    sessionStorage.removeItem(ATTEMPTS);
  } catch {
    // A storage that is forbidden remembers none.
  }
}

/**
 * Without the server, a page loaded anew would leave the player with the browser's words, or with a hotel's log-in page. A
 * phone has the page itself.
 */
export const canLoadPage = async () =>
  !location.protocol.startsWith("http") ||
  Promise.race([askForPage(), wait(LONGEST_ANSWER_MS).then(() => false)]);

async function askForPage() {
  const silence = wait(LONGEST_SILENCE_MS).then(() => undefined);
  try {
    const page = await Promise.race([fetch(location.href, { cache: "no-store" }), silence]);
    return !!page?.ok && (await page.text()).includes('id="root"');
  } catch {
    return false;
  }
}
