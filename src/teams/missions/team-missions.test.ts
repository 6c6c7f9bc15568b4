// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { handleRealtimeMessage, setRealtimeDispatch } from "#app/realtime/realtime-events.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { RootState } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { wrapperGameBeforeSpin } from "#game/bridge/wrapper-actions.ts";
import { withGameInPlay } from "#game/screens/game-in-play-fixture.ts";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { mapApiTeam } from "../team-records.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { teamChangeSuccess } from "../teams-actions.ts";
import { refusal, teamOf } from "../teams-fixture.ts";
import { MISSION_ID, missionOf, rankingOf, TEAM_ID, withTeamAtWork } from "./missions-fixture.ts";
import { TeamMissionSelectors } from "./team-mission-selectors.ts";
import { selectMissionContributors, selectTeamMissionById } from "./team-mission-state.ts";
import { TeamMissionOperations } from "./team-mission-thunks.ts";

/**
 * The thunks under test ask the server through these six requests. The spies sit on the shared
 * ApiClient object, so a test sets an answer here and the thunks meet it without being handed a
 * client.
 */
const api = {
  last: vi.spyOn(ApiClient, "fetchLastTeamMission"),
  current: vi.spyOn(ApiClient, "fetchCurrentTeamMission"),
  byId: vi.spyOn(ApiClient, "fetchMissionById"),
  contributors: vi.spyOn(ApiClient, "fetchCurrentTeamMissionContributors"),
  contributorsByGoal: vi.spyOn(ApiClient, "fetchTeamMissionContributorsByGoalKey"),
  summon: vi.spyOn(ApiClient, "summonTeam"),
};
/**
 * This error is no timeout to fetchLastMission, which therefore goes on to ask for the current
 * mission. It isn't the server's "no_mission_available" either, so fetchCurrentMission takes the
 * mission for lost and not for absent.
 */
const lost = new ApiError("lost", 0);
// Unless a test gives an answer, every request listed here fails. mockReset also drops the answers
// and the counted calls of the test before, on which the checks for requests that must not happen
// depend.
beforeEach(() => {
  for (const request of Object.values(api)) request.mockReset().mockRejectedValue(lost);
  for (const request of ["fetchGame", "fetchUserProfiles", "fetchBonuses"] as const) {
    vi.spyOn(ApiClient, request).mockRejectedValue(lost);
  }
});
// The countdown lives outside the store, so a new store for each test doesn't stop it.
afterEach(() => CountdownRegistry.clear("TEAM_MISSION"));

type Work = Parameters<typeof withTeamAtWork>[0];

/**
 * Starts a store with a team at work and sends the realtime messages to it. By default user 2
 * leads with 60 percent and user 1 follows with 40. The selectors read the state anew at each
 * call, so a check after a message sees what the message did.
 */
function play(work: Work = { mission: missionOf(), contributors: rankingOf([2, 60], [1, 40]) }) {
  const { store } = createFreeStore(withTeamAtWork(work));
  setRealtimeDispatch(store.dispatch);
  const select = <Value>(selector: (state: RootState) => Value) => selector(store.getState());
  return { store, select, currentId: () => select(TeamMissionSelectors.current)?.id };
}

/** As the server tells it. */
const answerOf = (more: Parameters<typeof missionOf>[0] = {}) => {
  // The server names a game only by its id, so the fixture's game record is taken out and a gameId
  // put in.
  const { game: _, ...mission } = missionOf(more);
  return { mission: { ...mission, gameId: 2 } };
};

/** A member wins a million for the mission. */
const win = (user_id: number, sum: number) =>
  handleRealtimeMessage({
    event: "game_event_aggregator_updated",
    payload: {
      target_type: "Mission",
      target_id: MISSION_ID,
      user_id,
      data: { win: sum },
      change: { win: 5_000_000 },
    },
  });

