/** The player's team, or the way into one. */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TeamAvatarAndLevel } from "#teams/identity/team-avatar-and-level.tsx";
import { TeamDetailsStats } from "#teams/identity/team-details-stats.tsx";
import { TeamRoleTag } from "#teams/identity/team-role-tag.tsx";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { selectCurrentUserId } from "../current-user-state.ts";
import type { PlayerProfileRecord, TeamProfileRecord } from "../profile-records.ts";
import classes from "./team-details.module.css";

/**
 * A team in the profile decides first and looks the same for oneself and for others. Only without
 * one does it matter whose profile it is: the signed-in player gets the way to the mission,
 * anybody else's profile goes to NoTeam.
 */
export function TeamDetails({ profile }: { profile: PlayerProfileRecord }) {
  const { teamProfile, userProfile } = profile;
  // The selector returns a boolean, so this component renders again for a change of user only if
  // the outcome of the comparison changes.
  const isOwn = useAppSelector((state) => selectCurrentUserId(state) === userProfile.userId);
  if (teamProfile) return <Team team={teamProfile} userId={userProfile.userId} />;
  return isOwn ? <OwnWayToTeam /> : <NoTeam name={userProfile.name ?? ""} />;
}

/**
 * The large area and the arrow below it share one action, so both lead to the same team. The
 * player's id goes along with the two ids of the team.
 */
function Team({ team, userId }: { team: TeamProfileRecord; userId: number }) {
  const dispatch = useAppDispatch();
  // A missing memberRole is shown as that of a plain member further down.
  const { teamId, hashedTeamId, name, avatarUrl, levelId, memberRole } = team;
  const show = () => dispatch(TeamUiThunks.showTeam(teamId, hashedTeamId, userId));
  return (
    <div className={classes.box}>
      <TouchClickSelectableIcon onAction={show}>
        <div className={classes.team}>
          <div className={classes.avatar}>
            <TeamAvatarAndLevel avatarUrl={avatarUrl} teamLevel={levelId} />
          </div>
          <div className={classes.about}>
            <h2>
              <TeamRoleTag memberRole={memberRole ?? "member"} />
              {name}
            </h2>
            <TeamDetailsStats teamDetailsType="profile" teamDetails={team} />
          </div>
        </div>
      </TouchClickSelectableIcon>
      <Way text={t("popups.profile.toTeamOverview")} onAction={show} />
    </div>
  );
}

/**
 * Way gets no text here, since the strong line above already says what the arrow is for.
 */
function OwnWayToTeam() {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.box}>
      <div className={classes.mission} />
      <strong>{t("popups.profile.mission.becomeMember")}</strong>
      <Way onAction={() => dispatch(TeamUiThunks.showTeamOverlay("mission"))} />
    </div>
  );
}

/**
 * What is offered depends on the team of the one who looks, not on the player looked at. With a
 * team of their own they can invite and see its avatar beside the button; without one they are led
 * to the mission themselves.
 */
function NoTeam({ name }: { name: string }) {
  const dispatch = useAppDispatch();
  // Read from the store and not from the profile, so the offer changes as soon as the signed-in
  // player joins or leaves a team.
  const ownTeam = useAppSelector(TeamSelectors.current);
  return (
    <div className={classes.box}>
      <div className={classes["no-mission"]} />
      <p>{t("popups.profile.notInTeam", { name })}</p>
      {ownTeam ? (
        <Way
          text={t("popups.profile.inviteToTeam", { name })}
          styleCSS="round-email-invite"
          onAction={() => dispatch(TeamUiThunks.openTeamInvitePopup())}
        >
          <div className={classes["own-team"]}>
            <TeamAvatarAndLevel avatarUrl={ownTeam.avatarUrl} />
          </div>
        </Way>
      ) : (
        <Way
          text={<strong>{t("popups.profile.mission.playNow")}</strong>}
          onAction={() => dispatch(TeamUiThunks.showTeamOverlay("mission"))}
        />
      )}
    </div>
  );
}

/**
 * The style names are limited to the two buttons in use here: the arrow, which is the default, and
 * the invitation.
 */
type WayProps = {
  text?: ReactNode;
  styleCSS?: "round-arrow-right" | "round-email-invite";
  onAction: () => void;
  children?: ReactNode;
};

/**
 * Lays out text, then children, then the button. Without a text the span is left out altogether.
 * Only the button carries onAction, so a touch on the text or the children does nothing by itself.
 */
const Way = ({ text, styleCSS = "round-arrow-right", onAction, children }: WayProps) => (
  <div className={classes.way}>
    {text && <span>{text}</span>}
    {children}
    <TouchClick styleCSS={styleCSS} onAction={onAction} />
  </div>
);
