import { TierDivider } from "#ui-kit/avatars/tier-divider.tsx";
import { TierTitle } from "#ui-kit/avatars/tier-title.tsx";
import type { TierName } from "../team-contest-records.ts";
import classes from "./tier-badge.module.css";

type TierBadgeProps = {
  tierName: TierName;
  divider?: number;
  /** Takes the place of the tier's emblem. */
  rank?: number | null;
  /** Where the divider stands: on the medal's rim or beside the title. */
  dividerPosition?: "border" | "text";
  shouldRenderTitle?: boolean;
};

/** The medal of a team's tier in the league. */
export const TierBadge = ({
  tierName,
  divider,
  rank,
  dividerPosition,
  shouldRenderTitle = false,
}: TierBadgeProps) => (
  <div className={classes.flexbox}>
    <div className={classes[`medal-${tierName}`]}>
      {rank ? <div className={classes.rank}>{rank}</div> : <div className={classes.logo} />}
      {dividerPosition === "border" && (
        <div className={classes["divider-border-position"]}>
          <TierDivider tierName={tierName} divider={divider} />
        </div>
      )}
    </div>
    {shouldRenderTitle && (
      <div className={classes["title-container"]}>
        <TierTitle tierName={tierName} divider={divider} shouldRenderDivider={dividerPosition === "text"} />
      </div>
    )}
  </div>
);
