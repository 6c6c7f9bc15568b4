/*
 * Greets a player in the team whose id came with the overlay, inside the shared welcome frame. The
 * picture of the team, an equals sign and the faces of its members form a kind of equation. Team
 * and members are looked up separately by that id, so either can be missing while the other is
 * there.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { ImageBubbleGroup } from "#ui-kit/avatars/image-bubble-group.tsx";
import { TeamAvatarImage } from "../identity/team-avatar-image.tsx";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { selectMembersForTeam, selectTeamById } from "../teams-state.ts";
import classes from "./team-missions-joined.module.css";
import { WelcomeScreen } from "./welcome-screen.tsx";

/** The player is in a new team, which is all these faces. */
export default function TeamMissionsJoined({ teamId }: OverlayProps<"team-missions-joined">) {
  const dispatch = useAppDispatch();
  const team = useAppSelector(selectTeamById(teamId));
  // The fallback stands outside the selector, so the new array doesn't count as a change of state.
  // With an empty list the equals sign goes too, as it would have nothing on its right.
  const members = useAppSelector(selectMembersForTeam(teamId)) ?? [];
  // Hands on the same id that the screen was opened with.
  const goOn = () => dispatch(TeamUiThunks.openMissionAfterTeamJoin(teamId));
  return (
    <WelcomeScreen buttonTextKey="button.toMission" onAction={goOn}>
      <h1>{t("overlays.teamMissionsNoMember.joined.title", { teamname: team?.name ?? "" })}</h1>
      <div className={classes.pictures}>
        <div className={classes.avatar}>
          <TeamAvatarImage avatarUrl={team?.avatarUrl ?? undefined} />
        </div>
        {members.length > 0 && (
          <>
            <span className={classes.equals}>=</span>
            <div className={classes.members}>
              <ImageBubbleGroup userIds={members.map(({ userId }) => userId)} />
            </div>
          </>
        )}
      </div>
      <h2>{t("overlays.teamMissionsNoMember.joined.support")}</h2>
    </WelcomeScreen>
  );
}
