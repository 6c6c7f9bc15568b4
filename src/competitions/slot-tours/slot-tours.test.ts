// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { bonusGone, bonusReceive } from "#bonuses/bonus-actions.ts";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import type { UserSlotTourRecord } from "#core/data/competition-records.ts";
import { settingsFixture } from "#core/data/settings-fixture.ts";
import { mapApiSettings } from "#core/data/settings-records.ts";
import { VoucherState, VoucherTarget } from "#core/data/shop-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { wrapperSpin, wrapperWin } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { selectSpecialModesPerGameId } from "#lobby/state/special-games-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { vouchersUpdateTime } from "#shop/vouchers/voucher-actions.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import {
  slotTourEndSuccess,
  slotToursCurrentFetchReceive,
  uiSlotToursTutorialSeen,
} from "./slot-tours-actions.ts";
import { goalOf, reached, someTour, tourBonusOf, userTourOf, withSlotTours } from "./slot-tours-fixture.ts";
import { slotTourReactions } from "./slot-tours-realtime.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";
import { TourLife } from "./tour-life-thunks.ts";

/**
 * The players in these tests stand exactly at this level, so the feature is open to them unless a
 * test sets a lower one.
 */
const { minimumUserLevel } = settingsFixture.slotTour;
/**
 * A request that was never answered: its status is 0, while the refusals below carry 403, 422 or
 * 500.
 */
const lost = new ApiError("lost", 0);

/**
 * The spies sit on the ApiClient object itself, and the thunks look their methods up there at each
 * call, so they meet the spies without being handed anything.
 */
const requests = {
  fetchCurrentTour: vi.spyOn(ApiClient, "fetchCurrentTour"),
  fetchBonuses: vi.spyOn(ApiClient, "fetchBonuses"),
  startStandardTour: vi.spyOn(ApiClient, "startStandardTour"),
  startSpecialTour: vi.spyOn(ApiClient, "startSpecialTour"),
  endTour: vi.spyOn(ApiClient, "endTour"),
  claimBonus: vi.spyOn(ApiClient, "claimBonus"),
  fetchTourById: vi.spyOn(ApiClient, "fetchTourById"),
  fetchGame: vi.spyOn(ApiClient, "fetchGame"),
};
// Each test starts from requests that all fail, so it has to name the answers it relies on. The
// reset also clears the recorded calls, without which the call counts further down would include
// those of earlier tests.
beforeEach(() => {
  for (const request of Object.values(requests)) request.mockReset().mockRejectedValue(lost);
});

/**
 * Without an argument the server does answer, and says that there is no tour. That differs from
 * not calling this at all, where the request fails and the app learns nothing.
 */
const serverKnows = (userSlotTour?: UserSlotTourRecord) =>
  requests.fetchCurrentTour.mockResolvedValue({ userSlotTour });

/**
 * Builds a store from the settings, then the default player with 12 tickets, then the test's own
 * changes from left to right. A later change sees the result of the earlier ones and wins over
 * them, which is how one row below lowers the level to 1.
 */
function play(...changes: ((state: RootState) => RootState)[]) {
  const { store, changeState } = createFreeStore((state) =>
    [withPlayer({ id: 1, levelId: minimumUserLevel, tickets: 12 }), ...changes].reduce(
      (next, change) => change(next),
      state.update("settings", () => mapApiSettings(settingsFixture, "browser")),
    ),
  );
  // Gives the types of what is open, overlays before popups, read anew at each call. Only the
  // prefix "slot-tours-" is cut: "slot-tours-map" becomes "map", while
  // "confirm-standard-slot-tour-start" stays whole because it has no "tours-" in it.
  const open = () => {
    const ui = selectUi(store.getState());
    return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type.replace("slot-tours-", ""));
  };
  return { store, changeState, open };
}

/**
 * The actions that put the player into a session for one goal, to be dispatched in this order.
 * Goal 1 is played in game 11 and goal 2 in game 12. Tour 70 is the one that the fixture's tours
 * count for; another id makes a session that doesn't belong to the running tour.
 */
