/*
 * Plays whole entries into games, from the tap to the frame, with the app's store on one side and
 * a server on the other whose world the tests can reach into. Most cases put one side into a
 * certain condition, enter a game, and compare what is open on the screen, what the store says
 * about the game in play, and which session the server holds. Changing only the store or only the
 * server is how the tests let the two disagree. Both are created once and shared by the tests
 * below, so a change to the server's player can reach into later ones.
 */
import { expect, it, vi } from "vitest";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { activeMysteries } from "#bonuses/mysteries/mysteries-selectors.ts";
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import type { HighlightsState } from "#chrome/highlights/highlights-state.ts";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { withSlotBattle } from "#competitions/slot-battle/slot-battle-fixture.ts";
import { selectCurrentSlotBattle } from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import {
  goalOf,
  tourBonusOf,
  userTourOf,
  withSlotTours,
} from "#competitions/slot-tours/slot-tours-fixture.ts";
import { SlotTourThunks } from "#competitions/slot-tours/slot-tours-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { GAME_LAST_BET } from "#game/bridge/last-bet.ts";
import { GameOutroThunks } from "#game/outro/game-outro-thunks.ts";
import { selectGameFeatureEntities } from "#lobby/game-features/game-features-state.ts";
import { GameListSlice, selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ProfileOnboarding } from "#profile/profile-onboarding.ts";
import { slotTours as tourList } from "#server/competitions/tour-list.ts";
import type { Disturbance } from "#server/control.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { GameMode } from "./game-session-records.ts";
import { GameSessionThunks } from "./game-session-thunks.ts";
import { openHouse } from "./house-fixture.ts";

/**
 * The target's id 7 ties the voucher to the mystery with that id in the last test, and the
 * infinite expiry keeps it valid whatever the clock says.
 */
const mysteryVoucher: UserVoucherRecord = {
  id: 8,
  state: VoucherState.SEEN,
  voucherId: 9,
  expiresAt: Number.POSITIVE_INFINITY,
  target: { id: 7, type: VoucherTarget.MYSTERY },
};

const { server, store, changeState, gameSession, enter, open, startOf } = await openHouse();
const { dispatch, getState } = store;
const play = () => getState().get("gamePlay");

it("leads the player into a game and back", async () => {
  await enter(2);
  expect(play()).toMatchObject({ gameId: 2, gameVersionId: 1002, position: 3, highrollerLevel: 0 });
  const frame = new URL(play().embedUrl ?? "", "http://app");
  expect(Object.fromEntries(frame.searchParams)).toMatchObject({
    basedir: `${server.address}/games/2/`,
    session: gameSession().token,
    sound: "on",
  });
  expect(open()).toEqual(["game-intro"]);

  // Not awaited yet: the outro has to be open as soon as leaving begins, and gone once it has
  // finished.
  const left = dispatch(GameSessionThunks.leave());
  expect(open()).toEqual(["game-outro"]);
  await left;
  expect(open()).toEqual([]);
  expect(play().gameId).toBe(-1);
});

// The answer may come after leaving has finished or while it is still under way. The first half
// awaits the leaving before it answers, the second answers as soon as the outro is open; both must
// end with nothing open.
it("keeps an offer on the way out until the player has answered it", async () => {
  const leaveWithOffer = async () => {
    changeState((state) =>
      state.update("gameOutro", (outro) => outro.set("miscUnseenCount", 2).set("boxType", undefined)),
    );
    await enter(2);
    return dispatch(GameSessionThunks.leave());
  };
  await leaveWithOffer();
  expect(open()).toEqual(["game-outro"]);
  dispatch(GameOutroThunks.hideAfterLeaveSuccess(2));
  expect(open()).toEqual([]);

  const left = leaveWithOffer();
  // The helper enters the game before it leaves, so the outro isn't there yet when the call
  // returns.
  await vi.waitFor(() => expect(open()).toEqual(["game-outro"]));
  dispatch(GameOutroThunks.hideAfterLeaveSuccess(2));
  await left;
  expect(open()).toEqual([]);
});

