// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { SpinOffRecord } from "../../competition-records.ts";
import { withSpinOff } from "../spin-off-fixture.ts";
import SpinOff from "./spin-off.tsx";

// The tests compare English texts, so the language has to be ready before the first render.
await I18n.initialize("en-US");
const startGame = vi.spyOn(GameHighlight, "highlightOrStartGame").mockReturnValue(async () => {});
let leave = () => {};
beforeEach(() => void vi.useFakeTimers());
// The page is taken down while the fake timers are still in place. `mockClear` forgets the calls
// but keeps the empty thunk, so `play` can't read a call of an earlier test.
afterEach(() => {
  leave();
  startGame.mockClear();
  vi.useRealTimers();
});

/** The player is at level 10, and the app has never heard of game 4. */
function open(spinOff: Partial<SpinOffRecord>) {
  const { store, changeState } = createFreeStore(() =>
    withSpinOff(spinOff)(lobbyOf([gameOf(1, { minLevelId: 20 }), gameOf(2), gameOf(3)])),
  );
  const shown = show(
    <Provider store={store}>
      <SpinOff />
    </Provider>,
  );
  leave = shown.leave;
  const textOf = (element: Element) => element.textContent;
  return {
    enter: (next: Partial<SpinOffRecord>) => act(() => changeState(withSpinOff(next))),
    headline: () => shown.page.querySelector("h1")?.textContent,
    description: () => [...shown.page.querySelectorAll("p")].map(textOf).join(" "),
    // CSS modules keep the local name within the class, so this part of it matches both
    // "bin-ongoing" and "bin-result".
    bins: () => [...shown.page.querySelectorAll("[class*=_bin-]")].map(textOf),
    showsTime: () => shown.page.textContent?.includes("remaining"),
    /** In the order of the bins. */
    async play(place: number) {
      // Places count from 1 and refer to the bins as they stand now, so the same number can mean
      // another game after the end.
      tap(`[class*=_bin-]:nth-child(${place}) [role=button]`);
      await act(() => vi.advanceTimersByTimeAsync(60));
      const popup = selectUi(store.getState()).get("popups").first()?.type;
      // A popup goes first, because `lastCall` may still hold an earlier start from the same test.
      // A start without a mode reads "as usual".
      return popup ?? startGame.mock.lastCall?.[0].gameMode ?? "as usual";
    },
  };
}

const terms = { kickoutLosingGame: true, awardsBonus: true, winningXpFactor: 2 };

it("stays open from the first spin to the results, and says in each phase what is true", async () => {
  const overlay = open({ ...terms, state: "started" });
  expect(overlay.headline()).toBe("Take part and get a bonus at the end!");
  expect(overlay.showsTime()).toBe(true);
  expect(overlay.bins()).toEqual(["500Game 1", "1,000Game 2", "250Game 3"]);
  expect(await overlay.play(3)).toBe("spin-off");

  // The last hour.
  act(() => CountdownRegistry.register("SPIN_OFF_UNTIL_ENDED", 3600));
  // The countdown stands at exactly 3,600, which is not yet under an hour, so it has to run on
  // before the danger shows.
  act(() => vi.advanceTimersByTime(2000));
  // `Words` passes its text on once, but it turns up twice in the text content of the word art.
  const endangered = ["500Game 1", "1,000Game 2", "DANGERDANGER250Game 3"];
  expect(overlay.bins()).toEqual(endangered);

  overlay.enter({ ...terms, state: "preliminary_ended" });
  expect(overlay.headline()).toBe("Who is the winner?");
  expect(overlay.showsTime()).toBe(false);
  expect(overlay.bins()).toEqual(endangered);
  // The contest no longer runs and has no winner yet, so the game starts without a mode.
  expect(await overlay.play(1)).toBe("as usual");

  overlay.enter({ ...terms, state: "ended" });
  expect(overlay.headline()).toBe("The results are in!");
  expect(overlay.description()).toBe(
    "Game 2 wins with 1,000 spins. All participants will receive their bonus soon.",
  );
  // The bins are now sorted upwards by score: 250, 500, 1,000. Game 3 has moved from the last
  // place to the first.
  const [loser, second, winner] = overlay.bins();
  expect(loser).toBe("DEACTIVATEDDEACTIVATED250Game 3");
  // Game 1 needs level 20 and the player has 10, so the marker of a locked game follows the score.
  expect(second).toMatch(/^500.*20/);
  expect(winner).toMatch(/^WINNERWINNER1,000.*2×/);
  expect(await overlay.play(3)).toBe("feature");
  expect(await overlay.play(1)).toBe("game-unavailable");
  // Four taps, three starts: the one on the kicked-out game led to the popup.
  expect(startGame).toHaveBeenCalledTimes(3);
});

// Each row holds a name, the terms, the headline and the description. The warning about the loser
// moves: it is in the headline if there are boosts but no bonus, otherwise in the description. In
// the third row MaxBet at 1.5 is told as +50%, and the XP factor of 2 is left out. In the last row
// the winner has no title, so the text falls back to the offer, which is empty.
it.each<[string, Partial<SpinOffRecord>, string, string]>([
  ["nothing but fun", {}, "Every spin counts!", ""],
  [
    "only a loser",
    { kickoutLosingGame: true },
    "Every spin counts!",
    "The least played slot will be deactivated!",
  ],
  [
    "a loser and boosts",
    { kickoutLosingGame: true, participatingMaxbetFactor: 1.5, participatingXpFactor: 2 },
    "The least played slot will be deactivated!",
    "Get +50% MaxBet in all participating slots now.",
  ],
  [
    "everything",
    { ...terms, participatingXpFactor: 2, winningMaxbetFactor: 2 },
    "Take part and get a bonus at the end!",
    "Get double XP in all participating slots now. The winner receives: Double XP and double MaxBet for a limited time. The least played slot will be deactivated!",
  ],
  [
    "a winner that the app doesn't know",
    { state: "ended", results: [{ gameId: 4, score: 9 }] },
    "The results are in!",
    "",
  ],
])("offers %s", (_, spinOff, headline, description) => {
  const overlay = open(spinOff);
  expect([overlay.headline(), overlay.description()]).toEqual([headline, description]);
});

it("puts no game in front or in danger before the first spin", () => {
  const results = [1, 2].map((gameId) => ({ gameId, score: 0 }));
  const overlay = open({ kickoutLosingGame: true, results });
  // One minute is well within the last hour, so it is the high score of 0 alone that holds the
  // danger back.
  act(() => CountdownRegistry.register("SPIN_OFF_UNTIL_ENDED", 60));
  act(() => vi.advanceTimersByTime(2000));
  expect(overlay.bins()).toEqual(["0Game 1", "0Game 2"]);
  // The blaze has no text, so the bins' text can't reveal it.
  expect(document.querySelector("[class*=leading-blaze]")).toBeNull();
});
