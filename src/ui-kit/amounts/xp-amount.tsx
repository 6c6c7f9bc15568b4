import { formatCredits } from "#core/i18n/formats.ts";
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import classes from "./xp-amount.module.css";

/** An amount of experience. */
export const XpAmount = ({ value, isLegendary = false }: { value: number; isLegendary?: boolean }) => (
  <>
    <span className={classes[`star${addLegendaryPostfix(isLegendary)}`]} />
    {formatCredits(value)}
  </>
);
