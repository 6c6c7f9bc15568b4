import type { TeamMissionRecord } from "#core/data/team-records.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { Markup } from "#core/i18n/markup.tsx";

/** What the whole mission asks for, and where. */
export const getTask = ({ finalGoal, game }: TeamMissionRecord) => ({
  credits: formatCredits(finalGoal.amountRequired),
  slotname: game?.title ?? "",
});

/** Under the news of how the mission has gone. */
export const MissionTask = ({ mission }: { mission: TeamMissionRecord }) => (
  <>
    {"("}
    <Markup text="overlays.teamMissionsOverview.mission.goal.title" values={getTask(mission)} />
    {")"}
  </>
);
