import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectGameSessionData } from "#game/session/game-play-state.ts";
import {
  countUnsubmittedPoints,
  selectArcadeRoomEntities,
  selectArcadeRoomState,
} from "./arcade-room-state.ts";

const startedArcadeRooms = createSelector([selectArcadeRoomEntities], (rooms) =>
  [...rooms.values()].filter((room) => room.state === "STARTED"),
);

const notRetiredArcadeRooms = createSelector([selectArcadeRoomEntities], (rooms) =>
  [...rooms.values()].filter((room) => room.state !== "RETIRED"),
);

/** The room's id. */
const startedArcadeRoomsPerGameId = createSelector(
  [startedArcadeRooms],
  (rooms) => new Map(rooms.map((room) => [room.gameId, room.id])),
);

/** The room that the game in play was entered for, also when it has closed. */
const currentlyPlayingArcadeRoomId = (state: RootState) => selectGameSessionData(state)?.arcadeRoomId;

/** The session earns points in the room that it was opened for, and in no other. */
const hasNextRoomOpened = (state: RootState, gameId: number) => {
  const openRoomId = startedArcadeRoomsPerGameId(state).get(gameId);
  return openRoomId !== undefined && openRoomId !== currentlyPlayingArcadeRoomId(state);
};

/** The player could still submit what they have earned there. */
const startedArcadeRoomsWithUnsubmittedPoints = createSelector(
  [startedArcadeRooms, selectArcadeRoomState],
  (rooms, state) => rooms.filter(({ id }) => countUnsubmittedPoints(state, id) > 0),
);

export const ArcadeRoomSelectors = {
  startedArcadeRooms,
  notRetiredArcadeRooms,
  startedArcadeRoomsPerGameId,
  currentlyPlayingArcadeRoomId,
  hasNextRoomOpened,
  startedArcadeRoomsWithUnsubmittedPoints,
  hasStartedArcadeRoomsWithUnsubmittedPoints: (state: RootState) =>
    startedArcadeRoomsWithUnsubmittedPoints(state).length > 0,
};
