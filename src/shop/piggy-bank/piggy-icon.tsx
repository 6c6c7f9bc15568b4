import { formatCredits } from "#core/i18n/formats.ts";
import classes from "./piggy-icon.module.css";

/** What a piggy bank has brought. */
export const PiggyIcon = ({ credits }: { credits: number }) => (
  <span className={classes.piggy}>{formatCredits(credits)}</span>
);
