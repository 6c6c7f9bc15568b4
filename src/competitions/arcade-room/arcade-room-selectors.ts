import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { ArcadeSubmissionRecord } from "./arcade-room-records.ts";

const selectArcadeRoomEntities = (state: RootState) => state.get("arcadeRoom").entities;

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

/** The player could still submit what they have earned there. */
const startedArcadeRoomsWithUnsubmittedPoints = createSelector(
  [startedArcadeRooms, (state: RootState) => state.get("arcadeRoom")],
  (rooms, { points, submissions }) =>
    rooms.filter(({ id }) => countUnsubmittedPoints(points.get(id), submissions.get(id)) > 0),
);

/** The server counts all that the player has earned. */
const countUnsubmittedPoints = (earned = 0, submissions: readonly ArcadeSubmissionRecord[] = []) =>
  earned && submissions.reduce((rest, { arcadePoints }) => rest - arcadePoints, earned);

export const ArcadeRoomSelectors = {
  startedArcadeRooms,
  notRetiredArcadeRooms,
  startedArcadeRoomsPerGameId,
  startedArcadeRoomsWithUnsubmittedPoints,
  hasStartedArcadeRoomsWithUnsubmittedPoints: (state: RootState) =>
    startedArcadeRoomsWithUnsubmittedPoints(state).length > 0,
};
