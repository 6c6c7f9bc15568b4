/*
 * Maps two kinds of realtime news to store updates. A finalised room goes through a thunk that
 * refreshes the list if the room is unknown; new points go straight to a reducer that keeps the
 * higher sum.
 */
import { newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { ArcadeRoomThunks } from "./arcade-room-thunks.ts";

export const arcadeRoomReactions: RealtimeReactions = {
  arcade_room_finalised: newsWith("arcadeRooms", isRecordWith({ arcadeRoomId: isNumber }), (dispatch, room) =>
    dispatch(ArcadeRoomThunks.updateFinalisedArcadeRoom(room)),
  ),
  "game_event_aggregator_updated ArcadeRoomUserParticipation": newsWith(
    "arcadeRooms",
    isRecordWith({ data: isRecordWith({ arcadeRoomId: isNumber, arcadePoints: isNumber }) }),
    (dispatch, { data }) => dispatch(ArcadeRoomThunks.updateArcadePoints(data)),
  ),
};
