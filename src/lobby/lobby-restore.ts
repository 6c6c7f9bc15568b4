import type { Restore } from "#core/start/restore.ts";
import { LobbyThunks } from "./state/lobby-thunks.ts";

export const lobbyRestore: Restore = {
  // The settings say what has become of old favourites.
  afterSettings: LobbyThunks.restore(),
};
