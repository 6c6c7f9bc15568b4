// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { SlotBattleDetailsRecord, SlotBattleGameSettings } from "../../competition-records.ts";
import { battleDetailsOf, withSlotBattle } from "../slot-battle-fixture.ts";
import SlotBattle from "./slot-battle.tsx";

// The expectations below are English sentences, so the language has to be ready first.
await I18n.initialize("en-US");
/**
 * Stands in for the real thunk: pressing a card starts no game, but the call is recorded with its
 * mode. It returns a function because the result is dispatched.
 */
const startGame = vi.spyOn(GameHighlight, "highlightOrStartGame").mockReturnValue(async () => {});
/**
 * Does nothing until `open` replaces it, so the clean-up also works after a test that failed
 * earlier.
 */
let leave = () => {};
// Clears the recorded calls but keeps the replacement, otherwise a test could read the mode of the
// one before.
afterEach(() => {
  leave();
  startGame.mockClear();
});

type Change = (state: RootState) => RootState;

/**
 * Shows the overlay on a store with games 1 and 2 and returns functions that look at the page.
 * They search anew on each call, so they stay right after `enter` has moved the battle on.
 */
function open(battle: Change) {
  const { store, changeState } = createFreeStore(() => battle(lobbyOf([gameOf(1), gameOf(2)])));
  const { page, leave: close } = show(
    <Provider store={store}>
      <SlotBattle />
    </Provider>,
  );
  leave = close;
  // Finds elements by a part of their class name, so the tests depend on the names of the style
  // sheets and their classes.
  const textOf = (element: string) => page.querySelector(`[class*=${element}]`)?.textContent;
  return {
    // Changes the state of the same store, so the overlay stays mounted; `act` has it rendered
    // before the next expectation.
    enter: (next: Change) => act(() => changeState(next)),
    sees: (element: string) => page.querySelector(`[class*=${element}]`) !== null,
    badge: () => textOf("status-badge_text"),
    text: () => textOf("battle-text_"),
    info: () => textOf("vote-info_"),
    /** The widths of the bars and of their spins, and who is the stronger. */
    bars: () => ({
      side: page.querySelector("[class*=bar-left]")?.parentElement?.className.match(/_(\w+?)_/)?.[1],
      widths: [...page.querySelectorAll<HTMLElement>("[class*=vote-bars] [style]")].map(
        ({ style }) => style.width,
      ),
    }),
    // Gives the mode in which the game would start, or undefined if the card has no button. It
    // reads the last call only, so several plays in one test don't mix.
    async play(side: "left" | "right") {
      if (!page.querySelector(`[class*=opponent_${side}] [role=button]`)) return undefined;
      tap(`[class*=opponent_${side}] [role=button]`);
      await wait(60);
      return startGame.mock.lastCall?.[0].gameMode;
    },
  };
}

// One overlay goes through all the phases without being opened again, since the change between
// them is what is tested.
it("stays open from the first vote to the result, and says in each phase what is true", async () => {
  const overlay = open(withSlotBattle());
  // The clock may tick once before it is read, hence two accepted times.
  expect(overlay.badge()).toMatch(/^01:(30:00|29:59) to go$/);
  expect(overlay.text()).toBe(
    "Vote and playWinning slot: double MaxBet for a limited time(Losing slot: unlocked at level 20)",
  );
  expect(overlay.info()).toContain("1 vote = 5 points");
  expect(overlay.info()).toContain("10 spins = 1 point");
  // The right game leads in the fixture, so the mark must be on its side only.
  expect([overlay.sees("leading-badge-right"), overlay.sees("leading-badge-left")]).toEqual([true, false]);
  expect(await overlay.play("left")).toBe("slot-battle");

  overlay.enter(withSlotBattle({ state: "processing" }));
  expect(overlay.badge()).toBe("Calculating");
  expect(overlay.text()).toContain("Who is the winner?");
  expect([overlay.sees("vote-bars"), overlay.sees("vote-info")]).toEqual([false, false]);
  // No button, so no mode: the games rest while the points are counted.
  expect(await overlay.play("right")).toBeUndefined();

  overlay.enter(withSlotBattle({ state: "finalised" }));
  expect(overlay.badge()).toBe("Final Result");
  expect(overlay.text()).toBe("Game 2 has won and is unlocked for all!");
  expect(overlay.info()).toContain("coming soon");
  // The winner has a doubled MaxBet and starts as "feature". The loser only gets unlocked at a
  // level, which is no boost, and starts as "default".
  expect(await overlay.play("right")).toBe("feature");
  expect(await overlay.play("left")).toBe("default");

  // The server has forgotten the battle.
  overlay.enter((state) =>
    state.update("slotBattle", (battle) => battle.set("current", undefined).set("details", undefined)),
  );
  // Without a battle the overlay waits, but it can still be closed.
  expect([overlay.sees("loader"), overlay.sees("close-button")]).toEqual([true, true]);
});

