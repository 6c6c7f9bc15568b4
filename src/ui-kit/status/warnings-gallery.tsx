/*
 * Lays out word art, blinking text, warnings and notes with sample content, so that they can be
 * looked at together. Specimens calls its child function with a look, and the function returns the
 * component drawn in it. The looks of word art and of the settings note come from their own CSS
 * modules, while the two of blinking are written out here. What has no looks to compare stands in
 * a Scene or ignores the argument.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import wordArts from "../pictures/word-art.module.css";
import { WordArt } from "../pictures/word-art.tsx";
import { Blink } from "./blink.tsx";
import { Hint } from "./hint.tsx";
import notes from "./settings-note.module.css";
import { SettingsNote } from "./settings-note.tsx";
import { WarningContent } from "./warning-content.tsx";
import { WarningWithInfo } from "./warning-with-info.tsx";
import classes from "./warnings-gallery.module.css";

/**
 * The last warning gets an action that does nothing, because WarningContent draws its button only
 * with an action. The one before it has none, and so shows just its message.
 */
export default function WarningsGallery() {
  return (
    <>
      <Specimens title="Word art" of={wordArts}>
        {(look) => (
          <div className={classes.room}>
            <WordArt styleCSS={look}>{t("overlays.slotbattle.result.headline")}</WordArt>
          </div>
        )}
      </Specimens>
      <Specimens title="Blinking" of={{ hidden: true, opacity: true }}>
        {(look) => (
          <Blink styleCSS={look} shouldBlink>
            1,234,567
          </Blink>
        )}
      </Specimens>
      <Specimens title="Warning line" of={{ warning: true }}>
        {() => (
          <div className={classes.column}>
            <WarningWithInfo message={t("overlays.teamMissionsNoMember.create.not.enough.credits")} />
          </div>
        )}
      </Specimens>
      <Specimens title="Settings note" of={notes}>
        {(look) => <SettingsNote styleCSS={look} />}
      </Specimens>
      <Scene>
        <div className={classes.above} />
        <Hint />
      </Scene>
      <Scene>
        <WarningContent messageKey="overlays.friends.error" />
      </Scene>
      <Scene>
        <WarningContent
          styleCSS="icon-warning-with-bg"
          messageKey="overlays.loginEmail.invalidActivationLink"
          buttonTextKey="common.ok"
          onAction={() => {}}
        />
      </Scene>
    </>
  );
}
