import { LINE_RESTORED, type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { GameFeatureThunks } from "./game-features/game-features-thunks.ts";
import { UserGameThunks } from "./state/user-game-thunks.ts";

const { receiveHighrollerLevelReached, receiveUserGameUpdate, catchUpWithHighrollerLevel } = UserGameThunks;

export const lobbyReactions: RealtimeReactions = {
  [LINE_RESTORED]: (dispatch) => dispatch(catchUpWithHighrollerLevel()),
  game_feature_deactivated: withPayload(
    isRecordWith({ gameFeatureId: isNumber }),
    (dispatch, { gameFeatureId }) => dispatch(GameFeatureThunks.disableGameFeature(gameFeatureId)),
  ),
  highroller_level_reached: withPayload(
    isRecordWith({ gameId: isNumber, highrollerLevel: isNumber }),
    (dispatch, level) => dispatch(receiveHighrollerLevelReached(level)),
  ),
  "game_event_aggregator_updated UserGame": withPayload(
    isRecordWith({ data: isRecordWith({ gameId: isNumber, highrollerLevelPoints: isNumber }) }),
    (dispatch, { data }) => dispatch(receiveUserGameUpdate(data)),
  ),
};