const points = (spins: number, facebookVotes = 0) => ({ spins, facebookVotes });

// The widths come in the order left bar, its spins, right bar, its spins. In the last case 50
// spins make 5 points and 3 votes 15, so the left has 20 against 5: 80% and 20%. Spins are 5 of
// the left's 20, which is 25%, and none of the right's. A side without points divides its bar
// evenly at 50%.
it.each<[string, Partial<SlotBattleDetailsRecord>, string, string[]]>([
  ["nothing", { leftScore: points(0), rightScore: points(0) }, "even", ["50%", "50%", "50%", "50%"]],
  [
    "points on one side only",
    { leftScore: points(0), rightScore: points(100) },
    "right",
    ["0%", "50%", "100%", "100%"],
  ],
  [
    "votes and spins",
    { leftScore: points(50, 3), rightScore: points(0, 1) },
    "left",
    ["80%", "25%", "20%", "0%"],
  ],
])("weighs %s", (_, details, side, widths) => {
  expect(open(withSlotBattle({}, details)).bars()).toEqual({ side, widths });
});

// Each case replaces only the details it names and leaves the rest to the fixture. Equal points go
// to the right game.
it.each<[string, Partial<SlotBattleDetailsRecord>, string]>([
  ["the left game though the right one has nothing", { rightScore: points(0) }, "Game 1 has won"],
  ["the right game though the left one has nothing", { leftScore: points(0) }, "Game 2 has won"],
  [
    "the right game when both have the same",
    { leftScore: points(50), rightScore: points(50) },
    "Game 2 has won",
  ],
  ["nobody when the points are missing", { leftScore: null }, ""],
  ["no more than the winner when not all may play", { settings: winnerOpensAt(20) }, "Game 2 wins!"],
])("announces %s", (_, details, text) => {
  expect(open(withSlotBattle({ state: "finalised" }, details)).text()).toMatch(new RegExp(`^${text}`));
});

/**
 * Copies both levels of the settings, so the fixture's objects stay as they are and the winner
 * keeps its factors.
 */
function winnerOpensAt(minUserLevelId: number) {
  const { settings } = battleDetailsOf();
  const winningGame: SlotBattleGameSettings = { ...settings.winningGame, minUserLevelId };
  return { ...settings, winningGame };
}

// Minutes are rounded down: 59 seconds give 0 and 119 give 1. From 3600 on hours are told, and
// 5400 / 3600 = 1.5 is written with a ½ after a space that doesn't break. An age of 0 gets no text
// at all.
it.each([
  [0, undefined],
  [59, "Last update 0 minutes ago"],
  [119, "Last updated 1 minute ago"],
  [3600, "Last update 1 hours ago"],
  [5400, "Last update 1\u00a0½ hours ago"],
])("tells that the votes were counted %s seconds ago", (lastUpdatedSecondsAgo, text) => {
  const info = open(withSlotBattle({}, { lastUpdatedSecondsAgo })).info();
  // Picks the part in brackets out of the whole info; if there is none the result is undefined, as
  // the first case expects.
  expect(info?.match(/\((Last.*?)\)/)?.[1]).toBe(text);
});
