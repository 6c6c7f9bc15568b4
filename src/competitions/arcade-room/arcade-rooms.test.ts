// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware } from "#app/lists/stored-values.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { arcadeRoomOf, withArcadeRoom, withArcadeRooms } from "./arcade-room-fixture.ts";
import type { ArcadeRoomRecord } from "./arcade-room-records.ts";
import { ArcadeRoomSelectors } from "./arcade-room-selectors.ts";
import {
  ArcadeRoomSlice,
  selectArcadeRoomById,
  selectLeaderboardForArcadeRoom,
  selectPointsForArcadeRoom,
  selectSeenArcadeRoomIds,
  selectSubmissionsForArcadeRoom,
} from "./arcade-room-state.ts";
import { ArcadeRoomThunks } from "./arcade-room-thunks.ts";
import { wireArcadeRooms } from "./arcade-room-wiring.ts";
import { ArcadeSubmission } from "./submit-points-thunks.ts";

const { fetchArcadeRooms, fetchArcadeRoomRewardPool, fetchArcadeRoomUserSubmissions } = ArcadeRoomThunks;
const { updateArcadePoints, updateFinalisedArcadeRoom } = ArcadeRoomThunks;
/**
 * Reads the faked clock, so these times and the app's countdowns move together.
 */
const inSeconds = (seconds: number) => new Date(Date.now() + 1000 * seconds).toISOString();
/**
 * The async variant also lets promises settle between timers, which the dispatched thunks need.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(1000 * seconds);

beforeEach(() => vi.useFakeTimers());
// The spies sit on the shared ApiClient, so one test's answers must be taken back before the next.
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const answerRooms = (...arcadeRooms: ArcadeRoomRecord[]) =>
  vi.spyOn(ApiClient, "fetchArcadeRooms").mockResolvedValue({ arcadeRooms });

/**
 * The player starts with 5 tickets and the given rooms are already in the state. With the
 * persistence middleware, actions such as setSeenIds reach the device's storage.
 */
function start(...rooms: ArcadeRoomRecord[]) {
  const { store } = createFreeStore(
    (state) => withArcadeRooms(rooms)(withPlayer({ id: 1, tickets: 5 })(state)),
    [persistenceMiddleware],
  );
  return store;
}

it("moves each of several rooms on when its own time has come", async () => {
  const ends = { endsAt: inSeconds(30), retiresAt: inSeconds(60) };
  // Room 1 starts ten seconds after room 2, so each needs its own countdown; room 4 has an
  // unlisted phase and must not turn up.
  answerRooms(
    arcadeRoomOf(1, { ...ends, state: "PUBLISHED", startsAt: inSeconds(20) }),
    arcadeRoomOf(2, { ...ends, state: "PUBLISHED", startsAt: inSeconds(10) }),
    arcadeRoomOf(3, { ...ends, state: "FINALISED" }),
    { ...arcadeRoomOf(4), state: "HAUNTED" as never },
  );
  const { dispatch, getState } = start();
  wireArcadeRooms(dispatch);
  await dispatch(fetchArcadeRooms());
  const phases = () => [...getState().get("arcadeRoom").entities.values()].map(({ state }) => state).join();
  const states = [];
  // Looks after 5, 15, 25, 35 and 65 seconds, each time between two changes: room 2 starts at 10,
  // room 1 at 20, both close at 30 and room 3 retires at 60.
  for (const seconds of [5, 10, 10, 10, 30]) {
    await pass(seconds);
    states.push(phases());
  }
  // The clock takes rooms 1 and 2 no further than PROCESSING, even at 65 seconds; ranking them is
  // up to the server.
  expect(states).toEqual([
    "PUBLISHED,PUBLISHED,FINALISED",
    "PUBLISHED,STARTED,FINALISED",
    "STARTED,STARTED,FINALISED",
    "PROCESSING,PROCESSING,FINALISED",
    "PROCESSING,PROCESSING,RETIRED",
  ]);

  // The server is late with the one, and has put off the end of the other.
  answerRooms(arcadeRoomOf(1, ends), arcadeRoomOf(2, { endsAt: inSeconds(30) }));
  // Room 1's end now lies 35 seconds back, so an answer that has it still running is passed over.
  // Room 2 ends 30 seconds from now and returns to STARTED. Room 3 is missing from the answer and
  // goes.
  await dispatch(fetchArcadeRooms());
  expect(phases()).toBe("PROCESSING,STARTED");
});

