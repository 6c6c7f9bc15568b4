/*
 * Formats a point count for display inside a styled span.
 */
import { formatNumber } from "#core/i18n/formats.ts";
import classes from "./arcade-points.module.css";

export const ArcadePoints = ({ value }: { value: number }) => (
  <span className={classes["points-icon"]}>{formatNumber(value)}</span>
);
