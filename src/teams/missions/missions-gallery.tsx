/*
 * Lays out the mission screens in many situations side by side, each in a WithState of its own so
 * that one can't disturb another. Two tables of plain data drive it: the first holds what
 * withTeamAtWork takes, the second what bonusOf takes. The component turns their entries into
 * scenes of the overview and of the bonus overlay, and ends with TeamMissionCompleted.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { Scene } from "#gallery/specimens.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { somePlayers, withProfiles } from "#ui-kit/player-fixture.ts";
import TeamMissionBonus from "./bonus/team-mission-bonus.tsx";
import { bonusOf, missionOf, picturedGame, rankingOf, withTeamAtWork } from "./missions-fixture.ts";
import { MissionOverview } from "./overview/mission-overview.tsx";
import TeamMissionCompleted from "./team-mission-completed.tsx";

const game = picturedGame(2, { title: "Captain Teapot" });
/**
 * User id and percent, from the most to the least, since rankingOf takes the place from the order.
 * The shares add up to 100, and the player, user 1, is second with 27.5, just as bonusOf has it.
 */
const ranking = rankingOf([3, 40], [1, 27.5], [4, 16, "left"], [2, 9], [5, 4.5], [6, 2], [7, 1]);

/**
 * Taken from the fixture's parameter, because its own type isn't exported.
 */
type Work = Parameters<typeof withTeamAtWork>[0];

/**
 * The amounts are chosen against goals at 20, 50 and 100 millions: 12.5 lies before the first, 31
 * before the second, 88 before the last and 104 beyond it.
 */
const states: Record<string, Work> = {
  "waits for its mission": {},
  "not begun": { mission: missionOf({ game, state: "created", collectedAmount: 0 }) },
  "first goal": { mission: missionOf({ game }), contributors: ranking, role: "admin" },
  "second goal": {
    mission: missionOf({ game, collectedAmount: 31_000_000, summoned: true }),
    contributors: ranking,
    role: "coadmin",
  },
  "last goal": {
    mission: missionOf({ game, collectedAmount: 88_000_000 }),
    contributors: rankingOf([3, 100]),
  },
  completed: {
    mission: missionOf({ game, collectedAmount: 104_000_000, state: "completed" }),
    contributors: ranking,
  },
  failed: {
    mission: missionOf({ game, collectedAmount: 31_000_000, state: "failed", endedSecondsAgo: 4000 }),
    contributors: ranking,
  },
};

/**
 * Laid over the defaults of bonusOf, so {} is a claimable bonus for the first goal. Team 1 isn't
 * the player's team 5, and mission 1 isn't the stored mission 8.
 */
const bonuses: Record<string, Partial<BonusRecord<"team_mission">>> = {
  "first goal": {},
  "second goal, with a promotion": { goalKey: "secondGoal", baseCredits: 1_100_000 },
  "last goal of a former team": { goalKey: "finalGoal", teamId: 1, awardedSecondsAgo: 20 },
  collected: { claimState: "CLAIMED" },
  "leads to the next mission": { claimState: "CLAIMED", goalKey: "finalGoal" },
  "of a mission that isn't known": { missionId: 1 },
};

export default function MissionsGallery() {
  const known = withProfiles(somePlayers);
  // The bonus scenes start from a completed mission: profiles go in first, then the team, then the
  // bonus.
  const done = withTeamAtWork({ ...states.completed });
  return (
    <>
      {Object.entries(states).map(([name, work]) => (
        <WithState key={name} change={(state) => withTeamAtWork(work)(known(state))}>
          <Scene>
            <Background>
              <MissionOverview />
            </Background>
          </Scene>
        </WithState>
      ))}
      {Object.entries(bonuses).map(([name, more]) => (
        <WithState key={name} change={(state) => withBonuses(bonusOf(more))(done(known(state)))}>
          <Scene>
            <TeamMissionBonus bonusId={1} overlayType="team-mission-bonus" isInEnterTransition={false} />
          </Scene>
        </WithState>
      ))}
      <WithState change={done}>
        <Scene>
          <TeamMissionCompleted />
        </Scene>
      </WithState>
    </>
  );
}
