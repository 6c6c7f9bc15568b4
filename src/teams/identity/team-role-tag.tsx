import { t } from "#core/i18n/i18n.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import classes from "#styles/team-missions/team-role-tag.module.css";

/** Before the name of one who leads the team or helps to. */
export const TeamRoleTag = ({ memberRole }: { memberRole: MemberRole }) =>
  memberRole !== "member" && (
    <span className={classes.role}>
      {t(`overlays.teamMissionsOverview.team.${memberRole === "admin" ? "admin" : "coAdmin"}.title`)}
    </span>
  );
