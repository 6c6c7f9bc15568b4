/*
 * Builds a small table from a team mission: one heading row, then one row for each entry of GOALS
 * in order. The key of an entry picks the goal's amounts, and its estimated points if there are
 * any. The order of GOALS matters, because each row subtracts the amount of the entry before it.
 * The bonus goes through TeamBonus, which puts a promoted amount in place of the plain one.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { usePromotedCredits } from "#teams/missions/use-promoted-credits.ts";
import type { MissionGoalKey } from "#teams/team-contest-records.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Label } from "../label.tsx";
import type { TooltipAlignment, TooltipData } from "../tooltip-records.ts";
import classes from "./mission-overview-goals.module.css";

/** The share of the whole mission at which each goal stands. */
const GOALS = [
  { key: "firstGoal", name: "overlays.teamMissionsOverview.mission.goal1", share: 20 },
  { key: "secondGoal", name: "overlays.teamMissionsOverview.mission.goal2", share: 50 },
  { key: "finalGoal", name: "overlays.teamMissionsOverview.mission.goal3", share: 100 },
] as const satisfies { key: MissionGoalKey; name: string; share: number }[];

/**
 * The estimated points may be left out: they default to an empty object, and then neither the
 * points heading nor a points cell is drawn.
 */
type MissionOverviewGoalsProps = TooltipData["TEAM_MISSIONS_MISSION_OVERVIEW_GOALS"] & {
  labelAlignment: TooltipAlignment;
};

/** What the team has to win for each goal, and what it gets for it. */
export const MissionOverviewGoals = ({
  labelAlignment,
  teamMission,
  estimatedMissionPointsPerGoal: points = {},
}: MissionOverviewGoalsProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>{t("overlays.teamMissionsOverview.mission.tooltip")}</p>
    <div className={classes["row-hl"]}>
      <span className={classes["task-hl"]}>{t("overlays.teamMissionsOverview.mission.tooltip.task")}</span>
      <span className={classes.bonus}>{t("overlays.teamMissionsOverview.mission.teamBonus")}</span>
      {!!points.firstGoal && (
        <span className={classes.points}>{t("overlays.teamMissionsOverview.mission.ranking.points")}</span>
      )}
    </div>
    {GOALS.map(({ key, name, share }, place) => {
      const { amountRequired, creditReward } = teamMission[key];
      // Amounts count from the start of the mission.
      const previous = GOALS[place - 1];
      // The first goal has no predecessor, as GOALS[-1] is undefined, so it subtracts 0. Totals of
      // 100, 300 and 600 give tasks of 100, 200 and 300.
      const task = amountRequired - (previous ? teamMission[previous.key].amountRequired : 0);
      // The double negation on the points matters: React would print a bare 0, but draws nothing
      // for false.
      return (
        <div key={key} className={classes.row}>
          <span className={classes.goal}>
            {t(name)} ({share}%):
          </span>
          <span className={classes.task}>{formatCredits(task)}</span>
          <span className={classes.bonus}>
            <TeamBonus credits={creditReward} />
          </span>
          {!!points[key] && <span className={classes.points}>{formatCredits(points[key])}</span>}
        </div>
      );
    })}
  </Label>
);

/**
 * A component of its own, so that the hook is called once per instance and not inside the loop
 * over GOALS.
 */
function TeamBonus({ credits }: { credits: number }) {
  const promoted = usePromotedCredits(credits);
  // A falsy result of the hook means the plain amount and the default coin.
  return promoted ? (
    <CreditsWithCoin styleCSS="promotion-coin-small" credits={promoted} />
  ) : (
    <CreditsWithCoin credits={credits} />
  );
}
