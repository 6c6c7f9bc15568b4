/** Asks the game server for a session. Each mode in which a game can be played has its own address there. */
import { ApiClient } from "#core/api/api-client.ts";
import { path } from "#core/api/request.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import { selectGameListId } from "#lobby/state/game-state.ts";
import type { GameMode, GameSessionData, GameSessionResponse } from "./game-session-records.ts";
import { findPurpose, type OfferedGame } from "./session-purpose-selectors.ts";

interface Wish extends OfferedGame {
  gameVersionId: number;
  gameMode: GameMode;
  /** A total bet. */
  desiredBet: number;
  highrollerLevel: number;
}

const usualAddress = ({ state, gameId }: Wish) => ({
  endpoint: path`v2/game_lists/${selectGameListId(state) ?? ""}/games/${gameId}/sessions`,
  namesGame: true,
});

/** What has ended since the player saw it has no address any more: the game is then played as usual. */
export function buildGameSessionRequest(wish: Wish) {
  const { state, gameId, gameVersionId, gameMode, desiredBet, highrollerLevel } = wish;
  const purpose = findPurpose(wish);
  const { endpoint, namesGame } = purpose ?? usualAddress(wish);
  const gameSessionData: GameSessionData = {
    gameMode: purpose ? gameMode : "default",
    purposeId: purpose?.id,
  };
  const openGameSessionPromise = ApiClient.sendRequest<GameSessionResponse>(
    "POST",
    endpoint,
    {
      ...(!namesGame && { gameId }),
      gameVersionId,
      deviceModel: selectSystem(state).model,
      restoredBet: desiredBet,
      highrollerLevel,
      debug: import.meta.env.DEV,
    },
    { gameSession: isRecordOf, userGame: isRecordOf },
  );
  return { openGameSessionPromise, gameSessionData };
}
