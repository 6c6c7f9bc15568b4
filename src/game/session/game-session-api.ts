import { path, sendRequest } from "#core/api/request.ts";

export const gameSessionApi = {
  /** Whether the session that has lost its server can go on. */
  fetchIsGameSessionResumable: async (gameId: number) =>
    Boolean(await sendRequest<unknown>("GET", path`v2/games/${gameId}/sessions/resumable`)),
};
