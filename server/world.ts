/** Everything that the server knows: the same at every start, and kept in memory only. */
import { Emitter } from "#core/utils/emitter.ts";
import { createGameSessions } from "./game-sessions.ts";
import { createPlayers, type Player } from "./players.ts";
import { createSettings } from "./settings.ts";

export type World = ReturnType<typeof createWorld>;

export function createWorld() {
  /** What players hear at once, through the realtime channel. */
  const news = new Emitter<{ NEWS: [player: Player, event: string, payload: object] }>();
  return {
    settings: createSettings(),
    players: createPlayers(),
    news,
    gameSessions: createGameSessions((player, event, payload) => news.emit("NEWS", player, event, payload)),
  };
}