// The shares of 60 and 40 percent belong to a total of 12,500,000, which is 7,500,000 for user 2
// and 5,000,000 for user 1. The win adds 5,000,000 to user 1, who passes user 2 with 10,000,000.
// That is 57.1 percent of the new total of 17,500,000.
it("moves the bar and the ranking with each win, and asks only for who is new in it", async () => {
  const { select } = play();
  win(1, 17_500_000);
  await vi.dynamicImportSettled();
  await vi.waitFor(() => expect(select(TeamMissionSelectors.current)?.collectedAmount).toBe(17_500_000));
  expect(select(TeamMissionSelectors.currentContributors)).toMatchObject([
    { userId: 1, position: 1, contributedCredits: 10_000_000, missionPoints: 90 },
    { userId: 2, position: 2, contributedCredits: 7_500_000, missionPoints: 85 },
  ]);
  expect(select(TeamMissionSelectors.userContributor)?.contributedPercentage).toBeCloseTo(57.1, 1);
  expect(api.contributors).not.toHaveBeenCalled();

  // Two of the team's members are in the ranking and seven are not. User 3 is unknown to it, so
  // this win needs the server's ranking, after which six are left.
  expect(select(TeamMissionSelectors.numbersOfUsersNotContributed)).toBe(7);
  api.contributors.mockResolvedValue({ missionContributors: rankingOf([1, 45], [2, 33], [3, 22]) });
  win(3, 22_500_000);
  await vi.waitFor(() => expect(select(TeamMissionSelectors.numbersOfUsersNotContributed)).toBe(6));
  expect(select(TeamMissionSelectors.currentGoalStage)).toBe("secondGoal");
});

it("asks what the places are worth for the next goal", async () => {
  const { select } = play();
  // The 180 points stand only in this answer, so seeing them in the state proves that the ranking
  // was asked for again when the goal was reached.
  const ranking = rankingOf([2, 60], [1, 40]).map((each) => ({ ...each, missionPoints: 180 }));
  api.contributors.mockResolvedValue({ missionContributors: ranking });
  const payload = { mission_id: MISSION_ID, goal_key: "second_goal" };
  handleRealtimeMessage({ event: "team_mission_goal_reached", payload });
  await vi.waitFor(() =>
    expect(select(TeamMissionSelectors.currentContributors)?.[0]).toMatchObject({ missionPoints: 180 }),
  );
});

it("puts a ranking in its order, in which the server needn't tell it", async () => {
  const { store, select } = play();
  // Reversed, the answer has the second place first. The state must still list user 2 at position
  // 1 before user 1 at position 2.
  api.contributorsByGoal.mockResolvedValue({ missionContributors: rankingOf([2, 60], [1, 40]).reverse() });
  await store.dispatch(TeamMissionOperations.fetchMissionContributorsByGoal(MISSION_ID, "firstGoal"));
  const ranking = select(selectMissionContributors(MISSION_ID))?.firstGoal;
  expect(ranking?.map(({ userId, position }) => [userId, position])).toEqual([
    [2, 1],
    [1, 2],
  ]);
});

it("doesn't take back a win that came while the mission was on its way", async () => {
  const { store, select } = play();
  let answer = () => {};
  api.last.mockReturnValue(
    new Promise((resolve) => {
      // The promise's function runs at once, so answer already holds the real resolver when the
      // thunk asks. The test then decides when the server replies.
      answer = () => resolve(answerOf());
    }),
  );
  // Not awaited here, since the thunk can't end before answer is called, and the win has to come
  // in between.
  const late = store.dispatch(TeamMissionOperations.fetchLastMission());
  win(1, 17_500_000);
  // The win must have been counted before the answer is let in, or the test would not show that
  // the older amount loses against the newer one.
  await vi.waitFor(() => expect(select(TeamMissionSelectors.current)?.collectedAmount).toBe(17_500_000));
  answer();
  await late;
  expect(select(TeamMissionSelectors.current)?.collectedAmount).toBe(17_500_000);
});

