import { path, sendRequest } from "#core/api/request.ts";
import { isNullable, isOptional, isRecordOf } from "#core/utils/shapes.ts";

export const gameSessionApi = {
  /** The session that the game server holds open for the player, wherever it was begun. */
  fetchActiveGameSession: () =>
    sendRequest(
      "GET",
      path`v2/games/sessions/active`,
      {},
      { activeGameSession: isOptional(isNullable(isRecordOf<{ gameId: number }>)) },
    ),

  /** Whether the session that has lost its server can go on. */
  async fetchIsGameSessionResumable(gameId: number) {
    const session: unknown = await sendRequest("GET", path`v2/games/${gameId}/sessions/resumable`);
    return session !== undefined;
  },
};
