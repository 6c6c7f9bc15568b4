/*
 * Shows a country's flag by moving one big picture of flags behind a small span. The position of
 * the code in flagCodes gives the cell, counted row by row.
 */
import { FLAG_CELL, FLAGS_IN_ROW, flagCodes } from "#assets/pictures/flag-codes.ts";
import { layoutPixels } from "#styles/layout-pixels.ts";
import classes from "./country-flag.module.css";

/** Parts of France. */
const UNDER_FRENCH_FLAG = ["gf", "gp", "pm", "re"];

/** Nothing for a country whose flag the app doesn't have. */
export function CountryFlag({ countryCode }: { countryCode: string }) {
  const code = countryCode.toLowerCase();
  const place = flagCodes.indexOf(UNDER_FRENCH_FLAG.includes(code) ? "fr" : code);
  if (place < 0) return null;
  // With 10 flags in a row, place 23 would be column 3 of row 2, both counted from 0. The offsets
  // are negated to pull that cell into view.
  const left = FLAG_CELL.width * (place % FLAGS_IN_ROW);
  const top = FLAG_CELL.height * Math.floor(place / FLAGS_IN_ROW);
  const backgroundPosition = `${layoutPixels(-left)} ${layoutPixels(-top)}`;
  return <span className={classes.flag} style={{ backgroundPosition }} />;
}
