/** Nobody sits down at the wrong table. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { openHouse } from "#game/session/house-fixture.ts";
import { UserGameThunks } from "#lobby/state/user-game-thunks.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import type { Disturbance } from "#server/control.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import {
  HighrollerBundlesSlice,
  selectIsUnlockingInProgress,
  selectUserHighrollerBundleById,
} from "./highroller-bundles-state.ts";
import { HighrollerBundleActions } from "./highroller-bundles-thunks.ts";
import { fetchUserHighrollerData } from "./highroller-data-thunks.ts";
import { markBundlesAsIntroduced } from "./introduce-bundles-thunks.ts";

/**
 * One server and one store serve all the tests below, so whatever a test changes in them has to be
 * reset in the hooks.
 */
const { server, store, changeState, enter, open, gameSession } = await openHouse();
const { dispatch, getState } = store;
// Many tests compare the complete list of what is open, which a bonus that turns up by itself
// could upset.
server.world.bonuses.comeByThemselves = false;
const [player] = server.world.players.all();
if (!player) throw new Error("Nobody is there");

/** The first bundle holds games 2 and 3. */
const BUNDLE = 1;
/**
 * Stands for the player's choice in the level selection. It holds for one start, after which the
 * next game asks again.
 */
const choose = (highrollerLevel: number) =>
  dispatch(HighrollerBundlesSlice.actions.setHighrollerLevelToStartGame({ highrollerLevel }));
/**
 * Brings the store back to the state before the first answer. The empty map matters as much as the
 * flag: fetchUserHighrollerDataIfNeeded asks the server only when no bundle is there.
 */
const forgetBundles = () =>
  changeState((state) =>
    state.update("highrollerBundles", (bundles) => ({
      ...bundles,
      isLoaded: false,
      entities: new Map(),
      userBundles: new Map(),
    })),
  );
const levelOfPlayer = () => selectUserHighrollerBundleById(BUNDLE)(getState())?.highrollerLevel;

// The order counts. The introduction is marked as seen first, or receiving bundles would open its
// overlay. The store needs the player's level before the fetch, because below the minimum level
// nothing is requested. The server's bundle level is set before that too, so that the answer
// carries level 2.
beforeEach(async () => {
  markBundlesAsIntroduced();
  player.bonuses.waiting = [];
  Object.assign(player.user, { levelId: 8, tickets: 10, credits: 1_000_000 });
  player.highrollerLevels.set(BUNDLE, 2);
  changeState(withPlayer({ levelId: 8 }));
  forgetBundles();
  await dispatch(fetchUserHighrollerData());
  // The server's player was changed directly, so the store has to be given the same tickets and
  // credits.
  changeState((state) =>
    state.update("currentUser", (current) => ({ ...current, user: { ...current.user, ...balances() } })),
  );
});
// Levels and games written into the server's player would otherwise still be there in the next
// test.
afterEach(() => {
  player.highrollerLevels.clear();
  player.games.clear();
});
const balances = () => ({ tickets: player.user.tickets, credits: player.user.credits });

it("asks for the level at each start, and plays at the one chosen, with its bets only", async () => {
  const start = vi.spyOn(GameWrapper, "start");
  await enter(2);
  // The selection is open and the game wrapper hasn't been started: without a choice, entering
  // stops at the question.
  expect([open(), start.mock.calls]).toEqual([["game-highroller-level-selection"], []]);

  choose(2);
  await enter(2);
  const { minBet } = gameSession().bets;
  expect(gameSession().highrollerLevel).toBe(2);
  expect(start.mock.lastCall?.[0]).toMatchObject({ desiredMinBet: minBet, desiredBet: minBet });

  // The choice was used up by game 2, so game 3 asks again, while the session of game 2 stays as
  // it is.
  await enter(3);
  expect(open()).toContain("game-highroller-level-selection");
  expect(gameSession().game.id).toBe(2);
});

// The second choice is made while the first start is still under way. It must not be left over for
// game 3.
it("forgets the choice of a second tap, so that the next game asks again", async () => {
  choose(1);
  const first = enter(2);
  choose(1);
  await Promise.all([first, enter(2)]);
  expect(gameSession().highrollerLevel).toBe(1);
  await enter(3);
  expect(open()).toContain("game-highroller-level-selection");
});

// The answer takes 100 ms, so both taps come before the bundles are known. Only game 3, tapped
// last, opens its selection, and the level chosen before the first tap doesn't answer for it.
it("waits until it knows whether a game has tables, and then enters the last game that was tapped", async () => {
  forgetBundles();
  server.control.disturb("highroller_bundles", { delayMs: 100 });
  choose(2);
  const first = enter(2);
  await Promise.all([first, enter(3)]);
  expect(open()).toEqual(["game-highroller-level-selection"]);
  expect(getState().get("ui").get("overlays").first()?.data).toMatchObject({ gameId: 3 });
});

// The list is read once before the wait ends and once after it: the intro is there at once, above
// the overlay that was open already, and then gives way to the selection.
it("shows the tap while it waits", async () => {
  forgetBundles();
  server.control.disturb("highroller_bundles", { delayMs: 100 });
  dispatch(UiActions.showOverlay("events"));
  const entered = enter(2);
  expect(open()).toEqual(["game-intro", "events"]);
  await entered;
  expect(open()).toEqual(["game-highroller-level-selection", "events"]);
});

// One level below the minimum, mayHaveBundles is false, so no request goes out and the game starts
// at level 0.
it("lets nobody wait for tables that come with a higher level", async () => {
  const { minimumUserLevel = 0 } = server.world.settings.highroller;
  forgetBundles();
  changeState(withPlayer({ levelId: minimumUserLevel - 1 }));
  const fetchBundles = vi.spyOn(ApiClient, "fetchHighrollerBundles");
  await enter(2);
  expect([gameSession().highrollerLevel, fetchBundles.mock.calls]).toEqual([0, []]);
});