it("keeps what has happened in a room while the server was answering", async () => {
  const room = arcadeRoomOf(2, { state: "PROCESSING" });
  const { dispatch, getState } = start(room);
  answerRooms(room);
  vi.spyOn(ApiClient, "fetchArcadeRoomUserPoints").mockResolvedValue({ arcadePoints: 300 });
  // Started but not awaited, so the news below comes in before either answer is handled.
  const answers = [dispatch(fetchArcadeRooms()), dispatch(ArcadeRoomThunks.fetchArcadeRoomUserPoints(2))];
  dispatch(updateFinalisedArcadeRoom({ arcadeRoomId: 2 }));
  dispatch(updateArcadePoints({ arcadeRoomId: 2, arcadePoints: 400 }));
  await Promise.all(answers);
  // The answers say PROCESSING and 300 points, both behind the news.
  expect(selectArcadeRoomById(2)(getState())?.state).toBe("FINALISED");
  expect(selectPointsForArcadeRoom(2)(getState())).toBe(400);
});

it("leads out of a room that has gone while the app was away", async () => {
  const { dispatch, getState } = start(arcadeRoomOf(2), arcadeRoomOf(3));
  // Both overlays are open, and only that of room 2 may go.
  for (const arcadeRoomId of [3, 2]) dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId }));
  answerRooms(arcadeRoomOf(3));
  await dispatch(fetchArcadeRooms());
  expect([...selectUi(getState()).get("overlays")]).toMatchObject([{ data: { arcadeRoomId: 3 } }]);
});

it("takes the server's word on what has changed, however many answers come at a time", async () => {
  const { dispatch, getState } = start(arcadeRoomOf(2, { state: "PROCESSING" }));
  answerRooms(arcadeRoomOf(2, { state: "FINALISED" }));
  const submission = { id: 1, arcadeRoomId: 2, arcadePoints: 500 };
  vi.spyOn(ApiClient, "fetchArcadeRoomRewardPool").mockResolvedValue({ credits: 9000 });
  // The second answer repeats the submission with a rank; matching by id must let the later
  // version win.
  vi.spyOn(ApiClient, "fetchArcadeRoomUserSubmissions")
    .mockResolvedValueOnce({ submissions: [submission] })
    .mockResolvedValueOnce({ submissions: [{ ...submission, rank: 3 }] });
  // The list and the reward pool change the same room while the submissions arrive twice, so the
  // updates have to get along in one go.
  await Promise.all([
    dispatch(fetchArcadeRoomRewardPool(2)),
    dispatch(fetchArcadeRooms()),
    dispatch(fetchArcadeRoomUserSubmissions(2)),
    dispatch(fetchArcadeRoomUserSubmissions(2)),
  ]);
  expect(selectArcadeRoomById(2)(getState())?.state).toBe("FINALISED");
  expect(selectSubmissionsForArcadeRoom(2)(getState())?.[0]?.rank).toBe(3);
});

it("hands in all points at once, but for those that are won while the answer is on its way", async () => {
  const { dispatch, getState } = start(arcadeRoomOf(2));
  const points = () => selectPointsForArcadeRoom(2)(getState());
  const submission = { id: 1, arcadeRoomId: 2, arcadePoints: 500 };
  const answer = { submission, user: { credits: 7, tickets: 3 } };
  vi.spyOn(ApiClient, "submitArcadePoints").mockResolvedValue(answer);
  dispatch(updateArcadePoints({ arcadeRoomId: 2, arcadePoints: 500 }));
  expect(points()).toBe(500);
  // Not awaited, so that 200 more points are won while the 500 are being handed in.
  const answered = dispatch(ArcadeSubmission.submit(2));
  dispatch(updateArcadePoints({ arcadeRoomId: 2, arcadePoints: 700 }));
  await answered;
  // 700 earned less 500 submitted leaves 200, and the answer's 3 tickets replace the 5 from the
  // start.
  expect([points(), selectCurrentUser(getState()).tickets]).toEqual([200, 3]);
});

