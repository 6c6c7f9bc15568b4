/*
 * Lays out samples of the team identity components, so that their looks can be compared side by
 * side. Each group is an object whose keys name the samples; Specimens hands a key to the render
 * function, which looks up the element or value, or uses the key itself as a prop. The sample
 * teams go through mapApiTeam, as teams from the server do.
 */
import { Specimens } from "#gallery/specimens.tsx";
import { mapApiTeam } from "../team-records.ts";
import { teamOf } from "../teams-fixture.ts";
import { TeamAvatarAndLevel } from "./team-avatar-and-level.tsx";
import { TeamAvatarImage } from "./team-avatar-image.tsx";
import { TeamDetailsStats } from "./team-details-stats.tsx";
import { TeamLevelStar } from "./team-level-star.tsx";
import { TeamMissionCheckedIcon } from "./team-mission-checked-icon.tsx";
import { TeamRoleTag } from "./team-role-tag.tsx";

const team = mapApiTeam(
  teamOf(1, { currentMemberCount: 20, tierKey: "master_2", rank: 5, rewardedCredits: 214_000_000 }),
);
/**
 * One member and no missions show the stats row at its low end.
 */
const newTeam = mapApiTeam(teamOf(2, { currentMemberCount: 1, missionCompletedCount: 0 }));
const picture = "/pictures/teams/owl.webp";
/**
 * The picture is as large as its holder, so the holder needs a size here.
 */
const place = { width: 120, height: 120 };

const avatars = {
  "with its level": <TeamAvatarAndLevel avatarUrl={picture} teamLevel={12} />,
  "without a level": <TeamAvatarAndLevel avatarUrl={picture} />,
  framed: <TeamAvatarImage avatarUrl={picture} borderStyle="border" />,
  "no team": <TeamAvatarImage />,
  "room for one more": <TeamAvatarImage fallbackImageStyleCSS="plus-sign" />,
};
/**
 * The undefined entry shows the star without a level; the others have one to three digits.
 */
const levels = { "not known yet": undefined, "7": 7, "42": 42, "120": 120 };
/**
 * The profile sample reuses the list's team and adds teamId from its id.
 */
const stats = {
  "in a list": <TeamDetailsStats teamDetailsType="team-list" teamDetails={team} />,
  "of a new team": <TeamDetailsStats teamDetailsType="team-list" teamDetails={newTeam} />,
  "in a profile": <TeamDetailsStats teamDetailsType="profile" teamDetails={{ ...team, teamId: team.id }} />,
};
/**
 * Only the keys are used by the render functions below, so the zeros carry no meaning, here and in
 * goals.
 */
const roles = { admin: 0, coadmin: 0, member: 0 };
const goals = { firstGoal: 0, secondGoal: 0, finalGoal: 0 };

export default function TeamIdentityGallery() {
  return (
    <>
      <Specimens title="A team's picture" of={avatars}>
        {(avatar) => <div style={place}>{avatars[avatar]}</div>}
      </Specimens>
      <Specimens title="A team's level" of={levels}>
        {(level) => (
          <>
            <TeamLevelStar levelId={levels[level]} />
            <TeamLevelStar levelId={levels[level]} styleCSS="small" />
          </>
        )}
      </Specimens>
      <Specimens title="Where a team stands" of={stats}>
        {(each) => <div style={{ width: 620 }}>{stats[each]}</div>}
      </Specimens>
      <Specimens title="Roles" of={roles}>
        {(memberRole) => (
          <span>
            <TeamRoleTag memberRole={memberRole} />
            Ioana
          </span>
        )}
      </Specimens>
      <Specimens title="Goals that were reached" of={goals}>
        {(goalKey) => <TeamMissionCheckedIcon goalKey={goalKey} />}
      </Specimens>
    </>
  );
}
