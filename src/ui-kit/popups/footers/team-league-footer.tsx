import { t } from "#core/i18n/i18n.ts";
import classes from "./team-league-footer.module.css";

/** For a team that has no higher level to reach. */
export const TeamLeagueFooter = () => (
  <div className={classes.container}>
    <p>{t("popups.xp.team.maxLevel.footer")}</p>
  </div>
);
