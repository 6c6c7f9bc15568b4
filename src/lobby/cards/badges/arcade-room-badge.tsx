/*
 * Draws the arcade room icon on a game's card while the store has a started room for that game,
 * and nothing otherwise. The timer is a component of its own inside the icon, so its countdown
 * hook runs only when there is a room and the caller allows a timer.
 */
import { type ArcadeRoomRecord, getCountdownKey } from "#competitions/arcade-room/arcade-room-records.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { selectArcadeRoomById } from "#competitions/arcade-room/arcade-room-state.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { KeyedCountdown } from "../keyed-countdown.tsx";
import { ArcadeRoomIcon } from "./game-mode-marks.tsx";

/** A game with a running arcade room. In its last hour the badge may count down. */
export function ArcadeRoomBadge({ gameId, allowToShowTimer }: { gameId: number; allowToShowTimer: boolean }) {
  const room = useAppSelector((state) =>
    selectArcadeRoomById(ArcadeRoomSelectors.startedArcadeRoomsPerGameId(state).get(gameId))(state),
  );
  return room && <ArcadeRoomIcon>{allowToShowTimer && <LastHour room={room} />}</ArcadeRoomIcon>;
}

/**
 * The hook runs before the check of the hour, so the timer can appear while the card is on screen:
 * at 3600 seconds it still shows nothing, at 3599 it does.
 */
function LastHour({ room }: { room: ArcadeRoomRecord }) {
  const countdownKey = getCountdownKey(room);
  const initialValue = calculateSecondsUntil(room.endsAt, true);
  const secondsRemaining = useCountdown({ countdownKey, initialValue });
  return (
    secondsRemaining < SECONDS_PER_HOUR && (
      <KeyedCountdown
        countdownKey={countdownKey}
        secondsRemaining={secondsRemaining}
        styleCSS="arcade-room-badge"
        shortFormat
      />
    )
  );
}
