import { Markup } from "#core/i18n/markup.tsx";
import classes from "./loader.module.css";
import { LoaderContent } from "./loader-content.tsx";

/** Asks for patience until the system asks whether the app may send notifications. */
export const Loader = () => (
  <div className={classes["loading-text"]}>
    <h3>
      <Markup text="overlay.gameOutro.bonusBox.waitingForPopup" />
    </h3>
    <LoaderContent styleCSS="loader-popup" />
  </div>
);
