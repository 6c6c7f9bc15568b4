/*
 * Draws a translated description from the caller in one bubble style, which lets several
 * piggy-bank hints share it.
 */
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./piggy-bank-tooltip.module.css";

type PiggyBankTooltipProps = { labelAlignment: TooltipAlignment; description: string };

export const PiggyBankTooltip = ({ labelAlignment, description }: PiggyBankTooltipProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>{description}</p>
  </Label>
);
