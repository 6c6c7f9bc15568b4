/*
 * Shows a tier's title, chosen by class name, with its medal from TierDivider beside it.
 */
import type { TierName } from "#teams/team-contest-records.ts";
import { TierDivider } from "./tier-divider.tsx";
import classes from "./tier-title.module.css";

/**
 * Without a divider the medal's div stays but is empty; shouldRenderDivider = false removes the
 * div as well.
 */
type TierTitleProps = { tierName: TierName; divider?: number; shouldRenderDivider?: boolean };

export const TierTitle = ({ tierName, divider, shouldRenderDivider = true }: TierTitleProps) => (
  <div className={classes.flexbox}>
    <span className={classes[`title-${tierName}`]} />
    {shouldRenderDivider && (
      <div>
        <TierDivider tierName={tierName} divider={divider} />
      </div>
    )}
  </div>
);