// With the connection cut, the bundles stay unknown. The game then starts at level 0, as a failed
// request must not keep the player out.
it("starts as usual when nobody can tell it which tables there are", async () => {
  forgetBundles();
  server.control.disturb("highroller_bundles", { cut: true });
  await enter(2);
  expect([gameSession().highrollerLevel, open()]).toEqual([0, ["game-intro"]]);
});

// The player has 10 tickets, enough for level 2, so unlockNextLevel only opens the question and
// the level stays at 1. Of the three unlocks that follow, two at the same time and one later, just
// one is charged: 10 - 5 = 5, in the store as on the server.
it("asks before it spends tickets, and then spends them once", async () => {
  player.highrollerLevels.set(BUNDLE, 1);
  forgetBundles();
  await dispatch(fetchUserHighrollerData());
  dispatch(HighrollerBundleActions.unlockNextLevel(BUNDLE));
  expect([open(), levelOfPlayer()]).toEqual([["unlock-highroller-bundle"], 1]);
  const unlock = () => dispatch(HighrollerBundleActions.unlockHighrollerBundle(BUNDLE, 2));
  await Promise.all([unlock(), unlock()]);
  await unlock();
  expect([levelOfPlayer(), selectCurrentUser(getState()).tickets, player.user.tickets]).toEqual([2, 5, 5]);
});

const noAnswer: Disturbance = { cut: true, times: 2 };
const noTickets: Disturbance = {
  refusal: { status: 422, info: { type: "not_enough_tickets" } },
  times: 1,
};

// Each case asks for level 3 and fails. If the server then reports level 2, the player is told
// why; if it reports level 3, the goal is reached and nothing opens.
it.each([
  { what: "no answer", how: noAnswer, level: 2, sees: ["unexpected-error"] },
  { what: "too few tickets", how: noTickets, level: 2, sees: ["shop-hot-deal"] },
  // The level was unlocked all the same, by this request or on another device.
  { what: "no answer", how: noAnswer, level: 3, sees: [] },
  { what: "too few tickets", how: noTickets, level: 3, sees: [] },
])(
  "learns after $what that the player is at level $level, what that has cost, and tells no false failure",
  async ({ how, level, sees }) => {
    player.highrollerLevels.set(BUNDLE, level);
    // The store still holds 10 tickets from the setup. Finding 2 or 3 there afterwards proves that
    // the balances were fetched again after the failure.
    player.user.tickets = level;
    server.control.disturb("unlock", how);
    await dispatch(HighrollerBundleActions.unlockHighrollerBundle(BUNDLE, 3));
    expect([open(), levelOfPlayer(), selectIsUnlockingInProgress(getState())]).toEqual([sees, level, false]);
    expect(selectCurrentUser(getState()).tickets).toBe(level);
  },
);

// The bundles are forgotten first, so the overlay has to fetch them before it can look the id up.
// An id that matches no bundle, NaN included, opens nothing and throws nothing.
it.each([
  { id: BUNDLE, opens: ["highroller-bundle"] },
  { id: 77, opens: [] },
  { id: Number.NaN, opens: [] },
])("opens a bundle from a link only if there is one: $id", async ({ id, opens }) => {
  forgetBundles();
  await dispatch(HighrollerBundleActions.showHighrollerBundleOverlay(id));
  expect(open()).toEqual(opens);
});

// The level is written on the server only, as if the message about it had been lost. The first
// catch-up finds the difference and shows it; the second finds nothing new, so the popup stays
// closed.
it("leads to a level that was reached by playing while the realtime line was lost, once", async () => {
  await enter(4);
  player.games.set(4, { gameId: 4, highrollerLevel: 1, result: 0 });
  await dispatch(UserGameThunks.catchUpWithHighrollerLevel());
  expect(open()).toContain("highlight-game-highroller-levelup");
  dispatch(UiActions.hidePopup("highlight-game-highroller-levelup"));
  await dispatch(UserGameThunks.catchUpWithHighrollerLevel());
  expect(open()).not.toContain("highlight-game-highroller-levelup");
});

// The answer with level 1 is held back for 50 ms. After 25 ms level 2 is reported, so the older
// answer comes in last and must not take the game back to level 1.
it("keeps a level that was reached while an older answer was on its way", async () => {
  player.games.set(4, { gameId: 4, highrollerLevel: 1, result: 0 });
  server.control.disturb("games/4/user_game", { delayMs: 50, afterwards: true, times: 1 });
  const answer = dispatch(UserGameThunks.fetchUserGame(4));
  await new Promise((resolve) => setTimeout(resolve, 25));
  player.games.set(4, { gameId: 4, highrollerLevel: 2, result: 0 });
  dispatch(UserGameThunks.receiveHighrollerLevelReached({ gameId: 4, highrollerLevel: 2 }));
  await answer;
  expect(selectUserGameById(4)(getState())?.highrollerLevel).toBe(2);
});

// Sends the request past the app's own checks, with a cast because the path isn't among the typed
// ones. Bundle 1 holds game 2 and is unlocked up to level 2, so the server itself has to refuse
// level 3.
it("keeps a level that isn't unlocked closed, also on the server", async () => {
  const body = { gameVersionId: 1002, restoredBet: 50, highrollerLevel: 3 };
  await expect(
    ApiClient.sendRequest("POST", "v2/game_lists/1/games/2/sessions" as never, body),
  ).rejects.toThrow();
});
