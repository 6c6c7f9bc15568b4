import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { type ArcadeRoomRecord, getCountdownKey } from "../arcade-room-records.ts";
import classes from "./arcade-room-guide.module.css";
import { ArcadeRoomInfoRules } from "./arcade-room-info-rules.tsx";

/** Before the room opens there is time to read the rules. */
export const ArcadeRoomGuide = ({ room }: { room: ArcadeRoomRecord }) => (
  <div className={classes.guide}>
    <div className={classes.rules}>
      <ArcadeRoomInfoRules />
    </div>
    <footer className={classes.footer}>
      <KeyedCountdown
        styleCSS="arcade-room-guide"
        countdownKey={getCountdownKey(room)}
        secondsRemaining={calculateSecondsUntil(room.startsAt, true)}
        translation={{ key: "overlays.ArcadeRoom.tutorial.countdown", token: "time" }}
      />
    </footer>
  </div>
);
