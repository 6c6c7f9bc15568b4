import { LINE_RESTORED, type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { ArcadeRoomThunks } from "./arcade-room-thunks.ts";

export const arcadeRoomReactions: RealtimeReactions = {
  // A room may have been ranked meanwhile, which nothing else tells.
  [LINE_RESTORED]: (dispatch) => dispatch(ArcadeRoomThunks.refreshArcadeRooms()),
  arcade_room_finalised: withPayload(isRecordWith({ arcadeRoomId: isNumber }), (dispatch, room) =>
    dispatch(ArcadeRoomThunks.updateFinalisedArcadeRoom(room)),
  ),
  "game_event_aggregator_updated ArcadeRoomUserParticipation": withPayload(
    isRecordWith({ data: isRecordWith({ arcadeRoomId: isNumber, arcadePoints: isNumber }) }),
    (dispatch, { data }) => dispatch(ArcadeRoomThunks.updateArcadePoints(data)),
  ),
};
