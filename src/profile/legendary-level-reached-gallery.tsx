/*
 * Renders the passage from the last common level to the first legendary one inside a gallery
 * scene, as a specimen to look at. It takes no props, reads no store and starts no timer of its
 * own, so it plays no sound and stays until the gallery takes it away.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene } from "#gallery/specimens.tsx";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { AnimatedRays } from "#ui-kit/controls/animated-rays.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./legendary-level-reached.module.css";

export default function LegendaryLevelReachedGallery() {
  // The two stars stand on either side of `LAST_COMMON_LEVEL`, but their ids are written out here:
  // should that limit move, both have to follow by hand. `getLevelNumber` makes 999 of the first
  // and 1 of the second.
  return (
    <Scene>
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
                <LevelStar levelId={999} />
              </div>
              <div className={classes["legendary-level-star-container"]}>
                <LevelStar levelId={1000} />
              </div>
            </div>
            <div className={classes["animated-text-content"]}>
              <h2>{t("overlays.levelUp.legendary.common.headline")}</h2>
              <div className={classes["description-legendary"]}>
                {t("overlays.levelUp.legendary.welcome")}
              </div>
            </div>
          </div>
        </div>
      </VerticallyCenteredBox>
    </Scene>
  );
}
