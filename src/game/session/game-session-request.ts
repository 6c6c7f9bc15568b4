/** Asks the game server for a session. Each mode in which a game can be played has its own address there. */
import { userMysteriesPerGameId } from "#bonuses/mysteries/mysteries-selectors.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { selectCurrentSlotBattle } from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { type ApiPath, path } from "#core/api/request.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { GameFeatureRecord } from "#lobby/game-features/game-feature-records.ts";
import { selectGameListId } from "#lobby/state/game-state.ts";
import type { SpecialGameMode } from "#lobby/state/lobby-records.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import type {
  GameMode,
  GameSessionData,
  GameSessionResponse,
  TourGoalOfSession,
} from "./game-session-records.ts";

interface Wish {
  state: RootState;
  gameId: number;
  gameVersionId: number;
  gameMode: GameMode;
  /** A total bet. */
  desiredBet: number;
  highrollerLevel: number;
  gameFeature?: Pick<GameFeatureRecord, "id">;
  tourData?: TourGoalOfSession;
}

interface Address {
  endpoint: ApiPath;
  /** Otherwise the request's body names it. */
  namesGame?: true;
  arcadeRoomId?: number;
}

const addresses: { readonly [Mode in SpecialGameMode]: (wish: Wish) => Address | undefined } = {
  feature: ({ gameFeature }) =>
    gameFeature && { endpoint: path`v2/game_features/${gameFeature.id}/game_session` },
  "team-mission"({ state }) {
    const mission = TeamMissionSelectors.current(state);
    return mission && { endpoint: path`v2/missions/${mission.id}/game_session` };
  },
  "slot-battle"({ state, gameId }) {
    const battle = selectCurrentSlotBattle(state);
    return battle && { endpoint: path`v2/slotbattle/${battle.id}/games/${gameId}/sessions`, namesGame: true };
  },
  "spin-off"({ state, gameId }) {
    const spinOff = SpinOffSelectors.currentActive(state);
    return (
      spinOff && { endpoint: path`v2/spin_offs/${spinOff.id}/games/${gameId}/sessions`, namesGame: true }
    );
  },
  "slot-tour": ({ tourData }) =>
    tourData && { endpoint: path`v2/user_slot_tours/${tourData.tourId}/goals/${tourData.goalNumber}` },
  mystery({ state, gameId }) {
    const userMysteryId = userMysteriesPerGameId(state).get(gameId);
    return userMysteryId === undefined
      ? undefined
      : { endpoint: path`v2/user_mysteries/${userMysteryId}/sessions` };
  },
  "arcade-room"({ state, gameId }) {
    const arcadeRoomId = ArcadeRoomSelectors.startedArcadeRoomsPerGameId(state).get(gameId);
    return arcadeRoomId === undefined
      ? undefined
      : { endpoint: path`v2/arcade_rooms/${arcadeRoomId}/sessions`, arcadeRoomId };
  },
};

const usualAddress = ({ state, gameId }: Wish): Address => ({
  endpoint: path`v2/game_lists/${selectGameListId(state) ?? ""}/games/${gameId}/sessions`,
  namesGame: true,
});

/** What has ended since the player saw it has no address any more: the game is then played as usual. */
export function buildGameSessionRequest(wish: Wish) {
  const { state, gameId, gameVersionId, gameMode, desiredBet, highrollerLevel } = wish;
  const special = gameMode === "default" ? undefined : addresses[gameMode](wish);
  const { endpoint, namesGame, arcadeRoomId } = special ?? usualAddress(wish);
  const gameSessionData: GameSessionData = { gameMode: special ? gameMode : "default", arcadeRoomId };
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
