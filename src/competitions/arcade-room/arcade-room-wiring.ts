/*
 * Moves rooms on when their countdowns end: each handler stores the new phase and then dispatches
 * handleArcadeRoomStateChange, which is given no room and so can learn of the change only from the
 * store. The step to FINALISED isn't timed here; it comes from the server.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { handleArcadeRoomStateChange, remindOfUnsubmittedPoints } from "./arcade-room-phases-thunks.ts";
import { ArcadeRoomSlice } from "./arcade-room-state.ts";

const { notifyStarted, notifyProcessing, notifyRetired } = ArcadeRoomSlice.actions;

export const wireArcadeRooms: Wire = (dispatch) => {
  CountdownRegistry.onComplete("ARCADE_ROOM_UNTIL_STARTED", ({ arcadeRoomId: id }) => {
    dispatch(notifyStarted({ id }));
    dispatch(handleArcadeRoomStateChange());
  });
  CountdownRegistry.onComplete("ARCADE_ROOM_UNTIL_PROCESSING", ({ arcadeRoomId: id }) => {
    dispatch(notifyProcessing({ id }));
    dispatch(handleArcadeRoomStateChange());
  });
  CountdownRegistry.onComplete("ARCADE_ROOM_UNTIL_RETIRED", ({ arcadeRoomId }) => {
    // Closes the room's overlay before the room turns RETIRED, so the screen isn't left showing a
    // retired room.
    dispatch(UiActions.hideOverlay("arcade-room", { arcadeRoomId }));
    dispatch(notifyRetired({ id: arcadeRoomId }));
    dispatch(handleArcadeRoomStateChange());
  });
  CountdownRegistry.onUpdate("ARCADE_ROOM_UNTIL_PROCESSING", (secondsRemaining) =>
    dispatch(remindOfUnsubmittedPoints(secondsRemaining)),
  );
};
