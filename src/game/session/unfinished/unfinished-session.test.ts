/** What becomes of a game that nobody has ended. */
import { expect, it, vi } from "vitest";
import {
  arcadeRoomOf,
  withArcadeRoom,
  withArcadeRooms,
} from "#competitions/arcade-room/arcade-room-fixture.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { goalOf, userTourOf, withSlotTours } from "#competitions/slot-tours/slot-tours-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { wrapperGameInitialized } from "#game/bridge/wrapper-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { GameMode } from "../game-session-records.ts";
import { GAME_TIME_OF_LAST_ACTION, GameSessionStore } from "../game-session-store.ts";
import { GameSessionThunks } from "../game-session-thunks.ts";
import { openHouse } from "../house-fixture.ts";
import { InGameThunks } from "../in-game/in-game-thunks.ts";
import { handleOpenGameSessionOnAppStart } from "./unfinished-session-thunks.ts";

const { server, store, changeState, gameSession, enter, open } = await openHouse();
/**
 * The tests share this one store and server, so the helpers below always act on the same pair.
 */
const { dispatch, getState } = store;
const MINUTE = 60_000;

/** The player has spun, and the page is loaded anew. */
async function reloadInGame(gameId: number, gameMode?: GameMode) {
  // Entering first gives the server a session to remember. Then the store is set back to a player
  // at home, with -1 for no game and no overlays, while the session with its bet of 50 stays on
  // the server.
  await enter(gameId, gameMode);
  const atHome = getState().update("gamePlay", (play) => ({ ...play, gameId: -1 }));
  server.world.gameSessions.placeBet(gameSession(), 50);
  changeState(() =>
    atHome.set("ui", atHome.get("ui").set("overlays", atHome.get("ui").get("overlays").clear())),
  );
}

/**
 * What the first popup in the list was opened with, or undefined when none is open.
 */
const offered = () => getState().get("ui").get("popups").first()?.data;

it("offers the game again after a reload, and ends it when the player doesn't want it", async () => {
  await reloadInGame(3);
  dispatch(handleOpenGameSessionOnAppStart());
  await vi.waitFor(() => expect(open()).toEqual(["resume-game-session"]));
  expect(offered()).toEqual({ gameId: 3 });

  // The wrapper is asked for credits only when an open session is known, which the look at the
  // start has seen to. With credits there and no active session in the answer, the information
  // popup follows.
  vi.spyOn(GameWrapper, "hasUncollectedCredits").mockReturnValue(true);
  const session = gameSession();
  session.uncollectedWin = 300;
  await dispatch(GameSessionThunks.closeResumeableGameSession(3));
  expect(open()).toEqual(["closed-game-session-information"]);
  expect(session.uncollectedWin).toBe(0);
  dispatch(UiActions.hideCurrentPopup());
  // Asks the server once more, so that the last check doesn't rest on what the store has noted by
  // itself.
  await dispatch(GameSessionThunks.fetchOpenGameSession());
  expect(getState().get("gamePlay").hasOpenSession).toBe(false);
});

it("goes on with a game for what it was played for, whatever else it is offered for", async () => {
  // No session is ever granted here. What counts is the path that each attempt asks for.
  const ask = vi.spyOn(ApiClient, "sendRequest").mockRejectedValue(new ApiError("", 0));
  changeState(withArcadeRoom(arcadeRoomOf(3, { id: 7 })));
  changeState(withSlotTours({ current: userTourOf(goalOf(1, { gameId: 3 })) }));
  // Nothing is known yet of what game 3 is played for, and it is offered for a room and a tour at
  // once. The room wins.
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  // Now the game itself says that it is played for the tour, so the next attempt asks for goal 1
  // of tour 70 although room 7 is still open.
  dispatch(wrapperGameInitialized({ gameId: 3, gameMode: "slot-tour", highrollerLevel: 0 }));
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  // With the tour over there is no purpose left. The third attempt falls back to the plain game,
  // not to the room.
  changeState(withSlotTours({ current: undefined }));
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  expect(ask.mock.calls.map(([, path]) => path)).toEqual([
    "v2/arcade_rooms/7/sessions",
    "v2/user_slot_tours/70/goals/1",
    "v2/game_lists/1/games/3/sessions",
  ]);
});

