/**
 * What comes to new players with which level: one thing at a time. The settings tell in the same way when high rollers,
 * slot tours and teams begin, and when the shop grows.
 */
import type { Player } from "./people/players.ts";

export const FIRST_LEVELS = {
  events: 2,
  friendRequest: 4,
  present: 6,
  survey: 7,
  presentWithStory: 9,
  offers: 11,
} as const;

export const hasReached = ({ user }: Player, thing: keyof typeof FIRST_LEVELS) =>
  user.levelId >= FIRST_LEVELS[thing];
