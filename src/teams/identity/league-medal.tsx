import type { LookOf } from "#styles/looks.ts";
import { readTierKey } from "../team-contest-records.ts";
import classes from "./league-medal.module.css";
import { TierBadge } from "./tier-badge.tsx";

type LeagueMedalProps = { tierKey?: string | null; rank?: number | null; styleCSS: LookOf<typeof classes> };

/** Where a team stands in the league, among other things about it. Without a tier it is about to enter the lowest. */
export function LeagueMedal({ tierKey, rank, styleCSS }: LeagueMedalProps) {
  const { tierName, divider } = readTierKey(tierKey);
  return (
    <span className={classes[styleCSS]}>
      {tierName && <TierBadge tierName={tierName} divider={divider} rank={rank} dividerPosition="border" />}
    </span>
  );
}
