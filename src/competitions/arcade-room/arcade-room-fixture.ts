/** Arcade rooms for tests and the gallery. */
import type { RootState } from "#core/store/root-state.ts";
import type { ArcadeRoomRecord } from "./arcade-room-records.ts";
import type { ArcadeRoomState } from "./arcade-room-state.ts";

/**
 * Counts from the moment of the call, and negative hours lie in the past: -1 is an hour ago.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * The default start fits the requested state: a PUBLISHED room starts in an hour, others started
 * an hour ago. Overrides are spread last, so they win.
 */
export const arcadeRoomOf = (gameId: number, more: Partial<ArcadeRoomRecord> = {}): ArcadeRoomRecord => ({
  id: gameId,
  gameId,
  state: "STARTED",
  startsAt: inHours(more.state === "PUBLISHED" ? 1 : -1),
  endsAt: inHours(2),
  retiresAt: inHours(4),
  submissionTicketCost: 1,
  awardedSubmissionCount: 10,
  ...more,
});

/** With what the player has there, if need be. */
export const withArcadeRoom = (room: ArcadeRoomRecord, more: Partial<ArcadeRoomState> = {}) =>
  withArcadeRooms([room], more);

/**
 * Replaces the rooms already in the state. They are keyed by id, which defaults to the gameId, so
 * two rooms of one game need different ids or the later one wins.
 */
export const withArcadeRooms =
  (rooms: readonly ArcadeRoomRecord[], more: Partial<ArcadeRoomState> = {}) =>
  (state: RootState) =>
    state.update("arcadeRoom", (arcadeRoom) => ({
      ...arcadeRoom,
      entities: new Map(rooms.map((room) => [room.id, room])),
      ...more,
    }));