it("leads the player from a first game to the profile, but not while another tour waits", async () => {
  vi.spyOn(ProfileOnboarding, "isDone").mockReturnValue(false);
  const settings = { isCloseableByOuterClick: true, isShownAboveOverlay: false };
  const highrollerTour = {
    type: "HIGHROLLER_LOBBY_FILTER",
    settings,
    data: { isEstablishedUser: false },
  } as const;
  const tourAfterGame = async (waiting: HighlightsState) => {
    await enter(2);
    // Set between entering and leaving, so that only the leaving can react to the tour that waits.
    changeState((state) => state.set("highlights", waiting));
    await dispatch(GameSessionThunks.leave());
    return getState().get("highlights")[0]?.type;
  };
  expect(await tourAfterGame([highrollerTour])).toBe("HIGHROLLER_LOBBY_FILTER");
  expect(getState().get("highlights")).toHaveLength(1);
  expect(await tourAfterGame([])).toBe("LOBBY_PROFILE_ITEM");
});

// The limits count as allowed: 500 is kept, while 501 and 49 lie just outside of 50 to 500 and
// give way to the default bet of 50. Without a last bet, the default is what the lookup in the
// store falls back to.
it.each([
  { lastBet: undefined, bet: 50 },
  { lastBet: 60, bet: 60 },
  { lastBet: 500, bet: 500 },
  { lastBet: 501, bet: 50 },
  { lastBet: 49, bet: 50 },
])("begins with $bet when the last bet was $lastBet", async ({ lastBet, bet }) => {
  const start = vi.spyOn(GameWrapper, "start");
  if (lastBet) LocalStore.setNumber(GAME_LAST_BET, lastBet);
  await enter(2);
  const limits = { desiredMinBet: 50, desiredMaxBet: 500, defaultBet: 50 };
  expect(start.mock.lastCall?.[0]).toMatchObject({ ...limits, desiredBet: bet });
});

// The boost lifts the highest bet to 1000, where the games above stop at 500. The app's limit and
// that of the server's session are worked out apart, so both are compared; if they differed, the
// game could offer a bet that the session doesn't allow.
it("allows as much as the game's badge promises", async () => {
  const start = vi.spyOn(GameWrapper, "start");
  await enter(13, "feature");
  expect(start.mock.lastCall?.[0].desiredMaxBet).toBe(1000);
  expect(gameSession().bets.maxBet).toBe(1000);
});

// The lowest bet is 50, so credits of 50 are just enough and 49 are not. Each of the other rows
// stops at a different gate and names the one screen that explains it.
it.each<{ who: string; change: (state: RootState) => RootState; gameId?: number; sees: string[] }>([
  { who: "can just afford the lowest bet", change: withPlayer({ credits: 50 }), sees: ["game-intro"] },
  { who: "can't", change: withPlayer({ credits: 49 }), sees: ["shop-hot-deal"] },
  { who: "has to register", change: withPlayer({ levelId: 50 }), sees: ["profile-connect"] },
  {
    who: "has a device that can't run it",
    change: (state) => state,
    gameId: 15,
    sees: ["game-not-supported"],
  },
  { who: "hasn't installed it", change: (state) => state, gameId: 5, sees: ["highlight-game"] },
])("lets in whom it may: a player who $who sees $sees", async ({ change, gameId = 2, sees }) => {
  changeState(change);
  await enter(gameId);
  // Waits, since a screen may open only after the entering itself has settled.
  await vi.waitFor(() => expect(open()).toEqual(sees));
});

// Credits of 49 would lead to the hot deal, as in the table above. An overlay with a bonus that is
// already open has to win against it.
it("offers no deal before a gift, be it on its way to the screen, passed over, or unheard of yet", async () => {
  changeState(withPlayer({ credits: 49 }));
  dispatch(UiActions.showOverlay("daily-bonus", { bonusId: 1 }));
  await enter(2);
  expect(open()).toEqual(["daily-bonus"]);
  dispatch(UiActions.hideOverlay("daily-bonus", { bonusId: 1 }));

  // The store's credits of 0 make the app ask for bonuses before it judges the player. The
  // server's player is set to 0 as well, so that its answer fits.
  const { user } = server.world.players.onDevice("phone") ?? {};
  Object.assign(user ?? {}, { credits: 0 });
  changeState(withPlayer({ credits: 0 }));
  // In the first pass the app has to hear of the bonus from the server; the second begins after
  // the popup was hidden without an answer. Neither may end in the shop.
  for (const _ of ["unheard of", "passed over"]) {
    await enter(2);
    expect(open()).toEqual(["welcome-bonus"]);
    dispatch(UiActions.hidePopup("welcome-bonus"));
  }
  // The server's player outlives this test, and the later ones need somebody who can afford a bet.
  Object.assign(user ?? {}, { credits: 50_000 });
});

