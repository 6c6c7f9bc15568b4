/*
 * Draws sample screens for the background components, most of them filled with translated texts.
 * The first two groups take their looks from the keys of the imported stylesheets, so a class
 * added to one of them becomes a look to show without a change here. The last group has its own
 * list of scenes and shows how the pieces nest: paper inside a `Background`, and a plain part
 * followed by a band inside a `BackgroundSplitter`.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import background from "#styles/backgrounds/background.module.css";
import { Background } from "./background.tsx";
import { BackgroundAtmosphere } from "./background-atmosphere.tsx";
import { BackgroundSplitter } from "./background-splitter.tsx";
import band from "./background-with-dividing-line.module.css";
import { BackgroundWithDividingLine } from "./background-with-dividing-line.tsx";
import classes from "./backgrounds-gallery.module.css";
import { VerticallyCenteredBox } from "./vertically-centered-box.tsx";

/**
 * Only the keys are used below. The last group compares with the first key literally and draws the
 * splitter for any other, so renaming the first key means changing that comparison too.
 */
const scenes = { "paper over a map": "", "parts of a screen": "" };

export default function BackgroundsGallery() {
  // Each function child gets a key of the object given as `of`, and hands it on as `styleCSS` or
  // picks a scene by it.
  return (
    <>
      <Specimens title="Grounds of pages and overlays" of={background}>
        {(look) => (
          <div className={classes.screen}>
            <Background styleCSS={look}>
              <VerticallyCenteredBox>
                <h1 className={classes.heading}>{t("loading.description")}</h1>
              </VerticallyCenteredBox>
            </Background>
          </div>
        )}
      </Specimens>
      <Specimens title="Bands" of={band}>
        {(look) => (
          <div className={classes.band}>
            <BackgroundWithDividingLine styleCSS={look}>
              <div className={classes.part}>{t("overlays.teamMissionsOverview.mission.nextMission")}</div>
            </BackgroundWithDividingLine>
          </div>
        )}
      </Specimens>
      <Specimens title="Together" of={scenes}>
        {(scene) => (
          <div className={classes.screen}>
            {scene === "paper over a map" ? (
              <Background styleCSS="slot-tour-hub">
                <BackgroundAtmosphere />
              </Background>
            ) : (
              <BackgroundSplitter>
                <div className={classes.part}>{t("overlays.teamMissionsOverview.mission.yourMission")}</div>
                <BackgroundWithDividingLine styleCSS="mission-bg">
                  <div className={classes.part}>{t("overlays.teamMissionsOverview.mission.nextMission")}</div>
                </BackgroundWithDividingLine>
              </BackgroundSplitter>
            )}
          </div>
        )}
      </Specimens>
    </>
  );
}
