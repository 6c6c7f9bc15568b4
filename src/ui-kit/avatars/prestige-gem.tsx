import { convertPrestigeCountFromLevelId } from "#profile/legendary-levels.ts";
import type { LookOf } from "#styles/looks.ts";
import classes from "./prestige-gem.module.css";

type PrestigeGemProps = {
  styleCSS: LookOf<typeof classes>;
  /** Shows how many gems a player of this level has. */
  levelId?: number;
};

export const PrestigeGem = ({ styleCSS, levelId }: PrestigeGemProps) => (
  <span className={classes[styleCSS]}>
    {levelId !== undefined && styleCSS !== "xs-with-border" && convertPrestigeCountFromLevelId(levelId)}
  </span>
);