const playingGoal = (goalNumber: number, tourId = 70) => [
  GamePlayActions.enter({
    gameId: 10 + goalNumber,
    gameVersionId: 1,
    gameStartOrigin: "slotTour",
    credits: 0,
    dateString: "20300507",
    highrollerLevel: 0,
  }),
  GamePlayActions.gameSessionOpened({
    gameId: 10 + goalNumber,
    gameSessionData: { gameMode: "slot-tour" },
  }),
  GamePlayActions.sessionParameterReceive({
    embedUrl: "",
    biggestWin: 0,
    gameExternalId: "",
    gameSessionParameters: { goalNumber, tourId },
  }),
];

// Each row has a goal, an event and the amount expected after it. The goals ask for 10. A free
// spin is still a spin, so 8 becomes 9, but its bet of 0 adds nothing to a goal that counts bets.
// A bet of 5 on top of 9 would make 14 and is cut to 10.
it.each([
  ["a spin", goalOf(1, { amountCollected: 8 }), wrapperSpin({ totalBet: 50 }), 9],
  ["a free spin", goalOf(1, { amountCollected: 8 }), wrapperSpin({ totalBet: 0 }), 9],
  [
    "no more than it asks for",
    goalOf(1, { amountCollected: 9, type: "bet_more" }),
    wrapperSpin({ totalBet: 5 }),
    10,
  ],
  ["no bet of a free spin", goalOf(1, { type: "bet_more" }), wrapperSpin({ totalBet: 0 }), 0],
  ["a win", goalOf(1, { type: "win_more" }), wrapperWin({ win: 7 }), 7],
  ["no win where spins count", goalOf(1), wrapperWin({ win: 7 }), 0],
])("counts %s for the goal in play", (_, goal, event, amountCollected) => {
  // The second goal is there to show that an event changes the goal in play and leaves its
  // neighbour alone.
  const { store } = play(withSlotTours({ current: userTourOf(goal, goalOf(2)) }));
  // The session comes before the event, since it is what tells which goal the event counts for.
  for (const action of [...playingGoal(1), event]) store.dispatch(action);
  // Follows from the goals asking for 10: among the rows, just the one that is cut to its limit
  // completes its goal.
  const completed = amountCollected === 10;
  expect(selectCurrentTour(store.getState())?.goals).toEqual([
    { ...goal, amountCollected, completed },
    goalOf(2),
  ]);
});

it("counts nothing in a session of an earlier tour", () => {
  const { store } = play(withSlotTours({ current: userTourOf(goalOf(1)) }));
  // The session names tour 69 while tour 70 is running, so the spin has to leave the goal as it
  // was, though game and goal number fit.
  for (const action of [...playingGoal(1, 69), wrapperSpin({ totalBet: 50 })]) store.dispatch(action);
  expect(selectCurrentTour(store.getState())?.goals).toEqual([goalOf(1)]);
});

/**
 * The end is given in hours after time 0, which is also the updatedAt that withVouchers sets: 2
 * hours are 7,200,000 ms. So a voucher has not ended until a test moves that time on.
 */
const voucherFor = (id: number, tourId: number, hours: number) => ({
  id,
  voucherId: id,
  state: VoucherState.ASSIGNED,
  expiresAt: hours * 3_600_000,
  target: { id: tourId, type: VoucherTarget.SLOT_TOUR },
});
/**
 * Replaces all vouchers in the state. They are keyed by id, so two with the same id would leave
 * just the last one.
 */
const withVouchers =
  (...vouchers: ReturnType<typeof voucherFor>[]) =>
  (state: RootState) =>
    state.set("vouchers", {
      entities: new Map(vouchers.map((voucher) => [voucher.id, voucher])),
      updatedAt: 0,
    });