it("finds what is left of a game also when the arcade room is over that it was played for", async () => {
  server.control.openArcadeRoom(3);
  // The store has to know the room before the game can be entered for it.
  await dispatch(ArcadeRoomThunks.fetchArcadeRooms());
  await reloadInGame(3, "arcade-room");
  gameSession().uncollectedWin = 300;
  // The room vanishes from the store while its session is still open. The 300 must be found again
  // in a session that belongs to no room.
  changeState(withArcadeRooms([]));
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  expect(gameSession()).toMatchObject({ uncollectedWin: 300, arcadeRoomId: undefined });
});

it("goes on with another game while the answer to a no is still on its way", async () => {
  // One answer is held back for 300 ms, so the other games are entered while the refusal still
  // waits for it.
  server.control.disturb("sessions/active", { delayMs: 300, times: 1 });
  const refusal = dispatch(GameSessionThunks.closeResumeableGameSession(3));
  await enter(2);
  await dispatch(GameSessionThunks.resumeOpenGame(4));
  expect([getState().get("gamePlay").gameId, open()]).toEqual([4, ["game-intro"]]);
  // Awaited last, so that the late answer doesn't reach into the next test.
  await refusal;
});

it("says nothing of wins that the server hasn't paid yet", async () => {
  await reloadInGame(3);
  dispatch(handleOpenGameSessionOnAppStart());
  await vi.waitFor(() => expect(open()).toEqual(["resume-game-session"]));
  // Credits are there, but the look at the server fails. Without an answer the game doesn't count
  // as finished, and no popup claims that its wins were paid.
  vi.spyOn(GameWrapper, "hasUncollectedCredits").mockReturnValue(true);
  server.control.disturb("sessions/active", { cut: true });
  await dispatch(GameSessionThunks.closeResumeableGameSession(3));
  expect(open()).toEqual([]);
});

it.each([
  { minutesAgo: 29, sees: ["resume-game-session"] },
  { minutesAgo: 30, sees: [] },
  { minutesAgo: undefined, sees: [] },
])(
  "without word from the server, offers the last game played $minutesAgo minutes ago: $sees",
  async (last) => {
    // Without an answer no open session is known, and the last entered game, 4, is all that can be
    // offered. At 29 minutes it still is; at exactly 30 it is too late, as it is when no time was
    // written.
    server.control.disturb("sessions/active", { cut: true });
    GameSessionStore.storeLastEnteredGame(4);
    if (last.minutesAgo) {
      LocalStore.setNumber(GAME_TIME_OF_LAST_ACTION, ApiClient.getServerDate() - last.minutesAgo * MINUTE);
    }
    // The spy lets the call through and just keeps its promise to wait for.
    const look = vi.spyOn(ApiClient, "fetchActiveGameSession");
    dispatch(handleOpenGameSessionOnAppStart());
    // The end of the start.
    GameSessionStore.clearGameSessionRecord();
    // An empty list would pass at once, before the app has decided anything. So the failed look is
    // awaited first.
    await look.mock.results[0]?.value.catch(() => {});
    await vi.waitFor(() => expect(open()).toEqual(last.sees));
  },
);

it("offers no game that has been played on before the answer came", async () => {
  // The looks are answered by hand, in the order of their calls: `answers[0]` belongs to the start
  // of the app, `answers[1]` to `lateLook`.
  const answers: (() => void)[] = [];
  const stale = { activeGameSession: { gameId: 3 } };
  const look = vi.spyOn(ApiClient, "fetchActiveGameSession");
  look.mockImplementation(() => new Promise((resolve) => answers.push(() => resolve(stale))));

  dispatch(handleOpenGameSessionOnAppStart());
  const lateLook = dispatch(GameSessionThunks.fetchOpenGameSession());
  server.control.disturb("games/3/sessions", { delayMs: 150 });
  const entering = enter(3);
  // The session for game 3 takes 150 ms to come, so this answer still finds the sessions unchanged
  // and the popup opens. Once the player is in the game, it has to be gone.
  answers[0]?.();
  await vi.waitFor(() => expect(open()).toContain("resume-game-session"));
  await entering;
  expect(open()).toEqual(["game-intro"]);

  await dispatch(GameSessionThunks.leave());
  // This answer was asked for before the game was entered and left. It still tells of game 3, and
  // has to be ignored.
  answers[1]?.();
  await lateLook;
  expect([open(), getState().get("gamePlay").hasOpenSession]).toEqual([[], false]);

  // The first answer makes game 3 known as open, the second takes that back. Without the first,
  // the check would prove nothing.
  look.mockResolvedValueOnce(stale).mockResolvedValueOnce({ activeGameSession: null });
  await dispatch(GameSessionThunks.fetchOpenGameSession());
  await dispatch(GameSessionThunks.fetchOpenGameSession());
  expect(getState().get("gamePlay").hasOpenSession).toBe(false);
});