// Percentages here refer to the 12,500,000 from before the win. A ranking that knows the win gives
// user 1 80 percent, which is 10,000,000 already. One that doesn't gives 40 percent, which is
// 5,000,000 and needs the win's 5,000,000 on top. All three orders must end at the same
// 10,000,000.
it.each([
  ["knows it and comes after its news", rankingOf([1, 80], [2, 60])],
  ["doesn't know it yet and comes after its news", rankingOf([2, 60], [1, 40])],
  ["knows it and comes before its news", rankingOf([1, 80], [2, 60]), true],
])("counts a win once when the ranking %s", async (_, missionContributors, isQuick = false) => {
  const { store, select } = play();
  let answer = () => {};
  api.last.mockResolvedValue(answerOf());
  api.contributors.mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ missionContributors });
    }),
  );
  const question = store.dispatch(TeamMissionOperations.fetchLastMission());
  // Gives the thunk's own promise, so that awaiting it waits until the ranking is in the state. In
  // the quick case it is called twice, which does no harm because a promise resolves only once.
  const takeAnswer = () => {
    answer();
    return question;
  };
  // In the quick case the ranking, which includes the win, is in the state before the win's
  // message arrives, so the message must not add it again.
  if (isQuick) await takeAnswer();
  win(1, 17_500_000);
  await vi.waitFor(() => expect(select(TeamMissionSelectors.current)?.collectedAmount).toBe(17_500_000));
  await takeAnswer();
  expect(select(TeamMissionSelectors.currentContributors)).toMatchObject([
    { userId: 1, contributedCredits: 10_000_000 },
    { userId: 2, contributedCredits: 7_500_000 },
  ]);
});

it("lets only the mission that the team works on tell how much time is left", async () => {
  const { store, select } = play({ mission: missionOf() });
  api.current.mockResolvedValue(answerOf({ secondsRemaining: 500 }));
  await store.dispatch(TeamMissionOperations.fetchCurrentMission());
  expect(CountdownRegistry.getSecondsRemaining("TEAM_MISSION")).toBe(500);

  // Mission 3 is not the current one. Its record is received, but receiveTeamMission leaves the
  // countdown at 500.
  api.byId.mockResolvedValue(answerOf({ id: 3, state: "completed" }));
  await store.dispatch(TeamMissionOperations.fetchTeamMission(3));
  expect(select(selectTeamMissionById(3))?.state).toBe("completed");
  expect(CountdownRegistry.getSecondsRemaining("TEAM_MISSION")).toBe(500);

  // The same request for the current mission does touch the countdown: a state other than
  // "started" clears it. As it is the current mission, fetchTeamMission also asks for its
  // contributors, here those of the final goal.
  api.byId.mockResolvedValue(answerOf({ state: "failed" }));
  await store.dispatch(TeamMissionOperations.fetchTeamMission(MISSION_ID));
  expect(CountdownRegistry.getSecondsRemaining("TEAM_MISSION")).toBeUndefined();
  expect(api.contributorsByGoal).toHaveBeenCalledWith(MISSION_ID, "finalGoal");
});

// The answers are functions because this table is built before beforeEach runs, which would wipe
// whatever had been set by then. The last row sets nothing, so the request fails with the general
// error.
it.each([
  ["brings the next mission", () => api.current.mockResolvedValue(answerOf({ id: 9 })), 9],
  [
    "waits when there is none yet",
    () => api.current.mockRejectedValue(refusal("no_mission_available")),
    undefined,
  ],
  ["keeps the last one, with the way to the next, when no answer comes", () => {}, MISSION_ID],
])("%s", async (_, answer, expected) => {
  answer();
  const { store, select, currentId } = play({ mission: missionOf({ state: "completed" }) });
  const request = store.dispatch(TeamUiThunks.getNextMission());
  // Checked before the request is awaited: the old mission leaves the screen at once, and comes
  // back only if no answer arrives.
  expect(currentId()).toBeUndefined();
  await request;
  expect(currentId()).toBe(expected);
  expect(select(selectCurrentUser).lastMissionId).toBe(expected);
});

// The summon request fails in both rows. In the first the mission is fetched again and says that
// nobody was summoned; in the second that fails too, so summonError alone has to take the word
// back.
it.each([
  ["hasn't heard it", () => api.byId.mockResolvedValue(answerOf())],
  ["can't be reached at all", () => {}],
])("takes back the word that the others were reminded when the server %s", async (_, answer) => {
  const { store, select } = play();
  answer();
  const request = store.dispatch(TeamMissionOperations.summonTeamMembers(MISSION_ID));
  // summonSuccess is dispatched before the request goes out, so this holds without waiting.
  expect(select(TeamMissionSelectors.current)?.summoned).toBe(true);
  await request;
  expect(select(TeamMissionSelectors.current)?.summoned).toBe(false);
});

