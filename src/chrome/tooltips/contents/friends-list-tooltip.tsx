/*
 * Draws a bubble around a description that the caller has already translated, with its own sheet
 * in place of the plain bubble's.
 */
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./friends-list-tooltip.module.css";

type FriendsListTooltipProps = { labelAlignment: TooltipAlignment; description: string };

export const FriendsListTooltip = ({ labelAlignment, description }: FriendsListTooltipProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>{description}</p>
  </Label>
);
