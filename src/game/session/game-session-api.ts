import { path, sendRequest } from "#core/api/request.ts";

export const gameSessionApi = {
  /** The session that the game server holds open for the player, wherever it was begun. */
  fetchActiveGameSession: () =>
    sendRequest<{ activeGameSession: { gameId: number } | null }>("GET", path`v2/games/sessions/active`),

  /** Whether the session that has lost its server can go on. */
  fetchIsGameSessionResumable: async (gameId: number) =>
    Boolean(await sendRequest<unknown>("GET", path`v2/games/${gameId}/sessions/resumable`)),
};
