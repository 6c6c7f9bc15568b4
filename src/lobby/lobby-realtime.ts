import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { GameFeatureThunks } from "./state/game-features-thunks.ts";
import { UserGameThunks } from "./state/user-game-thunks.ts";

const { receiveHighrollerLevelReached, receiveUserGameUpdate } = UserGameThunks;

export const lobbyReactions: RealtimeReactions = {
  game_feature_deactivated: (dispatch, { gameFeatureId }: { gameFeatureId: number }) =>
    dispatch(GameFeatureThunks.disableGameFeature(gameFeatureId)),
  highroller_level_reached: (dispatch, level: Parameters<typeof receiveHighrollerLevelReached>[0]) =>
    dispatch(receiveHighrollerLevelReached(level)),
  "game_event_aggregator_updated UserGame": (
    dispatch,
    { data }: { data: Parameters<typeof receiveUserGameUpdate>[0] },
  ) => dispatch(receiveUserGameUpdate(data)),
};