// Without a type the error has status 0, as when no answer came: the points may have been handed
// in all the same, and the submissions fetched afterwards tell. If they make up all 500, there is
// nothing left to explain.
it.each([
  { type: "expired", submitted: 400, popups: ["arcade-room-submission-error"] },
  { type: "not_enough_tickets", submitted: 400, popups: ["shop-hot-deal"] },
  { type: "unprocessable_entity", submitted: 400, popups: ["unexpected-error"] },
  { type: undefined, submitted: 400, popups: ["unexpected-error"] },
  { type: undefined, submitted: 500, popups: [] },
] as const)(
  "explains with $popups why points weren't submitted, unless all were: $type, $submitted of 500",
  async ({ type, submitted, popups }) => {
    const room = arcadeRoomOf(2);
    const { dispatch, getState } = start(room);
    const submissions = [{ id: 1, arcadeRoomId: 2, arcadePoints: submitted }];
    vi.spyOn(ApiClient, "submitArcadePoints").mockRejectedValue(new ApiError("", type ? 422 : 0, { type }));
    vi.spyOn(ApiClient, "fetchArcadeRoomUserSubmissions").mockResolvedValue({ submissions });
    // The player starts with 5 tickets, so the 4 expected below show that this answer was taken
    // over.
    vi.spyOn(ApiClient, "fetchBonuses").mockResolvedValue({ bonuses: [], user: { credits: 0, tickets: 4 } });
    answerRooms(room);
    dispatch(updateArcadePoints({ arcadeRoomId: 2, arcadePoints: 500 }));
    await dispatch(ArcadeSubmission.submit(2));
    expect(popupTypesAsList(getState()).toArray()).toEqual(popups);
    expect(selectPointsForArcadeRoom(2)(getState())).toBe(500 - submitted);
    expect(selectCurrentUser(getState()).tickets).toBe(4);
    expect(selectArcadeRoomById(2)(getState())?.isSubmitting).toBe(false);
  },
);

it("asks for the results again when the player comes back before they are there", async () => {
  const { dispatch, getState } = start(arcadeRoomOf(2, { state: "FINALISED" }));
  const leaderboard = { arcadeRoomId: 2, leaderboardEntries: [], submissionCount: 0, totalCount: 0 };
  vi.spyOn(ApiClient, "fetchArcadeRoomUserSubmissions").mockResolvedValue({ submissions: [] });
  // The game can't be had either, which must not make the second visit count as failed.
  vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(new ApiError("", 0));
  vi.spyOn(ApiClient, "fetchArcadeRoomLeaderboard")
    .mockRejectedValueOnce(new ApiError("", 0))
    .mockResolvedValue({ leaderboard });
  // The second visit begins while the first is still loading and no entries are held, so it sends
  // its own question. The first question fails, the second brings the leaderboard.
  const visits = [1, 2].map(() => dispatch(ArcadeRoomThunks.fetchEnrichmentData(2)));
  expect(await Promise.all(visits)).toEqual([false, true]);
  expect(selectLeaderboardForArcadeRoom(2)(getState())).toEqual(leaderboard);
});

it("remembers which rooms the player has seen, as long as there are any", async () => {
  answerRooms(arcadeRoomOf(2), arcadeRoomOf(3));
  const first = start();
  await first.dispatch(fetchArcadeRooms());
  first.dispatch(ArcadeRoomSlice.actions.setSeenIds({ arcadeRoomIds: [2, 3] }));

  answerRooms(arcadeRoomOf(3), arcadeRoomOf(4));
  // A new store shares only the device's storage with the first, as after a restart. Of the stored
  // 2 and 3, room 2 has gone, and room 4 was never seen.
  const next = start();
  await next.dispatch(fetchArcadeRooms());
  expect(selectSeenArcadeRoomIds(next.getState())).toEqual([3]);
});

it.each([
  { minutes: 5, points: 300, reminded: [5, 1] },
  { minutes: 3, points: 300, reminded: [1] },
  { minutes: 5, points: 0, reminded: [] },
])("reminds a player with $points points who is in a game $minutes minutes before the end", async (given) => {
  // The ten extra seconds put the start just above a minute mark: 310 seconds run through both 5
  // minutes and 1 minute, 190 only through the latter.
  const room = arcadeRoomOf(2, { endsAt: inSeconds(60 * given.minutes + 10) });
  const { store } = createFreeStore((state) =>
    withArcadeRoom(room, { points: new Map([[2, given.points]]) })(state).update("gamePlay", (gamePlay) => ({
      ...gamePlay,
      gameId: 2,
      gameSessionData: { gameMode: "arcade-room" as const, purposeId: 2 },
    })),
  );
  const { dispatch, getState } = store;
  wireArcadeRooms(dispatch);
  answerRooms(room);
  await dispatch(fetchArcadeRooms());
  expect(ArcadeRoomSelectors.currentlyPlayingArcadeRoomId(getState())).toBe(2);
  // Stops ten seconds before the end, so the room is still running.
  await pass(60 * given.minutes);
  const queue = getState().get("uiGamePlay").get("ingameNotificationsQueue");
  // A notification without minutesRemaining would put something other than a number into the list
  // and fail the comparison.
  expect([...queue].map(({ data }) => data && "minutesRemaining" in data && data.minutesRemaining)).toEqual(
    given.reminded,
  );
});