it("lists special tours by their end, then by their price, once they are known", () => {
  // Each tour's id equals its price, so the ids in the result show the order of the prices as
  // well.
  const entities = new Map(
    [3, 8, 5].map((ticketCost) => [ticketCost, { ...someTour, id: ticketCost, ticketCost }]),
  );
  // The vouchers of tours 8 and 5 both end after 2 hours, so the price decides and 5 comes first.
  // Tour 3 is the cheapest but ends after 9 hours, and comes last. The voucher for tour 99 ends
  // before all of them, yet no such tour is among the entities, so it is left out.
  const { store } = play(
    withSlotTours({ entities }),
    withVouchers(voucherFor(1, 8, 2), voucherFor(2, 5, 2), voucherFor(3, 3, 9), voucherFor(4, 99, 1)),
  );
  expect(SlotTourSelectors.availableSpecialTours(store.getState()).map(({ id }) => id)).toEqual([5, 8, 3]);
});

/**
 * A bonus for a tour whose single goal is reached, and below it a tour whose single goal has
 * nothing collected yet. Tests that need both states at once combine the two.
 */
const bonus = tourBonusOf(goalOf(1, reached));
const running = userTourOf(goalOf(1));

// `atOnce` is what the player sees before the server has answered, `later` what is left after the
// answer. The two differ where the app's own state was out of date: a tour begun elsewhere turns
// the hub into the map, and a tour that the server no longer knows turns the map into the hub.
// When the server is out, nothing is corrected.
it.each([
  { who: "has a bonus waiting", change: withBonuses(bonus), atOnce: ["map"], later: ["map"] },
  {
    who: "has yet to reach the level",
    change: withPlayer({ levelId: 1 }),
    atOnce: ["locked"],
    later: ["locked"],
  },
  { who: "comes for the first time", atOnce: ["hub", "tutorial"], later: ["hub", "tutorial"] },
  { who: "has seen the tutorial", hasSeenTutorial: true, atOnce: ["hub"], later: ["hub"] },
  {
    who: "has begun a tour elsewhere",
    hasSeenTutorial: true,
    server: running,
    atOnce: ["hub"],
    later: ["map"],
  },
  {
    who: "is on a tour",
    change: withSlotTours({ current: running }),
    server: running,
    atOnce: ["map"],
    later: ["map"],
  },
  { who: "was on a tour", change: withSlotTours({ current: running }), atOnce: ["map"], later: ["hub"] },
  {
    who: "is on a tour, while the server is out",
    change: withSlotTours({ current: running }),
    isServerOut: true,
    atOnce: ["map"],
    later: ["map"],
  },
])(
  "leads a player who $who to the right screen",
  async ({ change, hasSeenTutorial, server, isServerOut, atOnce, later }) => {
    const { store, open } = play(...(change ? [change] : []));
    if (hasSeenTutorial) store.dispatch(uiSlotToursTutorialSeen());
    // In the row without a server the request keeps the failure set before each test. In the
    // others an undefined `server` is a real answer: there is no tour.
    if (!isServerOut) serverKnows(server);
    // Not awaited yet, so that the next line sees the screen chosen from the app's own state.
    const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
    // Sorted because the rows say which screens are open, not which lies on top.
    expect(open().sort()).toEqual(atOnce);
    await correction;
    expect(open().sort()).toEqual(later);
  },
);

it("doesn't call back a player who has closed the slot tours before the answer came", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  // This answer would turn the map into the hub, as in the row "was on a tour", if the player were
  // still there.
  serverKnows();
  const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
  // Has to come before the await: the map is closed while the answer is still on its way.
  store.dispatch(SlotTourUiThunks.hideTourMap());
  await correction;
  expect(open()).toEqual([]);
});

it("keeps a tour that has begun while the server was asked for an earlier one", async () => {
  const { store, open } = play();
  // The answer says that there is no tour, and it was asked for before the one below began.
  serverKnows();
  store.dispatch(uiSlotToursTutorialSeen());
  const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: running }));
  await correction;
  // Compares by identity: the late answer has neither removed the tour nor put another record in
  // its place.
  expect(selectCurrentTour(store.getState())).toBe(running);
  // The hub was opened first. The correction goes by the tour in the state when the answer comes,
  // and so ends at the map.
  expect(open()).toEqual(["map"]);
});

