import { formatCredits } from "#core/i18n/formats.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getMissionTimeText } from "#core/i18n/text-builders.ts";
import type { TeamMissionRecord } from "../team-contest-records.ts";
import classes from "./mission-outcome.module.css";

/** What the whole mission asks for, and where. */
export const getTask = ({ finalGoal, game }: TeamMissionRecord) => ({
  credits: formatCredits(finalGoal.amountRequired),
  slotname: game?.title ?? "",
});

interface MissionOutcomeProps {
  title?: string | number;
  secondsAgo: number;
  /** Unknown while it is on its way. */
  mission?: TeamMissionRecord;
}

/** How a mission has gone, or a goal of it, and when. */
export const MissionOutcome = ({ title, secondsAgo, mission }: MissionOutcomeProps) => (
  <>
    <h1>
      {title}
      <span className={classes.note}>{getMissionTimeText(secondsAgo)}</span>
    </h1>
    {mission && (
      <div className={classes.task}>
        {"("}
        <Markup text="overlays.teamMissionsOverview.mission.goal.title" values={getTask(mission)} />
        {")"}
      </div>
    )}
  </>
);
