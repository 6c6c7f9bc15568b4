import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { I18n } from "#core/i18n/i18n.ts";
import classes from "./big-win.module.css";

/** The line below the amount is the last one of the strip. */
const FOOTER = 6;

/** Says how great the win is. Without a step, it is just a win. */
export const BigWinLocalized = ({ bigWinStep }: { bigWinStep?: number }) => (
  <div
    className={classes.lettering}
    style={{
      backgroundImage: `url(${pictureUrl(`big-win-text-${I18n.getLocalizedImage("bigWin")}`)})`,
      backgroundPositionY: `${((bigWinStep || FOOTER) - 1) * 20}%`,
    }}
  />
);
