/** What the league's screens show comes from here, and what its seasons ask of the app. */
import { fetchBonusesLater } from "#bonuses/fetch-bonuses-later.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { wait } from "#core/time/wait.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { OpenQuestions } from "#core/utils/open-questions.ts";
import { isBehind } from "#core/utils/phases.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { doOverlaysContainTeamMissionOverview } from "#overlays/ui-selectors.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import {
  type CurrentLeagueRecord,
  mapApiCurrentLeague,
  mapApiLeagueDivision,
  mapApiLeagueSeason,
  mapApiLeagueSeasonResult,
  mapApiLeagueTiers,
} from "../team-contest-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import {
  currentLeagueReceive,
  currentSeasonReceive,
  leagueDivisionReceive,
  leagueTiersReceive,
  notifySeasonEnded,
  seasonResultReceive,
} from "./team-league-actions.ts";
import { selectCurrentLeague } from "./team-league-state.ts";

/** Not all players shall ask at once for what the season has brought them. */
const LONGEST_DELAY_SECONDS = 60;

const selectImageFactor = (state: RootState) => selectSystem(state).display?.imageFactor;

/** What is lost, or can't be read, leaves what was known. */
const orNothing = <Answer>(answer: Promise<Answer>) => answer.catch(() => undefined);

async function askForSeason() {
  const { leagueSeason } = await ApiClient.fetchCurrentLeagueSeason();
  const season = mapApiLeagueSeason(leagueSeason);
  return { season, result: season.state === "finished" ? await orNothing(askForResult()) : undefined };
}

const askForResult = async () =>
  mapApiLeagueSeasonResult((await ApiClient.fetchCurrentLeagueSeasonResult()).leagueResult);

const askForStanding = async (state: RootState) =>
  mapApiCurrentLeague((await ApiClient.fetchCurrentLeague()).currentLeague, selectImageFactor(state));

async function askForDivision(divisionId: number, state: RootState) {
  const { leagueDivision, leagueRankings } = await ApiClient.fetchLeagueDivision(divisionId);
  return mapApiLeagueDivision(leagueDivision, leagueRankings, selectImageFactor(state));
}

/** In this order; there is no way back. */
const SEASON_PHASES = ["active", "processing", "finished"];

const receiveSeason =
  ({ season, result }: Awaited<ReturnType<typeof askForSeason>>): AppThunk =>
  (dispatch, getState) => {
    const known = selectCurrentLeague(getState()).season;
    const isNew = season.endTime !== known.endTime;
    // The question was asked before the last news came.
    if (!isNew && isBehind(SEASON_PHASES, season.state, known.state)) return;
    if (season.state !== "active") {
      CountdownRegistry.clear("TEAM_LEAGUE_CURRENT_SEASON");
    } else if (isNew) {
      CountdownRegistry.clear("TEAM_LEAGUE_NEXT_SEASON");
      CountdownRegistry.register("TEAM_LEAGUE_CURRENT_SEASON", season.secondsRemaining);
    }
    dispatch(currentSeasonReceive({ currentSeason: season }));
    if (!result) return;
    CountdownRegistry.register("TEAM_LEAGUE_NEXT_SEASON", result.secondsRemaining);
    dispatch(seasonResultReceive({ seasonResult: result }));
  };

const fetchCurrentSeason = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await orNothing(askForSeason());
  if (answer) dispatch(receiveSeason(answer));
};

/** Of the team that was asked about: the player may have changed it meanwhile. */
const receiveStanding =
  (standing: CurrentLeagueRecord, teamId: number): AppThunk =>
  (dispatch, getState) => {
    if (selectCurrentUserTeamId(getState()) === teamId) dispatch(currentLeagueReceive(standing));
  };

const fetchCurrent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  const standing = teamId && (await orNothing(askForStanding(getState())));
  if (standing) dispatch(receiveStanding(standing, teamId));
};