it("spends the tickets and opens the map of the tour", async () => {
  const { store, open } = play();
  requests.startStandardTour.mockResolvedValue({ user: { tickets: 2 }, userSlotTour: running });
  const isStarting = () => store.getState().get("slotTours").isStarting;
  // Runs while the started tour is being received, before the start is over. The check inside is a
  // soft one because an ordinary failure would be thrown into the thunk and could be taken for a
  // failed request; a soft one is recorded and fails the test in the end.
  requests.fetchTourById.mockImplementation(async () => {
    // The button that starts a tour still shows, and would start another one.
    expect.soft(isStarting()).toBe(true);
    // The tour's games fail to load, and the start has to succeed all the same.
    throw lost;
  });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  await store.dispatch(TourLife.startStandardTour(10));
  expect(isStarting()).toBe(false);
  // The 2 is taken from the server's answer, which fits 12 tickets less the price of 10.
  expect(store.getState().get("currentUser").user.tickets).toBe(2);
  expect(selectCurrentTour(store.getState())).toEqual(running);
  expect(open()).toEqual(["map"]);
});

/**
 * Without a type it is a refusal that gives no reason, as with the 500 below.
 */
const refuse = (status: number, type?: ServerErrorType) => new ApiError("refused", status, { type });

it.each([
  ["not_enough_tickets", refuse(422, "not_enough_tickets"), ["hub", "tour-not-enough-tickets"]],
  ["already_started", refuse(422, "already_started"), ["hub", "already-playing-slot-tour"]],
  ["no answer", refuse(500), ["hub", "unexpected-error"]],
])("explains a start that fails with %s, and lets the player try again", async (_, error, screens) => {
  // The voucher is needed to get as far as the request: without one, startSpecialTour just closes
  // the question.
  const { store, open } = play(withSlotTours({}), withVouchers(voucherFor(1, someTour.id, 1)));
  // Asking for the current tour fails too, so no begun tour is found and the refusal gets
  // explained. The two reasons sent with 422 have their own popups; the 500 falls back to
  // "unexpected-error".
  requests.startSpecialTour.mockRejectedValue(error);
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-special-slot-tour-start", { tourId: someTour.id }));
  await store.dispatch(TourLife.startSpecialTour(someTour.id));
  expect(open()).toEqual(screens);
  expect(store.getState().get("slotTours").isStarting).toBe(false);
});

it("starts one tour, though the player has closed the question and asked for another", async () => {
  const { store, open } = play();
  requests.startStandardTour.mockResolvedValue({ user: { tickets: 2 }, userSlotTour: running });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  // Kept as a promise so that the questions can change while the start is under way.
  const start = store.dispatch(TourLife.startStandardTour(10));
  store.dispatch(UiActions.hidePopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  // A new question with another price. When the tour has begun it must not stay over the map,
  // although the start was made from the earlier one.
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 5 }));
  await start;
  expect(open()).toEqual(["map"]);
});

// With the time set to now, 1 hour after time 0 is long past. 1e9 hours are 3.6e15 ms, more than a
// hundred thousand years ahead, and still within what a Date can hold, so toISOString doesn't
// throw.
it.each([
  ["has ended", 1, "voucher-error"],
  ["has no end on the app's clock", 1e9, "unexpected-error"],
])("says so when the server takes no voucher that %s, and blocks no other start", async (_, hours, popup) => {
  const voucher = voucherFor(1, someTour.id, hours);
  const { store, open } = play(withSlotTours({}), withVouchers(voucher));
  // Moves the vouchers' time from 0 to now, which is what makes the first row's voucher an ended
  // one.
  store.dispatch(vouchersUpdateTime({ updatedAt: Date.now() }));
  // The server sends the end as text, where the state keeps it as a number.
  const userVoucher = { ...voucher, expiresAt: new Date(voucher.expiresAt).toISOString() };
  requests.startSpecialTour.mockRejectedValue(
    new ApiError("refused", 403, { type: "not_redeemable", userVoucher }),
  );
  store.dispatch(UiActions.showPopup("confirm-special-slot-tour-start", { tourId: someTour.id }));
  await store.dispatch(TourLife.startSpecialTour(someTour.id));
  // One popup in either case. If the voucher is gone after the error was handled, the player has
  // been told already and explain stops there; if it is still held, the 403 leads to
  // "unexpected-error".
  expect(open()).toEqual([popup]);
  expect(store.getState().get("slotTours").isStarting).toBe(false);
});

