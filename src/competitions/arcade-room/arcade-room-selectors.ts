/*
 * Derives lists and lookups from the room state. The started rooms feed both the map by game and
 * the filter for unsubmitted points; if two started rooms share a game, the map holds the later
 * one. createSelector returns the same array or map until its inputs change, so readers see a new
 * reference only after a change.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectPlayedPurposeId } from "#game/session/game-play-state.ts";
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
const currentlyPlayingArcadeRoomId = (state: RootState) => selectPlayedPurposeId(state, "arcade-room");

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
  startedArcadeRoomsWithUnsubmittedPoints,
  // Needs no memo of its own: a boolean compares by value, and the list behind it is memoised.
  hasStartedArcadeRoomsWithUnsubmittedPoints: (state: RootState) =>
    startedArcadeRoomsWithUnsubmittedPoints(state).length > 0,
};
