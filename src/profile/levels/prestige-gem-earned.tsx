/*
 * Plays the celebration of a new prestige gem and closes by itself. One level feeds it all: the
 * two stars and, converted to a count, the rows of old and new gems. Timers started on mount play
 * the sound and hide the overlay, while the end of the big gem's animation lets the small gems
 * move from the middle to their places. The two run independently of each other.
 */
import { type CSSProperties, useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { PrestigeGem } from "#ui-kit/avatars/prestige-gem.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { convertPrestigeCountFromLevelId, LAST_COMMON_LEVEL } from "../legendary-levels.ts";
import { LevelSelectors } from "../level-selectors.ts";
import classes from "./prestige-gem-earned.module.css";

/**
 * Both delays count from the mount, so the sound starts 4900 ms before the screen closes.
 */
const SOUND_AFTER_MS = 1100;
const CLOSE_AFTER_MS = 6000;

/** The new gem joins the others, and the star of the last level gives way to that of the new one. */
export default function PrestigeGemEarned() {
  const dispatch = useAppDispatch();
  // The level being celebrated, which may be lower than the one the player has reached by now.
  const levelId = useAppSelector(LevelSelectors.celebratedLevelId);
  // Includes the new gem. The row of previous gems therefore gets one less, and is left out
  // altogether for the first gem.
  const prestigeGemCount = convertPrestigeCountFromLevelId(levelId);
  // While this is true, the new row is piled up in the middle. It is set to false once and never
  // back, so the gems spread a single time per mount.
  const [isBigGemInAnimation, setIsBigGemInAnimation] = useState(true);
  useEffect(() => {
    const closeTimer = setTimeout(
      () => dispatch(UiActions.hideOverlay("prestige-gem-earned")),
      CLOSE_AFTER_MS,
    );
    setTimeout(() => SoundPlayer.playAppSound("mission_finished"), SOUND_AFTER_MS);
    // If the screen goes early, the pending close must go with it. It would otherwise fire later
    // and could hide a new showing of the same overlay.
    return () => clearTimeout(closeTimer);
  }, [dispatch]);
  return (
    <>
      <div className={classes["legendary-background"]} />
      <div className={classes["prestige-background"]} />
      <VerticallyCenteredBox>
        <div className={classes["content-container"]}>
          <div className={classes["legendary-rays"]}>
            <AnimatedRays styleCSS="yellow" />
          </div>
          <div className={classes["prestige-rays"]}>
            <AnimatedRays styleCSS="red" />
          </div>
          <div className={classes.content}>
            <div className={classes.stage}>
              <div className={classes["new-star"]}>
                <LevelStar levelId={levelId} />
              </div>
              <div className={classes["previous-star"]}>
                <LevelStar levelId={levelId - 1} />
              </div>
              <div className={classes["big-gem"]} onAnimationEnd={() => setIsBigGemInAnimation(false)}>
                <PrestigeGem styleCSS="xl" />
              </div>
              <div className={classes.sparkles}>
                <span />
                <span />
              </div>
            </div>
            <div className={classes.gems}>
              {prestigeGemCount > 1 && (
                <div className={classes["previous-gems"]}>
                  <Gems count={prestigeGemCount - 1} />
                </div>
              )}
              <div className={classes["new-gems"]}>
                <Gems count={prestigeGemCount} places={isBigGemInAnimation ? ALL_IN_ONE : undefined} />
              </div>
            </div>
            <h2>{t("overlays.levelUp.legendary.prestige.newGem")}</h2>
            <div className={classes["description-legendary"]}>
              {t("overlays.levelUp.legendary.prestige", { number: LAST_COMMON_LEVEL })}
            </div>
          </div>
        </div>
      </VerticallyCenteredBox>
    </>
  );
}

/** In steps of half a gem from the middle; the new gem comes last. */
const PLACES: readonly (readonly number[])[] = [
  [],
  [0],
  [1, -1],
  [2, -2, 0],
  [1, -1, -3, 3],
  [2, -2, -4, 4, 0],
];
/**
 * Empty on purpose: no index has an entry, so each gem falls back to place 0 in the middle.
 * Passing undefined instead would select the regular places.
 */
const ALL_IN_ONE: readonly number[] = [];

/**
 * Draws a row of small gems and hands each its place to the stylesheet as a custom property, which
 * the React type does not know and which therefore needs the cast.
 */
function Gems({ count, places }: { count: number; places?: readonly number[] }) {
  // Given places win, then the table row for the count, then a formula for counts beyond the
  // table. Six gems get -5, -3, -1, 1, 3 and 5, which is one gem apart and centred. There the
  // newest stands at the end of the row, whereas the table puts it in the middle for three and
  // five.
  const findPlace = (index: number) =>
    places ? (places[index] ?? 0) : (PLACES[count]?.[index] ?? 2 * index - count + 1);
  // The index is a stable key, so a change of places updates the same elements instead of
  // replacing them.
  return Array.from({ length: count }, (_, index) => index).map((index) => (
    <span key={index} style={{ "--place": findPlace(index) } as CSSProperties}>
      <PrestigeGem styleCSS="xs-with-border" />
    </span>
  ));
}
