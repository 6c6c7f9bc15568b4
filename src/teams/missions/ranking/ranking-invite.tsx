import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./invite-box.module.css";

/** With more members the team gets on faster. */
export const RankingInvite = ({ onOpenTeamInvite }: { onOpenTeamInvite: () => void }) => (
  <div className={classes["invite-box"]}>
    <div className={classes.info}>{t("overlays.teamMissionsOverview.mission.inviteHint")}</div>
    <TouchClick nodeName="span" styleCSS="round-share-android" onAction={onOpenTeamInvite} />
  </div>
);
