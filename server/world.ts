/** Everything that the server knows: the same at every start, and kept in memory only. */
import { createPlayers } from "./players.ts";
import { createSettings } from "./settings.ts";

export type World = ReturnType<typeof createWorld>;

export const createWorld = () => ({
  settings: createSettings(),
  players: createPlayers(),
});