it("leaves a game in trouble without ending it, and doesn't wait long for the server", async () => {
  await enter(2);
  server.world.gameSessions.placeBet(gameSession(), 50);
  await dispatch(GameSessionThunks.leaveAndFetchOpenSession());
  expect(GameWrapper.doStop).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(open()).toEqual(["resume-game-session"]));

  await enter(2);
  vi.useFakeTimers();
  // The server never answers. After 3000 ms the player has to be out of the game all the same.
  vi.spyOn(ApiClient, "fetchActiveGameSession").mockReturnValue(new Promise(() => {}));
  dispatch(GameSessionThunks.leaveAndFetchOpenSession());
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  expect([getState().get("gamePlay").gameId, open()]).toEqual([-1, []]);
});

it("leaves once, and lets the player back into the game that still closes", async () => {
  await enter(2);
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  vi.spyOn(ApiClient, "fetchActiveGameSession").mockReturnValue(new Promise(() => {}));
  const leaving = dispatch(GameSessionThunks.leaveAndFetchOpenSession());
  // Read while the first leaving is under way. A second `leave` must not count another outro.
  const outros = getState().get("gameOutro").get("miscUnseenCount");
  await dispatch(GameSessionThunks.leave());
  expect(getState().get("gameOutro").get("miscUnseenCount")).toBe(outros);
  // The player enters again before the first leaving is through. When its wait ends, it must not
  // throw the player out of the new session.
  const entering = enter(2);
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  await Promise.all([leaving, entering]);
  expect([getState().get("gamePlay").gameId, open()]).toEqual([2, ["game-intro"]]);
});

it.each([
  { lastSpin: 5 * MINUTE, answer: "refused", goesOn: true },
  { lastSpin: 5 * MINUTE + 5000, answer: "granted", goesOn: true },
  { lastSpin: 6 * MINUTE, answer: "refused", goesOn: false },
])(
  "reconnects a game whose last spin was $lastSpin ms ago: $goesOn",
  async ({ lastSpin, answer, goesOn }) => {
    // Only the date is faked: it stands still, so the age of the last spin is exact, while timers
    // run on.
    vi.useFakeTimers({ toFake: ["Date"] });
    const reconnect = vi.spyOn(GameWrapper, "reconnect").mockReset();
    await enter(2);
    LocalStore.setNumber(GAME_TIME_OF_LAST_ACTION, ApiClient.getServerDate() - lastSpin);
    // After 300,000 ms the game goes on in spite of a refusal, after 360,000 ms it doesn't. In
    // between, at 305,000 ms, a granted answer lets it go on.
    if (answer === "refused") server.control.disturb("resumable", { refusal: { status: 404, info: {} } });
    await dispatch(InGameThunks.reconnect());
    vi.useRealTimers();
    expect(reconnect).toHaveBeenCalledTimes(goesOn ? 1 : 0);
    expect(open()).toEqual(goesOn ? ["game-intro"] : ["resume-game-session"]);
  },
);

it("writes the time of play now and then, not with every spin", () => {
  vi.useFakeTimers();
  const write = vi.spyOn(LocalStore, "setNumber").mockReset();
  GameSessionStore.storeTimeOfLastAction();
  // A second call 1 ms later writes nothing. The third comes 30,001 ms after the first and writes
  // again.
  vi.advanceTimersByTime(1);
  GameSessionStore.storeTimeOfLastAction();
  expect(write).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(30_000);
  GameSessionStore.storeTimeOfLastAction();
  expect(write).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
