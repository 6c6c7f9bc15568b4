/** What a game reports when it can't go on, or not as it should. */
import type { Supplier } from "#lobby/state/game-records.ts";

export class GameWrapperError extends Error {
  constructor(
    message: string,
    readonly supplier: Supplier,
    readonly lastCommands: readonly unknown[] = [],
    readonly lastMessages: readonly unknown[] = [],
  ) {
    super(message);
    this.name = `GameWrapperError - ${supplier}`;
  }
}

/** The game lets the player bet more than the level allows. */
export class UnlimitedMaxbetError extends GameWrapperError {
  constructor(
    supplier: Supplier,
    readonly currentBet: number,
    lastCommands?: readonly unknown[],
    lastMessages?: readonly unknown[],
  ) {
    super("Unlimited Maxbet", supplier, lastCommands, lastMessages);
  }
}