// The same level 50 sends a player to the registration in the table above. Here the login profiles
// count as unknown, and the game has to open instead.
it("takes nobody for a guest before the server has told how the player logs in", async () => {
  changeState(withPlayer({ levelId: 50 }));
  changeState((state) => state.update("profiles", (profiles) => ({ ...profiles, areKnown: false })));
  await enter(2);
  expect([play().gameId, open()]).toEqual([2, ["game-intro"]]);
});

// The address in the frame contains the session's token, so an equal address means that the same
// session goes on. The first return leaves the intro open, as the game may still be loading behind
// it; the second finds the shop on top and closes it. A different mode is a different purpose,
// which needs a new session.
it("returns to the running game, or begins it anew in another mode", async () => {
  await enter(13, "feature");
  const { embedUrl } = play();
  await enter(13, "feature");
  expect(open()).toEqual(["game-intro"]);
  dispatch(UiActions.hideOverlay("game-intro", { gameId: 13 }));
  dispatch(UiActions.showOverlay("shop"));
  await enter(13, "feature");
  expect([play().embedUrl, open()]).toEqual([embedUrl, []]);
  await enter(13, "default");
  expect(play().embedUrl).not.toBe(embedUrl);
});

// After a failure or a lack of support the intro stays open along with the notice. A goal that is
// already reached leads away from the game, so the tour's screens take the place of the intro.
it.each<{ mode?: GameMode; status: number; type?: ServerErrorType; sees: string[] }>([
  { status: 500, sees: ["game-intro", "game-load-error"] },
  { status: 422, type: "webgl_required", sees: ["game-intro", "game-not-supported"] },
  { status: 422, type: "goal_completed", sees: ["slot-tours-locked", "tour-goal-already-completed"] },
])("tells why the server refuses: $status $type", async ({ status, type, sees }) => {
  server.control.disturb("/sessions", { refusal: { status, info: { type } } });
  await enter(2);
  expect(open()).toEqual(sees);
});

// The tour and its bonus are put into the store alone. The server isn't told of them, so its
// answer, not the app's own picture, has to decide that the tour is over.
it("doesn't take a tour that is over for a goal that is reached", async () => {
  const goal = goalOf(1, { gameId: 2 });
  changeState(withSlotTours({ current: userTourOf(goal) }));
  changeState(withBonuses(tourBonusOf(goal)));
  await enter(2, "slot-tour");
  expect(open()).toEqual(["slot-tours-map"]);
});

// The server grants the session, but no case of the address builder matches the supplier, so it
// gives undefined and the player sees the load error. The cast gets a name past the type that only
// a newer app would know.
it("tells when it has no way into a game: the supplier is new", async () => {
  const versions = getState()
    .get("gameVersions")[2]
    ?.map((version) => ({
      ...version,
      supplier: "newcomer" as "ostrevo",
    }));
  changeState((state) => state.update("gameVersions", (all) => ({ ...all, 2: versions ?? [] })));
  await enter(2);
  expect(open()).toEqual(["game-intro", "game-load-error"]);
});

// The 404 makes the app leave quietly and enter again in the default mode. Whether that works
// depends on the level the game asks for: with 1 the player gets in, with 99 the boost was the
// only way in, and the lobby points to the game.
it.each([
  { who: "plays as usual", minLevelId: 1, playedGameId: 13, sees: ["game-intro"] },
  { who: "learns the way to the game", minLevelId: 99, playedGameId: -1, sees: ["highlight-game"] },
])("forgets a boost that has just ended: the player $who", async ({ minLevelId, playedGameId, sees }) => {
  const game = selectGameById(13)(getState());
  if (game) dispatch(GameListSlice.actions.gameReceive({ game: { ...game, minLevelId } }));
  server.control.disturb("game_session", { refusal: { status: 404, info: {} } });
  await enter(13, "feature");
  expect(selectGameFeatureEntities(getState()).has(513)).toBe(false);
  await vi.waitFor(() => expect([play().gameId, open()]).toEqual([playedGameId, sees]));
});

// Battle 99 exists only in the store, so the server can't start a game for it. The app has to
// replace it with what the server knows and show that, without a game in the frame.
it("leads to the battle when it has ended without the app", async () => {
  changeState(withSlotBattle({ id: 99 }));
  await enter(2, "slot-battle");
  expect(selectCurrentSlotBattle(getState())?.id).not.toBe(99);
  expect([play().gameId, open()]).toEqual([-1, ["slot-battle"]]);
});

