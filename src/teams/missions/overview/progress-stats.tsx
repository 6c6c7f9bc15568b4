/*
 * Shows the reward and the points of the goal that the caller has picked, and below them a part
 * that depends on the mission's state. A completed mission gets the button for the next one, a
 * created or started one gets the player's own share or a hint to start contributing, and a failed
 * one gets neither, only other icons. The bonus is worked out once, promotion included, and handed
 * on to `OwnStats`, so the team's sum and the player's share rest on the same amount.
 */
import { BILLION, formatCredits, formatPercentage } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import classes from "#styles/team-missions/progress-stats.module.css";
import { Button } from "#ui-kit/controls/button.tsx";
import type {
  MissionContributorRecord,
  MissionGoalKey,
  TeamMissionRecord,
} from "../../team-contest-records.ts";
import { TeamMissionSelectors } from "../team-mission-selectors.ts";
import { usePromotedCredits } from "../use-promoted-credits.ts";

type ProgressStatsProps = {
  currentGoalStage: MissionGoalKey;
  missionState: TeamMissionRecord["state"];
  creditReward: number;
  onStartNextMission: () => void;
};

/** What the goal brings the team, and what of it is the player's. */
export function ProgressStats({
  currentGoalStage,
  missionState,
  creditReward,
  onStartNextMission,
}: ProgressStatsProps) {
  // It is 0 when there is no current mission, and the points block is then left out.
  const missionPoints = useAppSelector(TeamMissionSelectors.currentMissionPointSum);
  // Undefined until the player stands in the loaded ranking. For a `created` mission the selector
  // searches an empty list, so the hint to start shows there.
  const userContributor = useAppSelector(TeamMissionSelectors.userContributor);
  // True just for a completed mission to which the player has contributed, while its final bonus
  // isn't among the bonuses and fewer than 120 seconds have passed since the end. It governs the
  // text alone; the button next to it shows either way.
  const isFinalBonusAwaited = useAppSelector(TeamMissionSelectors.isFinalBonusAwaited);
  const promotedBonus = usePromotedCredits(creditReward);
  // Without a promoted amount (null or undefined) the plain reward counts.
  const bonus = promotedBonus ?? creditReward;
  const hasFailed = missionState === "failed";
  const coin = promotedBonus ? "promotion-coin" : "coins-icon";
  return (
    <div className={classes[`progress-stats-${currentGoalStage}`]}>
      <div className={classes.flexbox}>
        <div className={classes.bonus}>
          {t("overlays.teamMissionsOverview.mission.teamBonusColon")}{" "}
          <span className={classes[hasFailed ? (`${coin}-failed` as const) : coin]}>
            <span className={creditReward >= BILLION ? classes["smaller-font-size"] : undefined}>
              {formatCredits(bonus)}
            </span>
          </span>
        </div>
        {missionPoints > 0 && (
          <div className={classes.points}>
            {t("overlays.teamMissionsOverview.mission.missionPointsColon")}{" "}
            <span className={classes[hasFailed ? "points-icon-failed" : "points-icon"]}>
              {formatCredits(missionPoints)}
            </span>
          </div>
        )}
      </div>
      {missionState === "completed" && (
        <div className={classes["next-mission-info"]}>
          {isFinalBonusAwaited && t("overlays.teamMissionsOverview.mission.nextMission")}
          <Button styleCSS="medium" onAction={onStartNextMission}>
            {t("overlays.teamMissionsOverview.mission.button.nextMission")}
          </Button>
        </div>
      )}
      {(missionState === "created" || missionState === "started") &&
        (userContributor ? (
          <OwnStats bonus={bonus} {...userContributor} />
        ) : (
          <div className={classes["start-mission-info"]}>
            {t("overlays.teamMissionsOverview.mission.personal.startContribution")}
          </div>
        ))}
    </div>
  );
}

type OwnStatsProps = { bonus: number } & MissionContributorRecord;

/**
 * The share is worked out here from the percentage, which runs from 0 to 100 and not from 0 to 1:
 * 25 percent of a bonus of 1,000 gives 250. It is an estimate that moves with each win, as
 * `contributedPercentage` is recalculated whenever the team's sum grows.
 */
const OwnStats = ({ bonus, contributedPercentage, position, missionPoints }: OwnStatsProps) => (
  <div className={classes["own-stats"]}>
    <div className={classes.flexbox}>
      <div className={classes.bonus}>
        {t("overlays.teamMissionsOverview.mission.personal.share.bonus", {
          percentage: formatPercentage(contributedPercentage),
        })}{" "}
        <span className={classes["own-coins"]}>{formatCredits((contributedPercentage / 100) * bonus)}</span>
      </div>
      <div className={classes.points}>
        <Markup
          text="overlays.teamMissionsOverview.mission.personal.share.points"
          values={{ number: position }}
        />{" "}
        <span className={classes["own-points"]}>{formatCredits(missionPoints)}</span>
      </div>
    </div>
  </div>
);
