/** What teams work for: together they win so much in one game, in three steps, before the time is over. */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import {
  MISSION_GOALS,
  type MissionContributorRecord,
  type MissionGoalKey,
} from "#teams/team-contest-records.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import { pickGameForAll } from "../lobby/game-catalogue.ts";
import type { createPromotions } from "../lobby/promotions.ts";
import type { Player } from "../people/players.ts";
import type { World } from "../world.ts";
import { medianMaxBetOf } from "./team-entry.ts";
import type { createTeams, Team } from "./teams.ts";

const DURATION_MS = 2 * 3_600_000;
/** After it a team that hasn't asked for its next mission gets it all the same. */
const BREAK_MS = 5 * 60_000;

/** For each member the team has to win so many times its usual highest bet. */
const BETS_PER_MEMBER = 100;
/** How much of the task the team has done by then, and what it gets for that: both in percent of the whole task. */
const GOALS: Record<MissionGoalKey, { share: number; reward: number; pointsFactor: number }> = {
  firstGoal: { share: 20, reward: 5, pointsFactor: 1 },
  secondGoal: { share: 50, reward: 10, pointsFactor: 1 },
  finalGoal: { share: 100, reward: 20, pointsFactor: 2 },
};

/** The people of this world play, too. Who was called comes sooner. */
const CHANCE_TO_PLAY = 0.05;
const CHANCE_OF_THE_CALLED = 0.3;
/** So many times the team's usual highest bet. The last one is worth a word to the others. */
const USUAL_WINS = [0.4, 0.6, 0.8, 1, 1.5, 2, 3, 4, 12];

/** Those who work for a mission, from the most to the least, as they stand when it is asked for. */
type Ranking = Omit<MissionContributorRecord, "memberState">[];

export interface Mission {
  id: number;
  team: Team;
  gameId: number;
  /** The whole task, in credits. */
  amount: number;
  state: "created" | "started" | "completed" | "failed";
  /** Of the one that runs, or that has ended; in milliseconds. */
  endingAt: number;
  isSummoned: boolean;
  /** By the member's id. */
  wins: Map<number, number>;
  /** As the members stood when the team had reached the goal, or when the time was over. */
  rankings: Map<MissionGoalKey, Ranking>;
}

const isOpen = ({ state }: Mission) => state === "created" || state === "started";

export const collectedIn = ({ wins }: Mission) => [...wins.values()].reduce((sum, win) => sum + win, 0);

/** The goal that the team works for; the last one when all are reached. */
const nextGoalOf = ({ rankings }: Mission) =>
  MISSION_GOALS.find((goal) => !rankings.has(goal)) ?? "finalGoal";

/** Who has done more, and in a better team, gets more. */
const pointsFor = (place: number, { levelId }: Team, goal: MissionGoalKey) =>
  GOALS[goal].pointsFactor * Math.max(5, 50 + 10 * levelId - 5 * place);

export function rankingOf(mission: Mission, goal = nextGoalOf(mission)): Ranking {
  const known = mission.rankings.get(goal);
  if (known) return known;
  const { team, wins } = mission;
  const collected = collectedIn(mission);
  return [...wins]
    .sort(([, one], [, other]) => other - one)
    .map(([userId, contributedCredits], place) => ({
      userId,
      role: team.members.find((member) => member.userId === userId)?.role,
      contributedCredits,
      contributedPercentage: (100 * contributedCredits) / collected,
      position: place + 1,
      missionPoints: pointsFor(place, team, goal),
    }));
}

export function goalOf(mission: Mission, goal: MissionGoalKey) {
  const { amount, team, rankings } = mission;
  // Until then everybody may still take part.
  const places = rankings.get(goal) ?? team.members;
  return {
    amountRequired: (GOALS[goal].share * amount) / 100,
    creditReward: (GOALS[goal].reward * amount) / 100,
    missionPoints: places.reduce((sum, _, place) => sum + pointsFor(place, team, goal), 0),
  };
}

interface Around {
  players: World["players"];
  teams: ReturnType<typeof createTeams>;
  bonuses: ReturnType<typeof createBonuses>;
  promotions: ReturnType<typeof createPromotions>;
  tell(player: Player, event: string, payload: object): void;
}

