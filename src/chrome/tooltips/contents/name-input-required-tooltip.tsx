/*
 * Draws a ready-made description, such as a validation message, in a bubble with its own sheet;
 * nothing is translated here.
 */
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./name-input-required-tooltip.module.css";

type NameInputRequiredTooltipProps = { labelAlignment: TooltipAlignment; description: string };

export const NameInputRequiredTooltip = ({ labelAlignment, description }: NameInputRequiredTooltipProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>{description}</p>
  </Label>
);
