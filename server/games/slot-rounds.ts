/** The rounds of the slot games: chance, the bets and the wins are the server's alone. */
import { randomInt } from "node:crypto";
import type { CatalogueGame } from "../lobby/game-catalogue.ts";
import { type GameSession, sessionOf } from "../lobby/game-sessions.ts";
import { type Call, type Operations, refuse } from "../operation.ts";
import { areUnderWay, FEATURES, FIRST_GRID, type FreeGames, type Grid, playSpin } from "./slot-machine.ts";
import type { Answer, GambleResult, SlotStand, SpinResult } from "./slot-records.ts";

const MAX_DOUBLINGS = 5;

/** The draws of all reels and coins; tests may bring luck. */
export const chance = { draw: (places: number) => randomInt(places) };

/** What the server remembers of a session. */
interface Slot {
  grid: Grid;
  /** That of the last spin, which its free games are played with. */
  bet: number;
  freeGames?: FreeGames;
  doublings: number;
  lastStep: { step: number; result: object };
}

const slots = new WeakMap<GameSession, Slot>();

function slotOf(session: GameSession) {
  const known = slots.get(session);
  if (known) return known;
  const slot: Slot = { grid: FIRST_GRID, bet: 0, doublings: 0, lastStep: { step: 0, result: {} } };
  slots.set(session, slot);
  session.finishRound = () => {
    while (areUnderWay(slot.freeGames)) draw(session, slot);
  };
  return slot;
}

export const featureOf = ({ id }: Pick<CatalogueGame, "id">) => FEATURES[id % FEATURES.length] ?? "threefold";

function spin({ world, body }: Call, session: GameSession, slot: Slot): SpinResult {
  const isFree = areUnderWay(slot.freeGames);
  if (!isFree) {
    world.gameSessions.collect(session);
    const bet = Number(body.bet);
    // Each line has a tenth of it, and all that they pay is even.
    if (bet % 5) refuse(422, "unprocessable_entity");
    world.gameSessions.placeBet(session, bet);
    Object.assign(slot, { bet, doublings: 0 });
  }
  world.slotTours.count(session, { spin_more: 1, bet_more: isFree ? 0 : slot.bet });
  return draw(session, slot);
}

function draw(session: GameSession, slot: Slot): SpinResult {
  const result = playSpin(slot.bet, featureOf(session.game), slot.freeGames, chance.draw);
  Object.assign(slot, { grid: result.grid, freeGames: result.freeGames });
  session.uncollectedWin += result.win;
  return result;
}

function gamble(_: Call, session: GameSession, slot: Slot): GambleResult {
  if (!session.uncollectedWin || areUnderWay(slot.freeGames) || slot.doublings >= MAX_DOUBLINGS) refuse(422);
  slot.doublings += 1;
  session.uncollectedWin = chance.draw(2) ? 2 * session.uncollectedWin : 0;
  return { win: session.uncollectedWin, isLastStep: slot.doublings === MAX_DOUBLINGS };
}

const answer = <Result>(session: GameSession, result: Result): Answer<Result> => ({
  ...result,
  balance: session.player.user.credits,
});

/** A game whose answer was lost asks the same again, with the same number, and gets the same result. */
const inSteps =
  (take: (call: Call, session: GameSession, slot: Slot) => object) =>
  (call: Call): Answer => {
    const session = sessionOf(call);
    const slot = slotOf(session);
    const step = Number(call.body.step);
    if (step !== slot.lastStep.step) slot.lastStep = { step, result: take(call, session, slot) };
    return answer(session, slot.lastStep.result);
  };

export const slotOperations: Operations = {
  "GET v2/slots/:session"(call): Answer<SlotStand> {
    const session = sessionOf(call);
    const slot = slotOf(session);
    return answer(session, {
      bets: session.bets,
      grid: slot.grid,
      win: session.uncollectedWin,
      freeGames: areUnderWay(slot.freeGames) ? slot.freeGames : undefined,
      step: slot.lastStep.step,
    });
  },

  "POST v2/slots/:session/spin": inSteps(spin),
  "POST v2/slots/:session/gamble": inSteps(gamble),

  "POST v2/slots/:session/collect"(call): Answer {
    const session = sessionOf(call);
    call.world.gameSessions.collect(session);
    return answer(session, {});
  },
};