// The second refusal is also used above, where no tour was found. Here the server knows one that
// has nothing collected yet, so it is taken for the tour the player meant to start.
it.each([
  ["whose start was never answered", lost],
  ["that was begun elsewhere", refuse(422, "already_started")],
])("leads from the hub into a tour %s", async (_, error) => {
  const { store, open } = play();
  serverKnows(running);
  requests.startStandardTour.mockRejectedValue(error);
  // The tickets come with this answer, since the failed start brought none.
  requests.fetchBonuses.mockResolvedValue({ bonuses: [], user: { tickets: 2 } });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  await store.dispatch(TourLife.startStandardTour(10));
  expect(selectCurrentTour(store.getState())).toEqual(running);
  expect(store.getState().get("currentUser").user.tickets).toBe(2);
  store.dispatch(SlotTourUiThunks.openTourMapFromHub());
  expect(open()).not.toContain("hub");
  expect(open()).toContain("map");
});

it("ends a tour early with its bonus, and closes the map when that is collected", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  // The server's bonus has no claimState; the app adds that itself when it receives the bonus.
  const { claimState: _, ...apiBonus } = bonus;
  requests.endTour.mockResolvedValue({ bonus: apiBonus });
  requests.claimBonus.mockResolvedValue({ user: { credits: 70_000 } });
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  await Promise.all([store.dispatch(TourLife.endTour()), store.dispatch(TourLife.endTour())]);
  expect(requests.endTour).toHaveBeenCalledOnce();
  expect(open()).toEqual(["map"]);
  // The tour has left the state, and the map now shows its bonus in its place.
  expect(SlotTourSelectors.shownTour(store.getState())).toMatchObject({ id: bonus.id });

  // With the bonus claimed and no tour running, there is nothing left for the map to show, so it
  // closes.
  await store.dispatch(TourLife.collectBonus(bonus));
  expect(open()).toEqual([]);
  expect(SlotTourSelectors.shownTour(store.getState())).toBeUndefined();
});

it("says so when a tour couldn't be ended, and lets the player try again", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  // The question is opened anew each time because endTour closes it before it asks the server. The
  // count shows that the second attempt is really sent, and the error is listed once even after
  // both.
  for (const attempt of [1, 2]) {
    store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
    await store.dispatch(TourLife.endTour());
    expect(requests.endTour).toHaveBeenCalledTimes(attempt);
    expect(open()).toEqual(["map", "unexpected-error"]);
  }
});

it("says nothing of an error when the tour's time was over first, and its bonus is there", async () => {
  // Tour and bonus are both in the state, and the request to end the tour fails. The bonus proves
  // that the tour is over, so the failure isn't worth a message.
  const { store, open } = play(withSlotTours({ current: running }), withBonuses(bonus));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  await store.dispatch(TourLife.endTour());
  expect(open()).toEqual(["map"]);
});

it("asks no more about the end of a tour that is over already", async () => {
  const { store, open } = play();
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  // The question is closed before the tour is looked up, so it goes away even though there is
  // nothing to end.
  await store.dispatch(TourLife.endTour());
  expect(open()).toEqual([]);
});

it("keeps the map open when the bonus couldn't be collected", async () => {
  const { store, open } = play(withBonuses(bonus));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  // The claim fails, so the bonus is still there afterwards, and collectBonus stops before it
  // would close the map.
  await store.dispatch(TourLife.collectBonus(bonus));
  expect(open()).toEqual(["map", "bonus-claim-error"]);
});

