/**
 * What the app asks for whoever plays is on its way before the app itself is: the page's own script asks, and the app's
 * first request for the same takes that answer.
 */
import { serverAddress } from "./server-address.ts";

interface EarlyAnswer {
  response: Promise<Response | undefined>;
  request: AbortController;
}

declare global {
  /** By what stands after the server's address. Nothing came where the app has to ask for itself. */
  var earlyAnswers: Map<string, EarlyAnswer> | undefined;
}

/** After that the app asks for itself. An answer that has begun waits for the app, however long that is on its way. */
const LONGEST_SILENCE_MS = 10_000;

export function askEarly(...addresses: string[]) {
  const ask = (address: string): EarlyAnswer => {
    const request = new AbortController();
    const silence = setTimeout(() => request.abort(), LONGEST_SILENCE_MS);
    const response = fetch(`${serverAddress()}/${address}`, { cache: "no-store", signal: request.signal })
      .catch(() => undefined)
      .finally(() => clearTimeout(silence));
    return { response, request };
  };
  globalThis.earlyAnswers = new Map(addresses.map((address) => [address, ask(address)]));
}

/** Once: whoever asks again wants to know what has changed. From now on it has as much time as any other request. */
export function takeEarlyAnswer(address: string, signal: AbortSignal) {
  const answer = globalThis.earlyAnswers?.get(address);
  globalThis.earlyAnswers?.delete(address);
  signal.addEventListener("abort", () => answer?.request.abort(signal.reason));
  return answer?.response;
}
