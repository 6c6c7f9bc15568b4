import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { isBehind } from "#core/utils/phases.ts";
import type { MissionContributorRecord, MissionGoalKey, TeamMissionRecord } from "../team-contest-records.ts";
import { teamChangeSuccess, teamCreateSuccess } from "../teams-actions.ts";
import { type MissionProgress, teamMissionActions } from "./team-mission-actions.ts";

export interface TeamMission extends TeamMissionRecord {
  /** The goal that the team has just reached; with the next win it works for another one. */
  goalReached?: MissionGoalKey;
}

type MissionContributors = Partial<Record<MissionGoalKey | "current", readonly MissionContributorRecord[]>>;

/** The missions that have been fetched; the current one is the player's `lastMissionId`. */
export interface TeamMissionState {
  entities: Map<number, TeamMission>;
  /** By mission id and goal; "current" while the mission runs. */
  contributors: Map<number, MissionContributors>;
  /** The last wins that the server has told. A ranking that was on its way doesn't count them yet. */
  recentWins: MissionProgress[];
  /** The last question for the current one has brought no answer. */
  isCurrentLost: boolean;
}

const RECENT_WINS_COUNT = 50;

const initialState: TeamMissionState = {
  entities: new Map(),
  contributors: new Map(),
  recentWins: [],
  isCurrentLost: false,
};

export const selectTeamMissionById = (missionId: number) => (state: RootState) =>
  state.get("teamMission").entities.get(missionId);
export const selectMissionContributors = (missionId: number) => (state: RootState) =>
  state.get("teamMission").contributors.get(missionId);
export const selectIsCurrentMissionLost = (state: RootState) => state.get("teamMission").isCurrentLost;

const PHASES: readonly TeamMission["state"][] = ["created", "started", "failed", "completed"];

/** A mission that hasn't been fetched has nothing to change. */
const change = ({ entities }: TeamMissionState, missionId: number, changes: Partial<TeamMission>) => {
  const mission = entities.get(missionId);
  if (mission) Object.assign(mission, changes);
};

/** Puts a win into the ranking. What a place is worth stays with the place. */
const countWin = (
  ranking: readonly MissionContributorRecord[],
  { collectedAmount, contribution }: MissionProgress,
): MissionContributorRecord[] =>
  ranking
    .map((contributor) => {
      const isWinner = contributor.userId === contribution.userId;
      const contributedCredits =
        contributor.contributedCredits + (isWinner ? contribution.collectedAmount : 0);
      const contributedPercentage = (100 * contributedCredits) / collectedAmount;
      return { ...contributor, contributedCredits, contributedPercentage };
    })
    .sort((one, other) => other.contributedCredits - one.contributedCredits)
    .map((contributor, place) => ({
      ...contributor,
      position: place + 1,
      missionPoints: ranking[place]?.missionPoints ?? 0,
    }));

/** A win may be told before the ranking comes, or after. The ranking's sum tells which of them it knows. */
function addWins(ranking: readonly MissionContributorRecord[], wins: readonly MissionProgress[]) {
  const sum = ranking.reduce((sofar, { contributedCredits }) => sofar + contributedCredits, 0);
  return wins.filter(({ collectedAmount }) => collectedAmount > sum).reduce(countWin, [...ranking]);
}

/** There is another one for the player, or none. */
const changesMission = isAnyOf(
  teamMissionActions.fetchNext,
  teamMissionActions.currentNotAvailable,
  teamChangeSuccess,
  teamCreateSuccess,
);

export const teamMissionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(teamMissionActions.receive, (state, { payload: { teamMission, isCurrent } }) => {
      const known = state.entities.get(teamMission.id);
      const phase =
        known && isBehind(PHASES, teamMission.state, known.state) ? known.state : teamMission.state;
      // While the answer was on its way, somebody may have won more.
      const collectedAmount = Math.max(known?.collectedAmount ?? 0, teamMission.collectedAmount);
      // A team is summoned once for each mission.
      const summoned = known?.summoned || teamMission.summoned;
      state.entities.set(teamMission.id, { ...teamMission, state: phase, collectedAmount, summoned });
      if (isCurrent) state.isCurrentLost = false;
    })
    .addCase(teamMissionActions.currentLost, (state) => {
      state.isCurrentLost = true;
    })
    .addCase(teamMissionActions.started, (state, { payload: { missionId, secondsRemaining } }) =>
      change(state, missionId, { state: "started", secondsRemaining }),
    )
    .addCase(teamMissionActions.statusUpdated, (state, { payload: { missionId, missionState } }) =>
      change(state, missionId, { state: missionState }),
    )
    .addCase(teamMissionActions.progressUpdate, (state, { payload: { missionProgress } }) => {
      const { missionId, collectedAmount } = missionProgress;
      state.recentWins = [...state.recentWins, missionProgress].slice(-RECENT_WINS_COUNT);
      change(state, missionId, { collectedAmount, goalReached: undefined });
      const lists = state.contributors.get(missionId);
      if (!lists?.current) return;
      state.contributors.set(missionId, { ...lists, current: addWins(lists.current, [missionProgress]) });
    })
    .addCase(teamMissionActions.goalReached, (state, { payload: { missionId, goalKey } }) =>
      change(state, missionId, { goalReached: goalKey }),
    )
    .addCase(teamMissionActions.summonSuccess, (state, { payload: { missionId } }) =>
      change(state, missionId, { summoned: true }),
    )
    .addCase(teamMissionActions.summonError, (state, { payload: { missionId } }) =>
      change(state, missionId, { summoned: false }),
    )
    .addCase(teamMissionActions.contributorsReceive, (state, { payload }) => {
      const { missionId, goalKey, contributors } = payload;
      const wins = state.recentWins.filter((win) => win.missionId === missionId);
      const ranking = goalKey === "current" ? addWins(contributors, wins) : contributors;
      state.contributors.set(missionId, { ...state.contributors.get(missionId), [goalKey]: ranking });
    })
    .addMatcher(changesMission, (state) => {
      state.isCurrentLost = false;
    });
});
