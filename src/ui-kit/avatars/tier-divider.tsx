import type { TierName } from "#teams/team-contest-records.ts";
import classes from "./tier-divider.module.css";

const metals: Partial<Record<TierName, "bronze" | "silver" | "gold">> = {
  novice: "bronze",
  apprentice: "bronze",
  challenger: "silver",
  master: "silver",
  champion: "gold",
  hero: "gold",
};

type TierDividerProps = { tierName: TierName; divider?: number };

/** The medal of a tier's upper or lower half. The highest tier is not split. */
export function TierDivider({ tierName, divider }: TierDividerProps) {
  const metal = metals[tierName];
  if (!metal || (divider !== 1 && divider !== 2)) return null;
  return <div className={classes[`${metal}-${divider}`]} />;
}
