import type { MissionGoalKey } from "#core/data/team-contest-records.ts";
import classes from "#styles/team-missions/team-mission-checked-icon.module.css";

/** A goal that the team has reached. */
export const TeamMissionCheckedIcon = ({ goalKey }: { goalKey: MissionGoalKey }) => (
  <div className={classes[goalKey]} />
);