it("tells in the game of each goal but the last, and of the whole tour", () => {
  const { store, open } = play(withSlotTours({ current: userTourOf(goalOf(1), goalOf(2)) }));
  const notifications = () =>
    store
      .getState()
      .get("uiGamePlay")
      .get("ingameNotificationsQueue")
      .map(({ type }) => type)
      .toArray();
  // Calls the reaction directly, as if the server's message for tour 70 had just come in.
  const tell = (event: string) => slotTourReactions[event]?.(store.dispatch, { userSlotTourId: 70 });

  // Outside a game neither message has any effect.
  tell("slot_tour_goal_completed");
  tell("slot_tour_completed");
  expect([notifications(), open()]).toEqual([[], []]);

  // With two goals still open, a completed one can't be the last, so it is announced in the game.
  for (const action of playingGoal(2)) store.dispatch(action);
  tell("slot_tour_goal_completed");
  expect(notifications()).toEqual(["SLOT_TOUR_GOAL_REACHED"]);

  // The last one, which the server has counted before the app.
  const goals = [goalOf(1, reached), goalOf(2)];
  // Now just one goal is open, so the next completed goal is the last. It adds no second
  // notification; the "completed" screen speaks for the whole tour.
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: userTourOf(...goals) }));
  tell("slot_tour_goal_completed");
  tell("slot_tour_completed");
  store.dispatch(bonusReceive({ bonus: tourBonusOf(...goals) }));
  expect([notifications(), open()]).toEqual([["SLOT_TOUR_GOAL_REACHED"], ["completed"]]);

  // Over the way out, and then over the lobby, it would mean nothing.
  store.dispatch(GamePlayActions.leaveStart({ gameId: 12 }));
  // The same message that opened the screen a moment ago, now sent while game 12 is being left.
  tell("slot_tour_completed");
  expect(open()).toEqual([]);
});

/**
 * Adds the bonus and leaves a running tour in the state, as when the bonus arrives before the
 * tour's end is known.
 */
const withBonus = withBonuses(bonus);

/** Whoever plays one of the tour's games as usual is told that it doesn't count. */
it.each([
  ["outside a game", [], [], []],
  ["in the tour's own session", playingGoal(1), [], []],
  ["in the same game, but not on the tour", playingGoal(1, 0), [], ["map", "tour-goal-session-info"]],
  ["in the same game, after the tour", playingGoal(1, 0), [withBonus], []],
])("leaves the map %s", (_, actions, changes, screens) => {
  // The tour runs in each row, so the outcome depends on the session and the bonus. Tour id 0
  // stands for playing the goal's game outside the tour: then the map stays with the info over it,
  // unless the bonus shows that the tour is over.
  const { store, open } = play(withSlotTours({ current: running }), ...changes);
  for (const action of actions) store.dispatch(action);
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(SlotTourUiThunks.hideTourMap());
  expect(open()).toEqual(screens);
});

it("offers no goal's game in the lobby when the tour is over, nor when its bonus was collected elsewhere", () => {
  const { store, changeState } = play(withSlotTours({ current: running }));
  const modes = () => [...selectSpecialModesPerGameId(store.getState())];
  // Goal 1 belongs to game 11, and no other game gets the mode.
  expect(modes()).toEqual([[11, ["slot-tour"]]]);
  changeState(withBonus);
  expect(modes()).toEqual([]);
  // The tour itself is still in the state here. With the bonus gone again, its goals must not
  // return to the lobby.
  store.dispatch(bonusGone({ bonusId: bonus.id, bonusType: "slot_tour" }));
  expect(modes()).toEqual([]);
});

it("doesn't bring back a tour that has ended while its games were loading", async () => {
  const { store } = play(withSlotTours({ current: running }));
  serverKnows(running);
  requests.fetchTourById.mockImplementation(async () => {
    // Ends the tour between the server's answer and the moment its games would be there. What was
    // fetched is out of date by then and must not be stored again.
    store.dispatch(slotTourEndSuccess());
    throw lost;
  });
  await store.dispatch(SlotTourThunks.fetchCurrent());
  expect(selectCurrentTour(store.getState())).toBeUndefined();
});
