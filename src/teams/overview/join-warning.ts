/** What keeps a player from a team, or should be known before joining it. */
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTeamJoinErrorText } from "#core/i18n/text-builders.ts";
import { isTeamFull, type TeamRecord } from "../team-records.ts";

interface Situation {
  team: TeamRecord;
  isInvite?: boolean;
  /** The player would leave another team. */
  hasTeam: boolean;
  /** And nobody would be left there. */
  isLastMember?: boolean;
  /** Why the server has refused the player. */
  refusal?: { type: string; secondsRemaining?: number };
}

export const canJoin = ({ team, isInvite, refusal }: Situation) =>
  !refusal && !isTeamFull(team) && (isInvite || (team.suitable && team.isPublic));

export function getJoinWarning(situation: Situation) {
  const warning = explainTeam(situation);
  if (!situation.isLastMember || !canJoin(situation)) return warning;
  return [warning, t("popup.team.leave.last")].filter(Boolean).join(SPACE);
}

function explainTeam({ team, isInvite, hasTeam, refusal }: Situation) {
  if (isTeamFull(team)) return getTeamJoinErrorText("team_full");
  if (refusal?.type === "no_coadmin_available") return t("popup.team.leave.noCoAdmin");
  if (refusal) return getTeamJoinErrorText(refusal.type, refusal.secondsRemaining);
  if (!team.isPublic && !isInvite) return t("overlays.teamMissionsNoMember.join.warning.inviteNeeded");
  if (team.suitable) return hasTeam ? t("overlays.teamMissionsNoMember.join.warning.switch") : undefined;
  return isInvite
    ? t("overlays.teamMissionsNoMember.join.warning.notSuitable")
    : t("overlays.team.notSuitable") + SPACE + t("overlays.team.inviteRequired");
}
