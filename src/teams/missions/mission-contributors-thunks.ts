/** Who has done how much for a mission. */
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { OpenQuestions } from "#core/utils/open-questions.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import {
  type ApiTeamMission,
  type MissionContributorRecord,
  type MissionGoalKey,
  mapApiTeamMissionContributor,
  type TeamMissionRecord,
} from "../team-contest-records.ts";
import { teamMissionActions } from "./team-mission-actions.ts";
import { isCurrentMission } from "./team-mission-selectors.ts";
import { selectMissionContributors } from "./team-mission-state.ts";

/** Of a mission as the server tells of it. */
export const fetchContributorsOf =
  ({ id, state }: ApiTeamMission): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    if (state === "started") await dispatch(fetchCurrentContributors(id));
    // Its goals have brought bonuses.
    if (state === "completed") dispatch(fetchBonuses());
    if (state === "completed" || state === "failed") {
      await dispatch(fetchMissionContributorsByGoal(id, "finalGoal"));
    }
  };

/** By mission and goal. The screens that show a ranking ask for it as well, lest it stay away when an answer was lost. */
const rankings = new OpenQuestions<string>();

export const fetchCurrentContributors =
  (missionId: number): AppThunk<Promise<void>> =>
  (dispatch) =>
    rankings.ask(`${missionId}`, () => dispatch(askForCurrentContributors(missionId)));

/** The ranking of the team's mission, as it stands or has ended. */
export const awaitContributors =
  ({ id, state }: Pick<TeamMissionRecord, "id" | "state">): AppThunk<Promise<void>> =>
  (dispatch) =>
    state === "started"
      ? rankings.share(`${id}`, () => dispatch(askForCurrentContributors(id)))
      : dispatch(fetchMissionContributorsByGoal(id, "finalGoal"));

const askForCurrentContributors =
  (missionId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return;
    try {
      const { missionContributors } = await ApiClient.fetchCurrentTeamMissionContributors(teamId);
      await dispatch(storeMissionContributors(missionContributors, missionId, "current"));
    } catch {}
  };

/** Somebody has won for the team's mission. Whoever does so for the first time isn't in the ranking yet. */
export const meetContributor =
  (missionId: number, userId: number): AppThunk =>
  (dispatch, getState) => {
    if (!isCurrentMission(missionId, getState())) return;
    const ranking = selectMissionContributors(missionId)(getState())?.current;
    if (!ranking?.some((contributor) => contributor.userId === userId)) {
      dispatch(fetchCurrentContributors(missionId));
    }
  };

/** Nothing changes there once the goal is reached: one answer does. */
export const fetchMissionContributorsByGoal =
  (missionId: number, goalKey: MissionGoalKey): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectMissionContributors(missionId)(getState())?.[goalKey]) return;
    await rankings.share(`${missionId} ${goalKey}`, () => dispatch(askForContributors(missionId, goalKey)));
  };

const askForContributors =
  (missionId: number, goalKey: MissionGoalKey): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const answer = await ApiClient.fetchTeamMissionContributorsByGoalKey(missionId, goalKey);
      await dispatch(storeMissionContributors(answer.missionContributors, missionId, goalKey));
    } catch {}
  };

/** They come with their names and faces, and in their order. */
const storeMissionContributors =
  (
    answer: readonly MissionContributorRecord[],
    missionId: number,
    goalKey: MissionGoalKey | "current",
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const contributors = answer
      .map(mapApiTeamMissionContributor)
      .sort((one, other) => one.position - other.position);
    await Promise.all(
      contributors.map(({ userId }) => dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId))),
    );
    dispatch(teamMissionActions.contributorsReceive({ contributors, missionId, goalKey }));
  };
