/** Bonuses that are hidden in games for a while. Vouchers bring them to the players. */
import type { CountdownName } from "#core/time/countdown-registry.ts";

/** A bonus hidden in one game. */
export interface MysteryRecord {
  id: number;
  gameId: number;
  /** The higher one is shown first. */
  priority: number;
}

export type UserMysteryState = "started" | "completed" | "bonus_awarded" | "failed";

/** The player's own part in a mystery, from the moment in which the player began to look for the bonus. */
export interface UserMysteryRecord {
  id: number;
  state: UserMysteryState;
}

export const MysteryCountdownKeys = {
  getCountdownKey: ({ id }: Pick<MysteryRecord, "id">): CountdownName => `MYSTERY_${id}`,
};