// A bet is placed and the session handed to another device, so that entering game 2 runs into it.
// The comparison by identity at the end proves that the old session was continued and not replaced
// by a new one for the same game.
it("offers the game that is open on another device, and takes it over", async () => {
  await enter(3);
  const session = gameSession();
  server.world.gameSessions.placeBet(session, 50);
  session.deviceIdentifier = "tablet";
  await enter(2);
  expect(getState().get("ui").get("popups").first()).toEqual({
    type: "error-game-session-already-exists",
    data: { gameId: 3 },
  });
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  expect(play()).toMatchObject({ gameId: 3, hasOpenSession: false });
  expect(gameSession()).toBe(session);
});

// The takeover of game 3 passes the same gates as any entry, and with 49 credits it fails there.
// The popup is hidden first, so that only the deal is left to be seen.
it("leads back to the lobby when the game that is open elsewhere can't be taken over", async () => {
  server.control.disturb("games/2/sessions", {
    refusal: { status: 422, info: { type: "game_session_already_exists" } },
  });
  await enter(2);
  changeState(withPlayer({ credits: 49 }));
  dispatch(UiActions.hideCurrentPopup());
  await dispatch(GameSessionThunks.resumeOpenGame(3));
  expect([play().gameId, open()]).toEqual([-1, ["shop-hot-deal"]]);
});

// The answer for game 2 is held back by 150 ms, until game 3 has been entered. When it arrives it
// must change neither the frame's address nor what is open: a late refusal would otherwise put a
// load error over game 3.
it.each([
  { answer: "a session", disturbance: {} },
  { answer: "a refusal", disturbance: { refusal: { status: 500, info: {} } } },
])("doesn't take $answer for another game that comes late", async ({ disturbance }) => {
  server.control.disturb("games/2/sessions", { ...disturbance, delayMs: 150 });
  const first = enter(2);
  await vi.waitFor(() => expect(play().gameSessionData).toBeDefined());
  await enter(3);
  const { embedUrl } = play();
  await first;
  expect([play().embedUrl, open()]).toEqual([embedUrl, ["game-intro"]]);
});

// Two entries may ask for teams only once. The email profile keeps the player from counting as a
// guest, for whom no teams are fetched. The server's arcade room requests are cut, so the 900
// points can only come from the mocked call.
it("fetches what the player may want next: the points of the arcade room, and a team", async () => {
  const fetchTeams = vi.spyOn(ApiClient, "fetchSuitableTeams").mockResolvedValue({ teams: [] });
  vi.spyOn(ApiClient, "fetchArcadeRoomUserPoints").mockResolvedValue({ arcadePoints: 900 });
  server.control.disturb("arcade_rooms", { cut: true });
  changeState((state) =>
    withArcadeRoom(arcadeRoomOf(2, { id: 7 }))(withPlayer({ levelId: 10 })(state)).update(
      "profiles",
      (profiles) => ({ ...profiles, emailProfile: { id: 1, type: "email", email: "" } }),
    ),
  );
  await enter(2, "arcade-room");
  await enter(3);
  expect(fetchTeams).toHaveBeenCalledOnce();
  expect(getState().get("arcadeRoom").points.get(7)).toBe(900);
});

/**
 * Opens the room on the server, lets the app hear of it, and gives the server's own record, so
 * that a test can close the room behind the app's back.
 */
async function openArcadeRoom(gameId: number) {
  server.control.openArcadeRoom(gameId);
  await dispatch(ArcadeRoomThunks.fetchArcadeRooms());
  const id = ArcadeRoomSelectors.startedArcadeRoomsPerGameId(getState()).get(gameId);
  return server.world.arcadeRooms.withId(id ?? 0);
}

it("leads back to an arcade room that has closed in the moment of the tap", async () => {
  const room = await openArcadeRoom(2);
  room.contest.phase = "counting";
  await enter(2, "arcade-room");
  expect([play().gameId, open()]).toEqual([-1, ["arcade-room"]]);
});

/**
 * Ends a tour that is still running before it begins the next, and puts a single goal for the
 * given game in place of the first three. The goal is a fresh object in each call, so two tours
 * with equal goals can still be told apart by identity.
 */
async function beginTour(gameId: number) {
  const { slotTours, players } = server.world;
  const player = players.onDevice("phone");
  const [tour] = tourList;
  if (!player || !tour) throw new Error("There is nobody to go on a tour, or none to go on");
  if (player.slotTour) slotTours.end(player, player.slotTour);
  slotTours.begin(player, tour, 0);
  const goal = { ...goalOf(1, { gameId }) };
  player.slotTour?.goals.splice(0, 3, goal);
  await dispatch(SlotTourThunks.fetchCurrent());
  return goal;
}

