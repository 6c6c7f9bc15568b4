/*
 * Shows the level star as a tab and adds a progress bar only while the team has a next level.
 * Without a team, or at the highest level, the star stands alone in the plain layout.
 */
import { ToggleTabButton } from "#ui-kit/title-bars/toggle-tab-button.tsx";
import { TeamLevelStar } from "../identity/team-level-star.tsx";
import type { TeamRecord } from "../team-records.ts";
import classes from "./team-progress-tab.module.css";

type TeamProgressTabProps = { team?: TeamRecord; onAction: () => void };

/** The team's level in the title bar, and how far it is to the next one. */
export const TeamProgressTab = ({ team, onAction }: TeamProgressTabProps) => (
  <ToggleTabButton onAction={onAction}>
    <div className={classes[team?.nextLevel ? "level-with-progress" : "level"]}>
      <TeamLevelStar levelId={team?.levelId} styleCSS="small" />
      {team?.nextLevel && <Progress {...team} />}
    </div>
  </ToggleTabButton>
);

/**
 * The bar is shifted left by the share still missing: with 30 of 120 points needed it moves by
 * -25%, which leaves 75% in place.
 */
const Progress = ({ missionPointsNeeded, missionPointsRequired }: TeamRecord) => (
  <div className={classes.track}>
    <div
      className={classes.bar}
      style={{ transform: `translateX(-${(100 * missionPointsNeeded) / missionPointsRequired}%)` }}
    />
  </div>
);