it("falls back on the running mission when the last one can't be had, and asks nothing for who has no team", async () => {
  api.current.mockResolvedValue(answerOf({ id: 9 }));
  const { store, currentId } = play();
  await store.dispatch(TeamMissionOperations.fetchLastMission());
  expect(api.current).toHaveBeenCalledWith(TEAM_ID);
  expect(currentId()).toBe(9);

  // Forgets the call counted above but keeps the failing answer. The store below has no team, and
  // the thunk must return before it asks.
  api.last.mockClear();
  await createFreeStore((state) => state).store.dispatch(TeamMissionOperations.fetchLastMission());
  expect(api.last).not.toHaveBeenCalled();
});

// The mission in the store is running, so a completed one with another id is outdated, and
// receiveTeamMission returns before it dispatches anything.
it("doesn't go back to a mission that is over when its answer comes late", async () => {
  api.last.mockResolvedValue(answerOf({ id: 3, state: "completed" }));
  const { store, currentId } = play();
  await store.dispatch(TeamMissionOperations.fetchLastMission());
  expect(currentId()).toBe(MISSION_ID);
});

it("hears nothing more of the mission of a team that the player has left for another", async () => {
  const { store, currentId } = play();
  let refuse = () => {};
  api.current.mockReturnValue(
    new Promise((_, reject) => {
      refuse = () => reject(refusal("no_mission_available"));
    }),
  );
  // The thunk notes the team's id as it starts, so it has to be dispatched before the player
  // changes to team 6.
  const late = store.dispatch(TeamMissionOperations.fetchCurrentMission());
  store.dispatch(teamChangeSuccess({ team: mapApiTeam(teamOf(6)) }));
  await store.dispatch(
    TeamMissionOperations.receiveTeamMission(answerOf({ id: 9, teamId: 6 }).mission, true),
  );
  // The refusal concerns the old team. Were it taken, currentNotAvailable would be dispatched
  // although mission 9 of the new team is already there.
  refuse();
  await late;
  expect(currentId()).toBe(9);
});

// The shows column tells what is on screen right after the news: the celebration itself, nothing
// during a spin, or the shop that was open before.
it.each([
  { when: "at once between two spins", gameState: "BeforeSpin", shows: "team-mission-completed" },
  { when: "after the spin", gameState: "Spinning", shows: undefined },
  { when: "after what the player looks at", gameState: "BeforeSpin", open: "shop", shows: "shop" },
] as const)("celebrates a mission $when in its game", async ({ gameState, shows, ...more }) => {
  const { store } = createFreeStore((state) => {
    // The mission is given the very game that is in play.
    const inGame = withGameInPlay({ gameState: { name: gameState } })(state);
    return withTeamAtWork({ mission: missionOf({ game: gameOf(inGame.get("gamePlay").gameId) }) })(inGame);
  });
  if ("open" in more && more.open) store.dispatch(UiActions.showOverlay(more.open));
  setRealtimeDispatch(store.dispatch);
  handleRealtimeMessage({ event: "team_mission_completed", payload: { mission_id: MISSION_ID } });
  await vi.dynamicImportSettled();
  // The celebration must be in the list of overlays in all three cases, even where it isn't yet
  // the one shown.
  await vi.waitFor(() => expect(overlayTypesAsList(store.getState())).toContain("team-mission-completed"));
  expect(overlay(store.getState())?.type).toBe(shows);
  // Ends the wait for the spin. An open shop still stays in front until it is hidden, and only
  // then does the celebration show.
  store.dispatch(wrapperGameBeforeSpin({ balance: 100 }));
  if (shows === "shop") {
    expect(overlay(store.getState())?.type).toBe(shows);
    store.dispatch(UiActions.hideOverlay(shows));
  }
  expect(overlay(store.getState())?.type).toBe("team-mission-completed");
});
