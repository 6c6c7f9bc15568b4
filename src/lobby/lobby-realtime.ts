/*
 * Ties the names of realtime events to lobby thunks. Each entry gives a topic, the shape its
 * payload must have and a dispatch that takes the typed payload, so the thunks get fields already
 * known to be numbers.
 */
import { newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { GameFeatureThunks } from "./game-features/game-features-thunks.ts";
import { UserGameThunks } from "./state/user-game-thunks.ts";

const { receiveHighrollerLevelReached, receiveUserGameUpdate } = UserGameThunks;

/**
 * The keys are the event names themselves, including the one with a space, and must match them
 * exactly.
 */
export const lobbyReactions: RealtimeReactions = {
  game_feature_deactivated: newsWith(
    "offers",
    isRecordWith({ gameFeatureId: isNumber }),
    (dispatch, { gameFeatureId }) => dispatch(GameFeatureThunks.disableGameFeature(gameFeatureId)),
  ),
  highroller_level_reached: newsWith(
    "runningGame",
    isRecordWith({ gameId: isNumber, highrollerLevel: isNumber }),
    (dispatch, level) => dispatch(receiveHighrollerLevelReached(level)),
  ),
  "game_event_aggregator_updated UserGame": newsWith(
    "runningGame",
    isRecordWith({ data: isRecordWith({ gameId: isNumber, highrollerLevelPoints: isNumber }) }),
    (dispatch, { data }) => dispatch(receiveUserGameUpdate(data)),
  ),
};
