/**
 * Sends what may be asked for twice without harm, such as a choice. Without an answer nobody knows whether the server has
 * taken it, so it is asked once more before the player hears of a failure.
 */
import { wait } from "#core/time/wait.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { hasTimedOut, isServerOut, sendRequest } from "./request.ts";

/** The last request for each kind of thing, until it is answered. */
const lastOf = new Map<string, Promise<unknown>>();

/** The player's last word must reach the server last, also when an earlier one has to be repeated. */
function sendInTurn<Answer>(kind: string, send: () => Promise<Answer>) {
  const answer = lastOf.get(kind)?.then(send, send) ?? send();
  const end = () => lastOf.get(kind) === answer && lastOf.delete(kind);
  lastOf.set(kind, answer);
  answer.then(end, end);
  return answer;
}

export const sendUntilHeard = ((...request: Parameters<typeof sendRequest>) => {
  const [, endpoint] = request;
  return sendInTurn(endpoint.split("/", 2).join("/"), () => askUntilHeard(() => sendRequest(...request)));
}) as typeof sendRequest;

/** For what the server does once, however often it is asked: with `onLost` its second answer may be about the first. */
export async function askUntilHeard<Answer>(ask: () => Promise<Answer>, onLost = () => {}) {
  try {
    return await ask();
  } catch (error) {
    if (!isServerOut(error)) throw error;
    onLost();
    if (hasTimedOut(error)) throw error;
    await wait(1000 * randomBetween(1, 2));
    return ask();
  }
}
