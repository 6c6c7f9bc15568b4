/*
 * Shows the box, panel and small print styles in the gallery, filled with texts that the app
 * already has. Where a whole sheet is given, the render function gets a look and uses it as the
 * key of the class. The team form's box is given alone, because its list only makes sense inside
 * it. The page container stands in a Scene, as its classes work together.
 */
import { t } from "#core/i18n/i18n.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import note from "../labels/email-note.module.css";
import page from "./page-overlay-container.module.css";
import base from "./shared-box-base.module.css";
import styles from "./shared-box-styles.module.css";

/**
 * One element can stand in several places, since React elements are never changed.
 */
const words = <p style={{ padding: "0.3em 1em" }}>{t("popups.login.registerHint.left")}</p>;

export default function BoxesGallery() {
  return (
    <>
      <Specimens title="Sunken panels" of={base}>
        {(look) => (
          <div className={base[look]}>
            {words}
            {words}
          </div>
        )}
      </Specimens>
      <Specimens title="Boxes of team forms" of={{ box: styles.box }}>
        {() => (
          <div className={styles.box}>
            <h2>{t("popups.login.title")}</h2>
            <div className={styles.list}>
              {words}
              {words}
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="Small print" of={note}>
        {(look) => (
          <h1>
            {t("popups.login.title")}
            <p className={note[look]}>{t("popups.footer.connectReminder.description")}</p>
          </h1>
        )}
      </Specimens>
      <Scene>
        <div className={page.content}>
          <h1 className={page.headline}>{t("popups.login.title")}</h1>
          <p>{t("popups.footer.connectReminder.description")}</p>
        </div>
      </Scene>
    </>
  );
}
