/** Follows the phases that end by the clock, and reminds the player before the end. */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { SECONDS_PER_MINUTE } from "#core/time/time-constants.ts";
import { inGameNotificationsAdd } from "#game/session/in-game/in-game-actions.ts";
import { isInGame } from "#overlays/ui-selectors.ts";
import { type ArcadeRoomRecord, getCountdownKey } from "./arcade-room-records.ts";
import { ArcadeRoomSelectors } from "./arcade-room-selectors.ts";
import { selectArcadeRoomEntities } from "./arcade-room-state.ts";

const ends = [
  { phase: "PUBLISHED", at: "startsAt", countdown: "ARCADE_ROOM_UNTIL_STARTED" },
  { phase: "STARTED", at: "endsAt", countdown: "ARCADE_ROOM_UNTIL_PROCESSING" },
  { phase: "FINALISED", at: "retiresAt", countdown: "ARCADE_ROOM_UNTIL_RETIRED" },
] as const;

/** How long the points are counted, only the server knows. */
export const findPhaseEnd = (room: Omit<ArcadeRoomRecord, "skyscraperImageUrl">) => {
  const end = ends.find(({ phase }) => phase === room.state);
  return end && room[end.at];
};

/** Each end has one countdown, which waits for the room that is next. The screens follow one of each room's own. */
export const handleArcadeRoomStateChange = (): AppThunk => (_, getState) => {
  const arcadeRooms = [...selectArcadeRoomEntities(getState()).values()];
  for (const { phase, at, countdown } of ends) {
    const waiting = arcadeRooms
      .filter(({ state }) => state === phase)
      .map((room) => ({ room, secondsRemaining: calculateSecondsUntil(room[at]) }))
      .sort((one, other) => one.secondsRemaining - other.secondsRemaining);
    for (const { room, secondsRemaining } of waiting) {
      CountdownRegistry.register(getCountdownKey(room), secondsRemaining);
    }
    const [next] = waiting;
    if (next) CountdownRegistry.register(countdown, next.secondsRemaining, { arcadeRoomId: next.room.id });
    else CountdownRegistry.clear(countdown);
  }
};

const REMINDER_MINUTES: readonly number[] = [5, 1];

/** Who is in a game may forget that points are worth nothing until they are submitted. */
export const remindOfUnsubmittedPoints =
  (secondsRemaining: number): AppThunk =>
  (dispatch, getState) => {
    const minutesRemaining = secondsRemaining / SECONDS_PER_MINUTE;
    if (!REMINDER_MINUTES.includes(minutesRemaining) || !isInGame(getState())) return;
    for (const { id, endsAt } of ArcadeRoomSelectors.startedArcadeRoomsWithUnsubmittedPoints(getState())) {
      if (Math.round(calculateSecondsUntil(endsAt) / SECONDS_PER_MINUTE) !== minutesRemaining) continue;
      const ingameNotification = {
        type: "ARCADE_ROOM_UNTIL_ENDED",
        id: `${id} ${minutesRemaining}`,
        data: { minutesRemaining, arcadeRoomId: id },
      } as const;
      dispatch(inGameNotificationsAdd({ ingameNotification }));
    }
  };
