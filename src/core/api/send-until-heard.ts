/**
 * Sends what the player changes. Two taps ask for the same: whoever asks for a change while it is the newest of its
 * thing, and not answered yet, gets its answer.
 */
import { wait } from "#core/time/wait.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { hasTimedOut, isServerOut, sendRequest } from "./request.ts";

type Send = typeof sendRequest;

/** The newest change of each thing, until it is answered. */
const newest = new Map<string, { change: string; answer: Promise<unknown> }>();

/** A player has one team, one tour and one face, whichever is chosen. */
const CHOICES = /^v2\/teams|user_slot_tours|user_avatars/;
const findThing = (endpoint: string) => CHOICES.exec(endpoint)?.[0] ?? endpoint.split("/", 3).join("/");

/** The player's last word must reach the server last, also when an earlier one has to be repeated. */
const inTurn = (send: Send) =>
  ((...request: Parameters<Send>) => {
    const thing = findThing(request[1]);
    const change = JSON.stringify(request);
    const last = newest.get(thing);
    if (last?.change === change) return last.answer;
    const ask = () => send(...request);
    const answer = last?.answer.then(ask, ask) ?? ask();
    const end = () => newest.get(thing)?.answer === answer && newest.delete(thing);
    newest.set(thing, { change, answer });
    answer.then(end, end);
    return answer;
  }) as Send;

/** What costs something, or is refused the second time. */
export const sendOnce = inTurn(sendRequest);

/**
 * What may be asked for twice without harm, such as a choice. Without an answer nobody knows whether the server has taken
 * it, so it is asked once more before the player hears of a failure.
 */
export const sendUntilHeard = inTurn(((...request: Parameters<Send>) =>
  askUntilHeard(() => sendRequest(...request))) as Send);

const LAST_PATIENCE_MS = 5000;

/**
 * After a lost answer only the server knows what has become of the change. Whoever has waited long for that one waits only a
 * moment more for this.
 */
export const findOut = <Answer>(error: unknown, question: Promise<Answer>) =>
  hasTimedOut(error) ? Promise.race([question, wait(LAST_PATIENCE_MS)]) : question;

/** For what the server does once, however often it is asked: with `onLost` its second answer may be about the first. */
export async function askUntilHeard<Answer>(ask: () => Promise<Answer>, onLost = () => {}) {
  try {
    return await ask();
  } catch (error) {
    if (!isServerOut(error)) throw error;
    onLost();
    if (hasTimedOut(error)) return Promise.race([ask(), runOutOfPatience(error)]);
    await wait(1000 * randomBetween(1, 2));
    return ask();
  }
}

async function runOutOfPatience(error: unknown): Promise<never> {
  await wait(LAST_PATIENCE_MS);
  throw error;
}
