import classes from "#styles/team-missions/team-mission-checked-icon.module.css";
import type { MissionGoalKey } from "../team-contest-records.ts";

/** A goal that the team has reached. */
export const TeamMissionCheckedIcon = ({ goalKey }: { goalKey: MissionGoalKey }) => (
  <div className={classes[goalKey]} />
);
