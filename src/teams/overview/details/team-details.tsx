/*
 * Lays out the head of a team's screen from one team record. Whether the user is its admin decides
 * between two controls: an admin gets the pen that opens the editing of the team, anybody else the
 * button to report its name. The name, the privacy row and three achievements are the same for
 * both. Nothing is fetched or kept here; presses go to the store as thunks.
 */
import type { ReactNode } from "react";
import { Markup } from "#core/i18n/markup.tsx";
import type { TextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LeagueMedal } from "../../identity/league-medal.tsx";
import { TeamAvatarAndLevel } from "../../identity/team-avatar-and-level.tsx";
import type { TeamRecord } from "../../team-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { PrivacyDetail } from "./privacy-detail.tsx";
import { ReportNameButton } from "./report-name-button.tsx";
import classes from "./team-details.module.css";

/**
 * isUserAdmin has to be worked out by the caller for the team shown. An admin of another team must
 * come in as false, or the pen would appear on a team that isn't theirs.
 */
type TeamDetailsProps = {
  team: TeamRecord;
  /** Of this very team. */
  isUserAdmin: boolean;
};

/** The head of a team's screen: its face and name, and what it has achieved. */
export function TeamDetails({ team, isUserAdmin }: TeamDetailsProps) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.details}>
      {!isUserAdmin && <ReportNameButton teamId={team.id} />}
      <div className={classes.avatar}>
        <TeamAvatarAndLevel avatarUrl={team.avatarUrl} teamLevel={team.levelId} />
        {isUserAdmin && (
          <span className={classes.edit}>
            <TouchClick styleCSS="mini-edit" onAction={() => dispatch(TeamUiThunks.showEditTeam())} />
          </span>
        )}
      </div>
      <div>
        <div className={classes.title}>
          <h1>{team.name}</h1>
          <PrivacyDetail team={team} />
        </div>
        <div className={classes.achievements}>
          <Achievement label="overlays.teamMissionsOverview.team.info.totalBonus">
            <CreditsWithCoin credits={team.rewardedCredits} styleCSS="medium-coin" formatCreditsInMio />
          </Achievement>
          <Achievement label="lobby.footer.teamLeague">
            <LeagueMedal tierKey={team.tierKey} rank={team.rank} styleCSS="large" />
          </Achievement>
          <Achievement label="overlays.teamMissionsOverview.team.info.missions">
            <span className={classes.missions}>{team.missionCompletedCount}</span>
          </Achievement>
        </div>
      </div>
    </div>
  );
}

/**
 * One value with its caption below. The label is a text key and not the text itself, and Markup
 * turns it into what is shown.
 */
const Achievement = ({ label, children }: { label: TextKey; children: ReactNode }) => (
  <div className={classes.achievement}>
    <div className={classes.value}>{children}</div>
    <Markup text={label} />
  </div>
);
