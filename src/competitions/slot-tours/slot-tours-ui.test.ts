// @vitest-environment jsdom
import { expect, it } from "vitest";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import {
  slotTourEndSuccess,
  slotToursCurrentFetchReceive,
  uiSlotToursTutorialSeen,
} from "./slot-tours-actions.ts";
import { goalOf, reached, tourBonusOf, userTourOf, withSlotTours } from "./slot-tours-fixture.ts";
import { slotTourReactions } from "./slot-tours-realtime.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";
import { bonus, lost, play, playingGoal, requests, running, serverKnows } from "./tour-player-fixture.ts";

// `atOnce` lists the screens that the app opens from what it knows, `later` those after the
// server's answer. A waiting bonus or a locked feature returns before any question is asked, so
// both lists agree there. The last two rows differ only in the answer: "no tour" removes the known
// one and leads to the hub, while silence leaves it on the map.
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
    // Called without a tour, it stands for a player who is on none, which is different from no
    // answer at all.
    if (!isServerOut) serverKnows(server);
    // Not awaited yet: the thunk runs up to its first wait, so the first screens are already open
    // on the next line.
    const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
    // Sorted because the tutorial is opened before the hub, and only the set of screens matters
    // here.
    expect(open().sort()).toEqual(atOnce);
    await correction;
    expect(open().sort()).toEqual(later);
  },
);

// The answer removes the tour, which would normally exchange the map for the hub. `correctOverlay`
// does so only while the map is still open.
it("doesn't call back a player who has closed the slot tours before the answer came", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  serverKnows();
  const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
  // No game is being played, so this closes the map instead of opening the popup about a game that
  // doesn't count.
  store.dispatch(SlotTourUiThunks.hideTourMap());
  await correction;
  expect(open()).toEqual([]);
});

// The question was asked with no tour known. When "no tour" comes back, the current id has changed
// from undefined to that of `running`, so the answer is out of date and must not delete it.
it("keeps a tour that has begun while the server was asked for an earlier one", async () => {
  const { store, open } = play();
  serverKnows();
  // Otherwise the tutorial would open as well and stay among the screens.
  store.dispatch(uiSlotToursTutorialSeen());
  const correction = store.dispatch(SlotTourUiThunks.openSlotToursOverlay());
  // Arrives between the question and its answer, as the call above has not been awaited.
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: running }));
  await correction;
  expect(selectCurrentTour(store.getState())).toBe(running);
  // The hub opened first; the correction puts the map in its place because a tour is now known.
  expect(open()).toEqual(["map"]);
});

it("tells in the game of each goal but the last, and of the whole tour", () => {
  // Two goals are the least that can show the difference between one that leaves another open and
  // the last one.
  const { store, open } = play(withSlotTours({ current: userTourOf(goalOf(1), goalOf(2)) }));
  const notifications = () =>
    store
      .getState()
      .get("uiGamePlay")
      .get("ingameNotificationsQueue")
      .map(({ type }) => type)
      .toArray();
  // The reactions are called directly, with the id 70 that `userTourOf` gives.
  const tell = (event: string) => slotTourReactions[event]?.react(store.dispatch, { userSlotTourId: 70 });

  tell("slot_tour_goal_completed");
  tell("slot_tour_completed");
  // No game of the tour is being played yet, so neither event may show anything.
  expect([notifications(), open()]).toEqual([[], []]);

  for (const action of playingGoal(2)) store.dispatch(action);
  // Goal 1 is still open and isn't the one in play, so something is left to do and the
  // notification appears.
  tell("slot_tour_goal_completed");
  expect(notifications()).toEqual(["SLOT_TOUR_GOAL_REACHED"]);

  // The last one, which the server has counted before the app.
  const goals = [goalOf(1, reached), goalOf(2)];
  // Goal 2 is still open for the app, but as the goal in play it doesn't count as left. The queue
  // therefore keeps its single entry, and the completed screen takes over.
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: userTourOf(...goals) }));
  tell("slot_tour_goal_completed");
  tell("slot_tour_completed");
  // The bonus may arrive while that screen is open and must not close it.
  store.dispatch(bonusReceive({ bonus: tourBonusOf(...goals) }));
  expect([notifications(), open()]).toEqual([["SLOT_TOUR_GOAL_REACHED"], ["completed"]]);

  // Over the way out, and then over the lobby, it would mean nothing.
  store.dispatch(GamePlayActions.leaveStart({ gameId: 12 }));
  // The same event again, but the player is leaving the game, so the screen must not return.
  tell("slot_tour_completed");
  expect(open()).toEqual([]);
});

/** Whoever plays one of the tour's games as usual is told that it doesn't count. */
it.each([
  ["outside a game", [], [], []],
  ["in the tour's own session", playingGoal(1), [], []],
  ["in the same game, but not on the tour", playingGoal(1, 0), [], ["map", "tour-goal-session-info"]],
  ["in the same game, after the tour", playingGoal(1, 0), [withBonuses(bonus)], []],
])("leaves the map %s", (_, actions, changes, screens) => {
  // `running` has a goal in the game that `playingGoal(1)` opens. With tour id 0 the session
  // belongs to no current tour, so the game is the goal's but the play doesn't count.
  const { store, open } = play(withSlotTours({ current: running }), ...changes);
  for (const action of actions) store.dispatch(action);
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(SlotTourUiThunks.hideTourMap());
  // The popup lies over the map, which stays open beneath it. With a bonus waiting the goals are
  // no longer open, so the map simply closes.
  expect(open()).toEqual(screens);
});

// `fetchCurrent` compares the current id before and after loading. The end removes the tour in
// between, so the loaded one is dropped although the server still reported it.
it("doesn't bring back a tour that has ended while its games were loading", async () => {
  const { store } = play(withSlotTours({ current: running }));
  serverKnows(running);
  // Ends the tour at the moment its details are requested, after the server has already named it
  // as current.
  requests.fetchTourById.mockImplementation(async () => {
    store.dispatch(slotTourEndSuccess());
    // The failure itself stops nothing, since the `fetch` thunk swallows it; what is tested is the
    // comparison that follows.
    throw lost;
  });
  await store.dispatch(SlotTourThunks.fetchCurrent());
  expect(selectCurrentTour(store.getState())).toBeUndefined();
});
