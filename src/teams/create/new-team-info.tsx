import { t } from "#core/i18n/i18n.ts";
import { TeamLevelStar } from "../identity/team-level-star.tsx";
import classes from "./new-team-info.module.css";

/** What will become of a new team. */
export const NewTeamInfo = () => (
  <div className={classes.box}>
    <h2>{t("overlays.teamMissionsNoMember.create.info.title")}</h2>
    <div className={classes.list}>
      <div className={classes.bullet}>
        <TeamLevelStar levelId={1} styleCSS="small" />
      </div>
      <div>{t("overlays.teamMissionsNoMember.create.info.level")}</div>
    </div>
    <div className={classes.list}>
      <div className={classes.bullet}>
        <div className={classes["icon-members"]} />
      </div>
      <div>{t("overlays.teamMissionsNoMember.create.info.members")}</div>
    </div>
  </div>
);
