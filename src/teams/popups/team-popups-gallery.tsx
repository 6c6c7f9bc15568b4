/*
 * Lines up the team popups in the gallery, each in the states worth looking at. Every specimen
 * pairs a change of the store's state with a popup element, and the gallery renders the element
 * inside a store changed that way. The popups thus run with their real selectors, and only the
 * data is made up.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { ApiTeam } from "../team-records.ts";
import { mapApiTeam } from "../team-records.ts";
import { teamOf } from "../teams-fixture.ts";
import type { TeamsState } from "../teams-state.ts";
import ReportTeamNamePopup from "./report-team-name-popup.tsx";
import TeamInvitationReceivedPopup from "./team-invitation-received-popup.tsx";
import TeamInvitePopup from "./team-invite-popup.tsx";
import TeamKickCooldownPopup from "./team-kick-cooldown-popup.tsx";
import TeamLevelPopup from "./team-level-popup.tsx";
import TeamMissionKickedInformationPopup from "./team-mission-kicked-information-popup.tsx";

const TEAM_ID = 3;
/**
 * Contains an ampersand and a tag, so the specimens show how such characters come out in titles
 * and messages.
 */
const name = "Legends & Lemonade <b>";
const avatarUrl = "/pictures/avatars/fox.webp";

/**
 * Builds on a player who belongs to the team, then fills the settings, which the cooldown popup
 * reads, and the teams. Both overrides are spread last and so win over the defaults: a specimen
 * can replace the invitation or set a link status.
 */
const withTeam =
  (team: Partial<ApiTeam>, teams: Partial<TeamsState> = {}) =>
  (state: RootState) =>
    withPlayer({ teamId: TEAM_ID })(state)
      .update("settings", () => mapApiSettings(settingsFixture, "browser"))
      .update("teams", (known) => ({
        ...known,
        entities: new Map([[TEAM_ID, mapApiTeam(teamOf(TEAM_ID, { name, ...team }))]]),
        teamInvite: { inviteToken: "x", userName: "Maximiliane-Theresa", teamName: name, avatarUrl },
        ...teams,
      }));

/**
 * Given to one specimen only. The one for the highest level differs just by leaving it out.
 */
const nextLevel = { id: 4, rewards: { maxMemberCount: 25 } };
const common = { isInEnterTransition: false };
/**
 * Has no footerType, so the plain invitation keeps its main button; the guest specimens add one.
 * The const assertion keeps popupType a literal, as the props demand.
 */
const invitation = { ...common, popupType: "team-invitation-received", showLogin: false } as const;
const inviteLink = "https://quillora.example/team_invitations/12345678-1234-1234";

/**
 * Each entry is a pair of state change and element. The const assertion keeps it a tuple, so index
 * 0 and index 1 have their own types below. The 5000 seconds of the cooldown show as 2 hours.
 */
const popups = {
  "the way to the next level": [withTeam({ nextLevel }), <TeamLevelPopup key="" />],
  "the highest level": [withTeam({}), <TeamLevelPopup key="" />],
  "a link into the team": [withTeam({}, { inviteLink }), <TeamInvitePopup key="" />],
  "a link on its way": [withTeam({}), <TeamInvitePopup key="" />],
  "no link": [withTeam({}, { inviteLinkInitializationStatus: "ERROR" }), <TeamInvitePopup key="" />],
  "an invitation": [withTeam({}), <TeamInvitationReceivedPopup key="" {...invitation} />],
  "an invitation for a guest": [
    withTeam({}),
    <TeamInvitationReceivedPopup key="" {...invitation} footerType="TEAM_MISSIONS_CONNECT_PROFILE" />,
  ],
  "an invitation for later": [
    withTeam({}),
    <TeamInvitationReceivedPopup key="" {...invitation} footerType="TEAM_MISSIONS_MIN_LEVEL" />,
  ],
  "sent away": [
    withTeam({}),
    <TeamMissionKickedInformationPopup
      key=""
      {...common}
      popupType="team-mission-kicked-information"
      teamName={name}
    />,
  ],
  "too soon to send somebody away": [
    withTeam({}),
    <TeamKickCooldownPopup key="" {...common} popupType="team-kick-cooldown" secondsRemaining={5000} />,
  ],
  "a name to report": [
    withTeam({}),
    <ReportTeamNamePopup key="" {...common} popupType="report-team-name" teamId={TEAM_ID} />,
  ],
} as const;

export default function TeamPopupsGallery() {
  // The callback receives an entry's title and looks up its pair. Each popup gets a WithState of
  // its own, so that one specimen's team or link does not serve another.
  return (
    <Specimens title="Popups of the teams" of={popups}>
      {(popup) => <WithState change={popups[popup][0]}>{popups[popup][1]}</WithState>}
    </Specimens>
  );
}
