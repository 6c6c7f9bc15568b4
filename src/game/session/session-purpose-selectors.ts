/** What a game can be played for beside itself, and where the game server grants the session for it. */
import { userMysteriesPerGameId } from "#bonuses/mysteries/mysteries-selectors.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { selectCurrentSlotBattle } from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import { type ApiPath, path } from "#core/api/request.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameFeatureRecord } from "#lobby/game-features/game-feature-records.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import type { SpecialGameMode } from "#lobby/state/lobby-records.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { selectGamePlayGameId, selectGameSessionData } from "./game-play-state.ts";
import type { GameStart, TourGoalOfSession } from "./game-session-records.ts";

/** A game, with what it is offered for. */
export interface OfferedGame {
  state: RootState;
  gameId: number;
  gameFeature?: Pick<GameFeatureRecord, "id">;
  tourData?: TourGoalOfSession;
}

interface Purpose {
  /** Tells it from others of its mode: the tour, the contest, the room. */
  id: number;
  endpoint: ApiPath;
  /** Otherwise the request's body names the game. */
  namesGame?: true;
}

const purposes: { readonly [Mode in SpecialGameMode]: (game: OfferedGame) => Purpose | undefined } = {
  feature: ({ gameFeature }) =>
    gameFeature && { id: gameFeature.id, endpoint: path`v2/game_features/${gameFeature.id}/game_session` },
  "team-mission"({ state }) {
    const { id } = TeamMissionSelectors.current(state) ?? {};
    return id === undefined ? undefined : { id, endpoint: path`v2/missions/${id}/game_session` };
  },
  "slot-battle"({ state, gameId }) {
    const { id } = selectCurrentSlotBattle(state) ?? {};
    if (id === undefined) return undefined;
    return { id, endpoint: path`v2/slotbattle/${id}/games/${gameId}/sessions`, namesGame: true };
  },
  "spin-off"({ state, gameId }) {
    const { id } = SpinOffSelectors.currentActive(state) ?? {};
    if (id === undefined) return undefined;
    return { id, endpoint: path`v2/spin_offs/${id}/games/${gameId}/sessions`, namesGame: true };
  },
  "slot-tour": ({ tourData }) =>
    tourData && {
      id: tourData.tourId,
      endpoint: path`v2/user_slot_tours/${tourData.tourId}/goals/${tourData.goalNumber}`,
    },
  mystery({ state, gameId }) {
    const id = userMysteriesPerGameId(state).get(gameId);
    return id === undefined ? undefined : { id, endpoint: path`v2/user_mysteries/${id}/sessions` };
  },
  "arcade-room"({ state, gameId }) {
    const id = ArcadeRoomSelectors.startedArcadeRoomsPerGameId(state).get(gameId);
    return id === undefined ? undefined : { id, endpoint: path`v2/arcade_rooms/${id}/sessions` };
  },
};

/** Nothing when the game is played for itself, or when what the player has seen is over. */
export const findPurpose = ({ gameMode, ...game }: OfferedGame & Pick<GameStart, "gameMode">) =>
  gameMode === "default" ? undefined : purposes[gameMode](game);

export const offeredGame = (state: RootState, gameId: number): OfferedGame => {
  const goal = SlotTourSelectors.goalsPerGameId(state).get(gameId);
  return {
    state,
    gameId,
    gameFeature: GameFeatureSelectors.perGameId(state).get(gameId),
    tourData: goal && { goalNumber: goal.number, tourId: goal.tourId },
  };
};

/**
 * Whether the player is in the game already, and for the same thing: a session of the last tour reaches no goal of the
 * next one. Once that thing is over, the game goes on as it is.
 */
export function isPlayedFor(state: RootState, { gameId, gameMode }: Pick<GameStart, "gameId" | "gameMode">) {
  const session = selectGameSessionData(state);
  if (selectGamePlayGameId(state) !== gameId || session?.gameMode !== gameMode) return false;
  const purpose = findPurpose({ gameMode, ...offeredGame(state, gameId) });
  return !purpose || purpose.id === session.purposeId;
}
