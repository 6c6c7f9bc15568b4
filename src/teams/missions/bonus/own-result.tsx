/*
 * Renders a player's rank, points and percentage from one mission bonus, each under its translated
 * heading, using nothing but its props.
 */
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { formatCredits, formatPercentage } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import classes from "./own-result.module.css";

/**
 * Picked from the bonus record, so a whole bonus can be spread into the component and the field
 * types follow the record. The percentage comes without its sign, which the markup adds.
 */
type OwnResultProps = Pick<
  BonusRecord<"team_mission">,
  "position" | "missionPoints" | "contributedPercentage"
>;

/** The player's part in a goal. */
export const OwnResult = ({ position, missionPoints, contributedPercentage }: OwnResultProps) => (
  <div className={classes["own-stats"]}>
    <div className={classes.stat}>
      <div className={classes.hl}>{t("overlays.teamMissionsOverview.mission.win.rank")}</div>
      <span className={classes.position}>{position}</span>
    </div>
    <div className={classes.stat}>
      <div className={classes.hl}>{t("overlays.teamMissionsOverview.mission.win.points")}</div>
      <span className={classes["points-icon"]}>{formatCredits(missionPoints)}</span>
    </div>
    <div className={classes.stat}>
      <div className={classes.hl}>{t("overlays.teamMissionsOverview.mission.win.contribution")}</div>
      {formatPercentage(contributedPercentage)}%
    </div>
  </div>
);
