import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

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

export const ArcadeRoomSelectors = { startedArcadeRooms, notRetiredArcadeRooms, startedArcadeRoomsPerGameId };