export function createTeamMissions({ players, teams, bonuses, promotions, tell }: Around) {
  const missions: Mission[] = [];

  function announce({ id: missionId, team }: Mission, event: string, payload: object = {}) {
    for (const player of teams.playersIn(team)) tell(player, event, { missionId, ...payload });
  }

  function begin(team: Team) {
    const mission: Mission = {
      id: missions.length + 1,
      team,
      gameId: pickGameForAll(team.id + missions.filter((each) => each.team === team).length),
      amount: BETS_PER_MEMBER * team.members.length * medianMaxBetOf(team, { players }),
      state: "created",
      endingAt: 0,
      isSummoned: false,
      wins: new Map(),
      rankings: new Map(),
    };
    missions.push(mission);
    announce(mission, "team_mission_created");
    return mission;
  }

  function end(mission: Mission, state: "completed" | "failed") {
    mission.rankings.set("finalGoal", rankingOf(mission, "finalGoal"));
    Object.assign(mission, { state, endingAt: Date.now() });
    if (state === "completed") mission.team.missionCompletedCount += 1;
    announce(mission, `team_mission_${state}`);
  }

  /** Everybody who has done something for it gets a part, also who has left the team since. */
  function reward(mission: Mission, goalKey: MissionGoalKey) {
    const { team } = mission;
    const { creditReward, missionPoints } = goalOf(mission, goalKey);
    for (const { userId, position, contributedPercentage, ...place } of rankingOf(mission, goalKey)) {
      const member = teams.memberOf(team, userId);
      if (member) member.missionPoints += place.missionPoints;
      const player = players.withId(userId);
      if (!player) continue;
      const improved = promotions.improveFor(player, {
        id: 0,
        type: "team_mission",
        credits: Math.round((creditReward * contributedPercentage) / 100),
        missionId: mission.id,
        goalKey,
        missionPoints: place.missionPoints,
        teamId: team.id,
        awardedSecondsAgo: 0,
        position,
        contributedPercentage,
      });
      const bonus = bonuses.grant(player, "team_mission", improved as ApiBonus<"team_mission">);
      const awardedAt = Date.now();
      const getSecondsAgo = () => Math.floor((Date.now() - awardedAt) / 1000);
      Object.defineProperty(bonus, "awardedSecondsAgo", { enumerable: true, get: getSecondsAgo });
    }
    teams.gainMissionPoints(team, missionPoints);
  }

  function reachGoals(mission: Mission) {
    const collected = collectedIn(mission);
    for (const goal of MISSION_GOALS) {
      if (mission.rankings.has(goal) || collected < goalOf(mission, goal).amountRequired) continue;
      mission.rankings.set(goal, rankingOf(mission, goal));
      reward(mission, goal);
      if (goal === "finalGoal") end(mission, "completed");
      else announce(mission, "team_mission_goal_reached", { goalKey: goal.replace("G", "_g") });
    }
  }

  const lastOf = (team: Team) => missions.findLast((mission) => mission.team === team);

  /** Counts what somebody has won in a game. The first win starts the mission's time. */
  function addWin(userId: number, gameId: number, credits: number) {
    const team = teams.of(userId);
    const mission = team && lastOf(team);
    if (!mission || !isOpen(mission) || mission.gameId !== gameId) return;
    if (mission.state === "created") {
      Object.assign(mission, { state: "started", endingAt: Date.now() + DURATION_MS });
      announce(mission, "team_mission_started", { secondsRemaining: DURATION_MS / 1000 });
    }
    mission.wins.set(userId, (mission.wins.get(userId) ?? 0) + credits);
    announce(mission, "game_event_aggregator_updated", {
      targetType: "Mission",
      targetId: mission.id,
      userId,
      data: { win: collectedIn(mission) },
      change: { win: credits },
    });
    reachGoals(mission);
  }

  function letPeoplePlay(mission: Mission) {
    const { team, gameId, wins, isSummoned } = mission;
    const bet = medianMaxBetOf(team, { players });
    for (const { userId } of team.members.filter((member) => !players.withId(member.userId))) {
      const isCalled = isSummoned && !wins.has(userId);
      if (Math.random() > (isCalled ? CHANCE_OF_THE_CALLED : CHANCE_TO_PLAY)) continue;
      addWin(userId, gameId, bet * (USUAL_WINS[Math.floor(USUAL_WINS.length * Math.random())] ?? 1));
    }
  }

  return {
    withId: (missionId: number) => missions.find(({ id }) => id === missionId),

    /** Whether it still runs or not. */
    lastOf: (team: Team) => lastOf(team) ?? begin(team),

    /** Whoever asks for it wants the next one when the last one is over. */
    currentOf(team: Team) {
      const last = lastOf(team);
      return last && isOpen(last) ? last : begin(team);
    },

    addWin,

    /** Ends the one that runs, as if its time were over. */
    runOut(team: Team) {
      const last = lastOf(team);
      if (last?.state === "started") end(last, "failed");
    },

    /** Lets time pass for the teams of the players. */
    goOn() {
      for (const team of teams.all()) {
        const last = lastOf(team);
        if (!last || !teams.playersIn(team).length) continue;
        if (last.state === "started" && last.endingAt <= Date.now()) end(last, "failed");
        if (!isOpen(last) && last.endingAt + BREAK_MS <= Date.now()) begin(team);
        if (isOpen(last) && bonuses.comeByThemselves) letPeoplePlay(last);
      }
    },
  };
}
