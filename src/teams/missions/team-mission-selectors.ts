import type { MissionGoalKey, TeamMissionRecord } from "#core/data/team-records.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isGameEmbedded, selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { selectCurrentUser, selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { selectTeamMissionById } from "./team-mission-state.ts";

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

const GOALS: readonly MissionGoalKey[] = ["firstGoal", "secondGoal", "finalGoal"];

/** The first goal that the team hasn't reached; the last one when all are. */
const currentGoalStage = (state: RootState) => {
  const mission = current(state);
  return (
    GOALS.find((goal) => mission && mission[goal].amountRequired > mission.collectedAmount) ?? "finalGoal"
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
  const last = GOALS[GOALS.indexOf(stage) - 1];
  const start = last ? mission[last].amountRequired : 0;
  const share = (mission.collectedAmount - start) / (mission[stage].amountRequired - start);
  return Math.min(100, 100 * share);
};

export const TeamMissionSelectors = {
  current,
  isMissionStartedOrCreated,
  isPlayingMissionGame,
  isFeatureLocked,
  currentGoalStage,
  currentGoalProgressPercentage,
};

export const getMissionGameId = (mission?: TeamMissionRecord) => mission?.game?.id;
