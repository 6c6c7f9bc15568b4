/** Asks the game server. A line that is lost for a while costs the player nothing but time. */
import { camelizeKeys } from "#core/utils/app-utils.ts";
import type { Answer, GambleResult, SlotStand, SpinResult } from "../slot-records.ts";
import { events } from "./events.ts";
import { visit } from "./package.ts";

/** In milliseconds: when the app is told that an answer is late, and when one won't come any more. */
const LATE = 1500;
const LOST = 5000;
/** After so many in a row the connection counts as lost. */
const ATTEMPTS = 4;

export class Refusal extends Error {
  constructor(readonly status: number) {
    super(`${status}`);
  }
}

/** By it the server knows a question that it has answered already. */
let step = 0;

const addressOf = (path: string) => `${visit.server}/v2/slots/${visit.session}${path}`;

async function request(path: string, body?: object) {
  const response = await fetch(addressOf(path), {
    method: body ? "POST" : "GET",
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(LOST),
  });
  if (response.status >= 400 && response.status < 500) throw new Refusal(response.status);
  if (!response.ok) throw new Error(`${response.status}`);
  return camelizeKeys(await response.json());
}

/** Tries again and again, at last whenever the app says that it's worth a try. */
async function ask(path: string, body?: object) {
  let isLate = false;
  const setLate = (value: boolean) => {
    if (value !== isLate) events.emit("WAITING", value);
    isLate = value;
  };
  for (let failures = 0; ; failures++) {
    const timer = setTimeout(setLate, LATE, true);
    try {
      const answer = await request(path, body);
      setLate(false);
      return answer;
    } catch (error) {
      if (error instanceof Refusal) {
        setLate(false);
        throw error;
      }
    } finally {
      clearTimeout(timer);
    }
    if (failures % ATTEMPTS < ATTEMPTS - 1) {
      await new Promise((resolve) => setTimeout(resolve, 400 * failures));
    } else {
      setLate(false);
      events.emit("DISCONNECTED");
      await new Promise<void>((resolve) => events.once("RECONNECT", resolve));
    }
  }
}

export const server = {
  /** Fails when there is no connection: a game that hasn't begun can be entered anew. */
  async enter() {
    const stand = (await request("")) as Answer<SlotStand>;
    step = stand.step;
    return stand;
  },
  look: () => ask("") as Promise<Answer<SlotStand>>,
  spin: (bet: number) => ask("/spin", { step: ++step, bet }) as Promise<Answer<SpinResult>>,
  gamble: () => ask("/gamble", { step: ++step }) as Promise<Answer<GambleResult>>,
  collect: () => ask("/collect", {}) as Promise<Answer>,
  /** The page may be gone before the answer. */
  end: () => void fetch(addressOf("/end"), { method: "POST", keepalive: true }).catch(() => {}),
};
