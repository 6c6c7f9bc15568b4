/*
 * Plays the change from the last common star to the first legendary one over the whole screen,
 * then closes itself. Two timers start when it mounts, one for the sound and one for hiding the
 * overlay. `celebrateNextLevel` opens it right after the level-up overlay, so that it lies on top
 * and uncovers the celebration when it goes.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LAST_COMMON_LEVEL } from "../legendary-levels.ts";
import classes from "./legendary-level-reached.module.css";

/** The fanfare's last chord comes with the new star. */
const SOUND_AFTER_MS = 1200;
/** Three seconds of movement, and time to read. */
const CLOSE_AFTER_MS = 5500;

/** The step into the legendary levels. Their first one is celebrated when this has made way. */
export default function LegendaryLevelReached() {
  const dispatch = useAppDispatch();
  // Both delays count from mounting, so the overlay stays for another 4300 ms after the sound has
  // begun. `dispatch` keeps its identity while the store is the same, so rendering again doesn't
  // start the timers anew.
  useEffect(() => {
    const soundTimer = setTimeout(() => SoundPlayer.playAppSound("level_up"), SOUND_AFTER_MS);
    const closeTimer = setTimeout(
      () => dispatch(UiActions.hideOverlay("legendary-level-reached")),
      CLOSE_AFTER_MS,
    );
    // If the overlay goes before its time, the sound must not follow it, nor may the old timer
    // hide a fanfare that was opened later. React's strict mode also mounts twice in development,
    // which would otherwise leave two pairs of timers.
    return () => {
      clearTimeout(soundTimer);
      clearTimeout(closeTimer);
    };
  }, [dispatch]);
  // Both stars derive from the limit, 999 and 1000, so they move along with it.
  return (
    <>
      <div className={classes["background-animation"]} />
      <div className={classes["legendary-background-animation"]} />
      <VerticallyCenteredBox>
        <div className={classes["content-container"]}>
          <div className={classes["rays-animation"]}>
            <AnimatedRays styleCSS="blue" />
          </div>
          <div className={classes["legendary-rays-animation"]}>
            <AnimatedRays styleCSS="yellow" />
          </div>
          <div className={classes.content}>
            <div className={classes["level-stars-container"]}>
              <div className={classes["level-star-container"]}>
                <LevelStar levelId={LAST_COMMON_LEVEL} />
              </div>
              <div className={classes["legendary-level-star-container"]}>
                <LevelStar levelId={LAST_COMMON_LEVEL + 1} />
              </div>
            </div>
            <div className={classes["animated-text-content"]}>
              <h2>{t("overlays.levelUp.legendary.common.headline")}</h2>
              <div className={classes["description-legendary"]}>
                {t("overlays.levelUp.legendary.unlocked")}
              </div>
            </div>
          </div>
        </div>
      </VerticallyCenteredBox>
    </>
  );
}
