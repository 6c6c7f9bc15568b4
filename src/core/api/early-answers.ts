/**
 * What the app asks for whoever plays is on its way before the app itself is: the page's own script asks, and the app's
 * first request for the same takes that answer.
 */
import { serverAddress } from "./server-address.ts";

declare global {
  /** By what stands after the server's address. Nothing came where the app has to ask for itself. */
  var earlyAnswers: Map<string, Promise<Response | undefined>> | undefined;
}

const TIME_OUT_MS = 10_000;

export function askEarly(...addresses: string[]) {
  const ask = (address: string) =>
    fetch(`${serverAddress()}/${address}`, {
      cache: "no-store",
      signal: AbortSignal.timeout(TIME_OUT_MS),
    }).catch(() => undefined);
  globalThis.earlyAnswers = new Map(addresses.map((address) => [address, ask(address)]));
}

/** Once: whoever asks again wants to know what has changed. */
export function takeEarlyAnswer(address: string) {
  const answer = globalThis.earlyAnswers?.get(address);
  globalThis.earlyAnswers?.delete(address);
  return answer;
}
