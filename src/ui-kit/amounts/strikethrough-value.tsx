/*
 * Turns a number of credits into text with formatCredits and puts it in a del element, whose CSS
 * class the required look picks.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import type { LookOf } from "#styles/looks.ts";
import classes from "./strikethrough-value.module.css";

export type StrikethroughLook = LookOf<typeof classes>;

/** What an amount was before a promotion. */
export const StrikethroughValue = ({
  credits,
  styleCSS,
}: {
  credits: number;
  styleCSS: StrikethroughLook;
}) => <del className={classes[styleCSS]}>{formatCredits(credits)}</del>;