/**
 * The vouchers have to be fetched before the entry, because the app starts a mystery only if it
 * finds it among the active ones. Gives the server's latest mystery of the player.
 */
async function hideMystery(gameId: number) {
  server.control.hideMystery(gameId);
  await dispatch(UserVouchers.fetchUserVouchers());
  await dispatch(GameSessionThunks.enter({ ...startOf(gameId, "mystery"), gameStartOrigin: "mystery" }));
  return server.world.players.onDevice("phone")?.mysteries.at(-1);
}

// The game and the mode stay the same throughout; only the room, the goal or the mystery changes.
// Entering twice for the same room keeps its session, but the next room must get its own, and
// until then the app still counts the player in the first one.
it("begins a game anew for the next arcade room, tour or mystery", async () => {
  const first = await openArcadeRoom(2);
  await enter(2, "arcade-room");
  await enter(2, "arcade-room");
  expect(gameSession().arcadeRoomId).toBe(first.id);
  first.contest.phase = "counting";
  const next = await openArcadeRoom(2);
  expect(ArcadeRoomSelectors.currentlyPlayingArcadeRoomId(getState())).toBe(first.id);
  await enter(2, "arcade-room");
  expect(gameSession().arcadeRoomId).toBe(next.id);
  expect(ArcadeRoomSelectors.currentlyPlayingArcadeRoomId(getState())).toBe(next.id);

  await beginTour(2);
  await enter(2, "slot-tour");
  // Marks the old session: if it were continued for the new goal, the 300 would still be there
  // instead of 0.
  gameSession().uncollectedWin = 300;
  const goal = await beginTour(2);
  expect(SlotTourSelectors.isPlayingSlotTourGame(getState())).toBe(false);
  await enter(2, "slot-tour");
  expect(gameSession().tourGoal).toBe(goal);
  expect(gameSession().uncollectedWin).toBe(0);
  expect(SlotTourSelectors.isPlayingSlotTourGame(getState())).toBe(true);

  const found = await hideMystery(2);
  // As long as the player has a mystery in this game, another one there doesn't count as new, and
  // the game wouldn't begin again.
  dispatch(MysteryThunks.completeMystery(found?.mystery.id ?? 0));
  const hidden = await hideMystery(2);
  expect(gameSession().userMysteryId).toBe(hidden?.userMystery?.id);
});

// Neither entry is awaited before the other begins. The first finds, when it resumes, that a newer
// start has taken its place, and gives up before it puts its game into the frame.
it("enters the last of two games that are tapped in a row", async () => {
  await Promise.all([enter(2), enter(3)]);
  expect([play().gameId, open()]).toEqual([3, ["game-intro"]]);
});

// Without an answer the voucher may still be good, so the mystery stays on offer. The refusal
// brings the voucher back as used, which takes the mystery off the list.
it.each<{ what: string; how: Disturbance; sees: string; mysteriesLeft: number }>([
  { what: "no answer", how: { cut: true }, sees: "unexpected-error", mysteriesLeft: 1 },
  {
    what: "a used voucher",
    how: {
      refusal: {
        status: 403,
        info: {
          type: "not_redeemable",
          userVoucher: { ...mysteryVoucher, state: "USED", expiresAt: "2030" },
        },
      },
    },
    sees: "voucher-error",
    mysteriesLeft: 0,
  },
])("begins a mystery once, and with $what opens the way again", async ({ how, sees, mysteriesLeft }) => {
  changeState((state) =>
    state
      .update("mysteries", (mysteries) => ({
        ...mysteries,
        mysteries: new Map([[7, { id: 7, gameId: 2, priority: 1 }]]),
      }))
      .update("vouchers", (vouchers) => ({ ...vouchers, entities: new Map([[8, mysteryVoucher]]) })),
  );
  server.control.disturb("mysteries", how);
  const startMystery = vi.spyOn(ApiClient, "startMystery");
  const start = GameSessionThunks.enter({ ...startOf(2, "mystery"), gameStartOrigin: "mystery" });
  const entering = dispatch(start);
  // The second tap comes while the first still waits for the mystery. It is for the same game and
  // mode, so it returns at once and leaves the intro open; otherwise the voucher would be redeemed
  // twice.
  await dispatch(start);
  expect(open()).toEqual(["game-intro"]);
  await entering;
  expect(startMystery).toHaveBeenCalledOnce();
  expect([open(), play().gameId]).toEqual([[sees], -1]);
  expect(activeMysteries(getState())).toHaveLength(mysteriesLeft);
});
