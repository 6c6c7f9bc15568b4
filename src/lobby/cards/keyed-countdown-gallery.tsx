/*
 * Shows KeyedCountdown in each look of its style sheet, with a smaller holder for the badges and a
 * text around the time for the guide.
 */
import { Specimens } from "#gallery/specimens.tsx";
import countdown from "./keyed-countdown.module.css";
import { KeyedCountdown } from "./keyed-countdown.tsx";
import classes from "./keyed-countdown-gallery.module.css";

/**
 * The 3599 seconds are 59:59, just short of an hour, so the short format drops the hours; 14,879
 * are 04:07:59 and keep them.
 */
export default function KeyedCountdownGallery() {
  return (
    <Specimens title="Countdowns" of={countdown}>
      {(look) => (
        <div className={look.includes("badge") ? classes.mark : classes.room}>
          <KeyedCountdown
            countdownKey="ARCADE_ROOM_UNTIL_STARTED"
            secondsRemaining={look.startsWith("arcade-room-badge") ? 3599 : 14_879}
            shortFormat
            styleCSS={look}
            translation={
              look === "arcade-room-guide"
                ? { key: "overlays.ArcadeRoom.tutorial.countdown", token: "time" }
                : undefined
            }
          />
        </div>
      )}
    </Specimens>
  );
}
