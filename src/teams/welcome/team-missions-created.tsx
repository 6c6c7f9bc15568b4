/*
 * Fills the shared welcome frame for a team that has just been created: its name in the title, its
 * picture with the level, and a round button that opens the invitation popup. The frame's button
 * and its close control both run `goOn`, while inviting leaves this screen's own handler alone.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamAvatarAndLevel } from "../identity/team-avatar-and-level.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./team-missions-created.module.css";
import { WelcomeScreen } from "./welcome-screen.tsx";

/** The player has a team of their own. It still wants members. */
export default function TeamMissionsCreated() {
  const dispatch = useAppDispatch();
  const team = useAppSelector(TeamSelectors.current);
  // Passes no team id, unlike the screen for a joined team, since this one works with the player's
  // current team throughout.
  const goOn = () => dispatch(TeamUiThunks.openMissionAfterTeamJoin());
  return (
    <WelcomeScreen buttonTextKey="overlays.teamMissionsCreated.missionStart" onAction={goOn}>
      <h1>{t("overlays.teamMissionsNoMember.created.title", { teamname: team?.name ?? "" })}</h1>
      <div className={classes.flexbox}>
        <div className={classes.avatar}>
          <TeamAvatarAndLevel avatarUrl={team?.avatarUrl} teamLevel={team?.levelId} />
        </div>
        <div className={classes.text}>{t("overlays.teamMissionsNoMember.created.text2")}</div>
        <TouchClick
          styleCSS="round-email-invite"
          onAction={() => dispatch(TeamUiThunks.openTeamInvitePopup())}
        />
      </div>
    </WelcomeScreen>
  );
}