const updates = new OpenQuestions<"league">();
const answers = new AnswerOrder();

/**
 * Stores everything at once: one season's result doesn't fit another one's table. Around a season's end updates follow
 * each other closely, and an answer may come after that to a later question.
 */
const update = (): AppThunk<Promise<void>> => (dispatch) =>
  updates.ask("league", () => dispatch(askForAll()));

/** For a screen that has nothing to show yet. */
const awaitUpdate = (): AppThunk<Promise<void>> => (dispatch) =>
  updates.share("league", () => dispatch(askForAll()));

const askForAll = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const takeAnswer = answers.ask();
  const state = getState();
  const teamId = selectCurrentUserTeamId(state);
  const { divisionId } = selectCurrentLeague(state);
  const [season, standing, division] = await Promise.all([
    orNothing(askForSeason()),
    teamId ? orNothing(askForStanding(state)) : undefined,
    divisionId ? orNothing(askForDivision(divisionId, state)) : undefined,
  ]);
  const nextId = standing?.divisionId;
  const next = nextId && nextId !== divisionId ? await orNothing(askForDivision(nextId, state)) : undefined;
  if (!takeAnswer()) return;
  for (const each of [division, next]) if (each) dispatch(leagueDivisionReceive({ division: each }));
  if (teamId && standing) dispatch(receiveStanding(standing, teamId));
  if (season) dispatch(receiveSeason(season));
};

const fetchLeagueDivision =
  (divisionId: number | null | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const division = divisionId && (await orNothing(askForDivision(divisionId, getState())));
    if (division) dispatch(leagueDivisionReceive({ division }));
  };

/** The best of the season, which may not be known yet. */
const fetchTopDivision = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectCurrentLeague(getState()).season.topDivisionId) await dispatch(fetchCurrentSeason());
  await dispatch(fetchLeagueDivision(selectCurrentLeague(getState()).season.topDivisionId));
};

const fetchLeagueTiers = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await orNothing(ApiClient.fetchLeagueTiers());
  if (answer) dispatch(leagueTiersReceive({ tiers: mapApiLeagueTiers(answer.leagueTiers) }));
};

/** Whoever doesn't look at the team hears of it from the bonus. */
const updateIfSeen = (): AppThunk => (dispatch, getState) => {
  if (doOverlaysContainTeamMissionOverview(getState())) dispatch(update());
};

/** After a login or a lost line. Only who looks at the league needs its tables. */
const catchUp = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  if (!selectCurrentUserTeamId(getState())) return;
  if (doOverlaysContainTeamMissionOverview(getState())) return dispatch(update());
  return Promise.all([dispatch(fetchCurrent()), dispatch(fetchCurrentSeason())]);
};

/** All apps know at the same moment that a season ends, or the next one begins. Who looks on comes first. */
const updateSoon = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!doOverlaysContainTeamMissionOverview(getState())) {
    await wait(1000 * randomBetween(0, LONGEST_DELAY_SECONDS));
  }
  await dispatch(update());
};

/** By the app's own clock. */
const endSeason = (): AppThunk<Promise<void>> => (dispatch) => {
  dispatch(notifySeasonEnded());
  return dispatch(updateSoon());
};

/** For a player without a team it brings nothing new. */
const notifySeasonStarted = (): AppThunk => (dispatch, getState) => {
  if (TeamSelectors.current(getState())) dispatch(updateSoon());
};

const notifySeasonFinished = (): AppThunk => (dispatch) => {
  fetchBonusesLater(randomBetween(0, LONGEST_DELAY_SECONDS));
  dispatch(updateIfSeen());
};

export const TeamLeagueThunks = {
  update,
  awaitUpdate,
  catchUp,
  updateIfSeen,
  endSeason,
  fetchCurrent,
  fetchCurrentSeason,
  fetchLeagueDivision,
  fetchTopDivision,
  fetchLeagueTiers,
  notifySeasonFinished,
  notifySeasonStarted,
};
