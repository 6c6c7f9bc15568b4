import { createSelector } from "@reduxjs/toolkit";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isGameEmbedded, selectGamePlayGameId } from "#game/session/game-play-state.ts";
import {
  selectCurrentUser,
  selectCurrentUserId,
  selectCurrentUserLevel,
} from "#profile/current-user-state.ts";
import {
  MISSION_GOALS,
  type MissionContributorRecord,
  type MissionGoalKey,
  type TeamMissionRecord,
} from "../team-contest-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { selectMissionContributors, selectTeamMissionById } from "./team-mission-state.ts";

export const isCurrentMission = (missionId: number, state: RootState) =>
  missionId === selectCurrentUser(state).lastMissionId;

/** The mission that the player's team works on, or its last one. */
const current = (state: RootState) => {
  const missionId = selectCurrentUser(state).lastMissionId;
  return missionId ? selectTeamMissionById(missionId)(state) : undefined;
};

const isMissionStartedOrCreated = (state: RootState) => {
  const missionState = current(state)?.state;
  return missionState === "created" || missionState === "started";
};

const isFeatureLocked = (state: RootState) =>
  selectCurrentUserLevel(state) < selectSettings(state).teamMissions.minLevel;

/** The first goal that the team hasn't reached; the last one when all are. */
const currentGoalStage = (state: RootState) => {
  const mission = current(state);
  return (
    MISSION_GOALS.find((goal) => mission && mission[goal].amountRequired > mission.collectedAmount) ??
    "finalGoal"
  );
};

/** The player is in the very game of the mission. */
const isPlayingMissionGame = (state: RootState) =>
  isGameEmbedded(state) && selectGamePlayGameId(state) === getMissionGameId(current(state));

/** How much of the way from the last goal to the next one lies behind the team. */
const currentGoalProgressPercentage = (state: RootState) => {
  const mission = current(state);
  if (!mission) return 0;
  const stage = currentGoalStage(state);
  const last = MISSION_GOALS[MISSION_GOALS.indexOf(stage) - 1];
  const start = last ? mission[last].amountRequired : 0;
  const share = (mission.collectedAmount - start) / (mission[stage].amountRequired - start);
  return Math.min(100, 100 * share);
};

const NOBODY: readonly MissionContributorRecord[] = [];

/** From the most to the least; nothing until they have come. Once the mission is over, its last standing counts. */
const currentContributors = (state: RootState) => {
  const mission = current(state);
  if (!mission) return undefined;
  const lists = selectMissionContributors(mission.id)(state);
  if (mission.state === "created") return NOBODY;
  return mission.state === "started" ? lists?.current : (lists?.finalGoal ?? lists?.current);
};

/** The player, as one of those who have worked for the mission. */
const userContributor = (state: RootState) =>
  currentContributors(state)?.find(({ userId }) => userId === selectCurrentUserId(state));

/** After the mission's end the server takes a moment to share out what the last goal brings. */
const BONUS_DELAY_SECONDS = 120;

/** The last goal's bonus is still to come for the player, who has worked for it. */
const isFinalBonusAwaited = (state: RootState) => {
  const mission = current(state);
  if (mission?.state !== "completed" || !userContributor(state)) return false;
  const bonus = selectBonusEntities(state).find(
    (each) => each.type === "team_mission" && each.missionId === mission.id && each.goalKey === "finalGoal",
  );
  return !bonus && (mission.endedSecondsAgo ?? 0) < BONUS_DELAY_SECONDS;
};

/** Nobody is missing as long as the members or the contributors aren't known. */
const numbersOfUsersNotContributed = (state: RootState) => {
  const contributors = currentContributors(state);
  if (!contributors) return 0;
  const contributorIds = contributors.map(({ userId }) => userId);
  return TeamSelectors.memberIds(state).filter((userId) => !contributorIds.includes(userId)).length;
};

/** For all members together. */
const estimatedMissionPointsPerGoal = createSelector(
  [current],
  (mission): Partial<Record<MissionGoalKey, number>> =>
    mission ? Object.fromEntries(MISSION_GOALS.map((goal) => [goal, mission[goal].missionPoints])) : {},
);

/** The same, for the goal that the team works for. */
const currentMissionPointSum = (state: RootState) =>
  estimatedMissionPointsPerGoal(state)[currentGoalStage(state)] ?? 0;

export const TeamMissionSelectors = {
  current,
  isMissionStartedOrCreated,
  isPlayingMissionGame,
  isFeatureLocked,
  currentGoalStage,
  currentGoalProgressPercentage,
  currentContributors,
  userContributor,
  isFinalBonusAwaited,
  numbersOfUsersNotContributed,
  estimatedMissionPointsPerGoal,
  currentMissionPointSum,
};

export const getMissionGameId = (mission?: TeamMissionRecord) => mission?.game?.id;
