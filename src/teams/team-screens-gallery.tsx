/*
 * Shows the team screens one below the other, each drawn from made-up state instead of a server. A
 * table pairs every title with a function that changes the state and with the element to draw; the
 * component walks through it and wraps each element in its own WithState. The changes build on one
 * another: the state with a team comes first, and the one without a team is made from it, so both
 * know the same team and members.
 */
import type { ReactNode } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import EditTeam from "./create/edit-team.tsx";
import TeamMissionsNoMember from "./join/team-missions-no-member.tsx";
import OtherTeam from "./overview/other-team.tsx";
import { mapApiTeam, type TeamMemberRecord, type TeamTabs } from "./team-records.ts";
import { ME, memberOf, OWN, teamOf } from "./teams-fixture.ts";
import TeamLocked from "./tutorial/team-locked.tsx";
import TeamMissionsInfoScreen from "./tutorial/team-missions-info-screen.tsx";
import TeamMissionsTutorial from "./tutorial/team-missions-tutorial.tsx";
import TeamLevelUp from "./welcome/team-level-up.tsx";
import TeamMissionsCreated from "./welcome/team-missions-created.tsx";
import TeamMissionsJoined from "./welcome/team-missions-joined.tsx";

/**
 * Used twice: for the own team's picture and, through the state, for the pictures on offer to
 * admins and founders.
 */
const teamAvatars = new Map(
  ["owl", "teapot", "lion", "rocket", "crown", "cactus"].map((key) => [key, `/pictures/teams/${key}.webp`]),
);
/**
 * Goes through the same mapping as a server answer, so the record has the shape that the screens
 * expect. Both image sizes have the same path, so the choice between them makes no difference.
 */
const ownTeam = mapApiTeam(
  teamOf(OWN, {
    name: "Legends & Lemonade",
    avatar2xUrl: teamAvatars.get("owl"),
    avatar4xUrl: teamAvatars.get("owl"),
    rewardedCredits: 214_000_000,
    description: "Play the mission first!",
  }),
);
/**
 * Two entries carry the device's own request states, a failed removal and a sent invitation, which
 * a plain list from the server wouldn't contain.
 */
const members: TeamMemberRecord[] = [
  memberOf(2, "coadmin"),
  memberOf(ME, "admin"),
  { ...memberOf(3), kickMemberStatus: "ERROR" },
  { ...memberOf(4), inviteStatus: "INVITED" },
];

/**
 * The player is set first, then the profiles and the rest. The one team is also listed as suitable
 * and marked ready, which gives the screens for joining something to show.
 */
const inTeam = (state: RootState) =>
  withProfiles(somePlayers)(withPlayer({ id: ME, levelId: 20, teamId: OWN })(state))
    .update("settings", () => mapApiSettings(settingsFixture, "browser"))
    .update("avatars", (avatars) => ({ ...avatars, teamAvatars }))
    .update("teams", (teams) => ({
      ...teams,
      suitableInitializationStatus: "READY" as const,
      suitableIds: [OWN],
      entities: new Map([[OWN, ownTeam]]),
      membersByTeamId: new Map([[OWN, members]]),
    }));

/**
 * Removes only the player's link to the team. The team and its members stay in the state, so the
 * same team can be shown as somebody else's.
 */
const withoutTeam = (noMember: TeamTabs["noMember"]) => (state: RootState) =>
  withPlayer({ teamId: undefined, credits: 1e9 })(inTeam(state)).update("uiTeams", (ui) =>
    ui.update("navigationTab", (tabs) => ({ ...tabs, noMember })),
  );

const common = { isInEnterTransition: false };
/**
 * One element for two scenes: whether it shows joining or creating depends on the tab that
 * withoutTeam puts into the state.
 */
const noMember = <TeamMissionsNoMember {...common} overlayType="team-missions-no-member" />;

/**
 * The own team and another team have the same element and differ in their state alone. For "too
 * early for a team" level 1 is applied after inTeam, so that it replaces level 20.
 */
const screens: Record<string, [change: (state: RootState) => RootState, screen: ReactNode]> = {
  "the own team": [inTeam, <OtherTeam key="" {...common} overlayType="team" teamId={OWN} />],
  "another team": [withoutTeam("join"), <OtherTeam key="" {...common} overlayType="team" teamId={OWN} />],
  "teams to join": [withoutTeam("join"), noMember],
  "a new team": [withoutTeam("create"), noMember],
  "an admin's choices": [inTeam, <EditTeam key="" {...common} overlayType="edit-team" />],
  "what teams are for": [withoutTeam("join"), <TeamMissionsTutorial key="" />],
  "why missions are worth it": [withoutTeam("join"), <TeamMissionsInfoScreen key="" />],
  "too early for a team": [(state) => withPlayer({ levelId: 1 })(inTeam(state)), <TeamLocked key="" />],
  "a new member": [
    inTeam,
    <TeamMissionsJoined key="" {...common} overlayType="team-missions-joined" teamId={OWN} />,
  ],
  "a founder": [inTeam, <TeamMissionsCreated key="" />],
  "a new level": [inTeam, <TeamLevelUp key="" />],
};

/**
 * The titles double as React keys, which object keys can do because they are unique.
 */
export default function TeamScreensGallery() {
  return Object.entries(screens).map(([title, [change, screen]]) => (
    <section key={title}>
      <h2>{title}</h2>
      <WithState change={change}>
        <Scene>{screen}</Scene>
      </WithState>
    </section>
  ));
}
