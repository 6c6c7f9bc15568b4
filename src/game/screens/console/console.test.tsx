// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, describe, expect, it, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { withSpecialDeal } from "#shop/shop-fixture.ts";
import { VoucherState } from "#shop/shop-records.ts";
import { point, show, tap } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { UiGameSlice } from "../ui-game-state.ts";
import { ConsoleBranded } from "./console-branded.tsx";

/**
 * Follows the parameter of the fixture, so the tests can't describe a state that the fixture
 * doesn't take.
 */
type Moment = Parameters<typeof withGameInPlay>[0];

/** What the game is told, in order. */
let told: string[] = [];
/**
 * Does nothing until play() puts the leave function of its page here, so the cleanup can call it
 * even after a test that has shown nothing.
 */
let leave = () => {};

beforeEach(async () => {
  // The expected texts below are English, so the language has to be loaded before anything is
  // rendered.
  await I18n.initialize("en");
  // Holding a button and waiting for it to rise are measured in time, which the tests move forward
  // by hand.
  vi.useFakeTimers();
  told = [];
  const commands = [
    "startSpin",
    "collect",
    "gamble",
    "startAutoplay",
    "stopAutoplay",
    "enableTurboSpin",
    "disableTurboSpin",
    "setBet",
  ] as const;
  for (const command of commands) {
    // Takes the place of the real command and notes its name and values in one string, so that
    // setBet with 100 and true reads "setBet 100 true". As nothing reaches a game, the state
    // doesn't follow by itself: a test has to call change() to play the game's answer.
    vi.spyOn(GameWrapper, command).mockImplementation((...values: unknown[]) => {
      told.push([command, ...values].join(" "));
    });
  }
});
afterEach(() => {
  // The page goes first, while its elements and the fake clock still exist. The body is emptied
  // afterwards because the selectors here search the whole document and would find leftovers in
  // the next test.
  leave();
  document.body.replaceChildren();
  vi.useRealTimers();
});

/**
 * Shows the console over a fresh store in the given moment. What it returns are functions that
 * read the document or the store when called, so they give the state after the latest change and
 * not that of the first render.
 */
function play(moment?: Moment) {
  const { store, changeState } = createFreeStore(withGameInPlay(moment));
  const shown = show(
    <Provider store={store}>
      <ConsoleBranded />
    </Provider>,
  );
  leave = shown.leave;
  // Finds the look in a generated class name: "_bet-inactive_3f2a" gives "bet-inactive". The
  // result is undefined if there is no such element or its classes don't have this shape.
  const lookOf = (selector: string) =>
    document.querySelector(selector)?.className.match(/_([a-z-]+)_[0-9a-f]{4}/)?.[1];
  return {
    store,
    changeState,
    // Runs inside act, so the console has rendered the new state before the next line of a test
    // looks at it.
    change: (next: Moment) => act(() => changeState(withGameInPlay(next))),
    text: () => shown.page.querySelector("[class*=message-field_field]")?.textContent,
    // The order is that of the expected lists in the table below: autoplay button, spin button,
    // bet button, and the box directly around the bet controls.
    looks: () => [
      lookOf("[class*=right-side] > :first-child"),
      lookOf("#spin-button > span"),
      lookOf("#bet-button"),
      lookOf("div:has(> #bet-controls)"),
    ],
    isBetSelectOpen: () => store.getState().get("uiGame").renderBetSelect,
  };
}

/** Longer than the eye needs to see a button sink. */
const settle = () => act(() => vi.advanceTimersByTime(100));

// A row holds a name, a moment, the four looks and the text of the message field. That text joins
// neighbouring paragraphs without a space, which is why "Free game 3 of 10" and "Feature win: 70"
// run together.
describe("the console", () => {
  test.each<[string, Moment, looks: string[], text: string]>([
    [
      "loading",
      { gameState: { name: "Loading", loadingProgress: 5 } },
      ["invisible", "", "invisible", "controls"],
      "",
    ],
    ["ready", {}, ["start", "glow", "bet", "controls"], "Place your bet"],
    [
      "ready after a win",
      { gameState: { name: "BeforeSpin", winOfLastSpin: 900 } },
      ["start", "glow", "bet", "controls"],
      "Win: 900",
    ],
    [
      "spinning",
      { gameState: { name: "Spinning" } },
      ["auto-inactive", "in-rotation", "bet-inactive", "controls-inactive"],
      "Good luck!",
    ],
    [
      "showing a win",
      { gameState: { name: "WinShown", winAmount: 900 } },
      ["auto-inactive", "glow", "bet-inactive", "controls"],
      "Win: 900",
    ],
    [
      "short of credits",
      { gameState: { name: "NotEnoughCredits" } },
      ["auto-inactive", "inactive", "bet", "controls"],
      "Not enough for this bet",
    ],
    [
      "gambling",
      { gameState: { name: "Gamble", gambleLost: false, winAmount: 900 } },
      ["auto-inactive", "collect", "gamble", "controls-inactive"],
      "Win: 900",
    ],
    [
      "at the end of the gamble",
      { gameState: { name: "Gamble", gambleLost: false, maxGambleWon: true } },
      ["auto-inactive", "collect", "gamble-inactive", "controls-inactive"],
      "",
    ],
    [
      "playing by itself",
      { gameState: { name: "WinShown", winAmount: 900 }, brandedUI: { isAutoPlay: true } },
      ["stop", "in-rotation", "bet-inactive", "controls"],
      "Win: 900",
    ],
    [
      "giving free games",
      {
        gameState: { name: "BonusGameWon" },
        isInBonusGame: true,
        freeGamesState: "start",
        brandedUI: { isSpinButtonActive: false, freeSpinsPlayed: 3, freeSpinsWon: 10, freeGamesTotalWin: 70 },
      },
      ["auto-inactive", "inactive", "bet-inactive", "controls-inactive"],
      "Free game 3 of 10Feature win: 70",
    ],
    [
      "after one free game",
      {
        isInBonusGame: true,
        freeGamesState: "end",
        brandedUI: { freeSpinsPlayed: 1, freeSpinsWon: 1, uiWin: 50 },
      },
      ["start", "glow", "bet-inactive", "controls-inactive"],
      "1 free game playedWin: 50",
    ],
  ])("of a game %s", (_, moment, looks, text) => {
    // A missing look counts as an empty string here, as for the spin button of a game that is
    // loading.
    const console = play(moment);
    expect([console.looks().map((look) => look ?? ""), console.text()]).toEqual([looks, text]);
  });

  it("leaves games alone that have their own controls", () => {
    const { looks, text } = play({ version: { uiType: "classic" } });
    // Neither the buttons nor the message field are rendered for such a game, hence five times
    // undefined. The credits belong to the footer, which is there in both cases.
    expect([...looks(), text()]).toEqual([undefined, undefined, undefined, undefined, undefined]);
    expect(document.querySelector("[class*=credits]")).not.toBeNull();
  });
});

describe("the spin button", () => {
  it("spins at once, hurries a spin that runs, and shows that it did", () => {
    // The second tap falls into a running spin, so it sends a second command and gives the button
    // its inactive look. The mark must not outlive the spin: after another start the button turns
    // with its normal look again.
    const { change, looks } = play();
    tap("#spin-button");
    expect(told).toEqual(["startSpin"]);
    change({ gameState: { name: "Spinning" } });
    tap("#spin-button");
    expect([told.length, looks()[1]]).toEqual([2, "in-rotation-inactive"]);
    change({});
    tap("#spin-button");
    change({ gameState: { name: "Spinning" } });
    expect(looks()[1]).toBe("in-rotation");
  });

  it("spins fast while it is held", () => {
    play();
    point("pointerdown", "#spin-button");
    // Long enough for the press to count as holding. The order of the two commands matters, since
    // turbo has to be on before the spin starts, and letting go must turn it off again.
    act(() => vi.advanceTimersByTime(600));
    expect(told).toEqual(["enableTurboSpin", "startSpin"]);
    point("pointerup", "#spin-button");
    expect(told.slice(2)).toEqual(["disableTurboSpin"]);
  });

  it("listens to the space bar, but not under a popup", () => {
    const { store, change } = play();
    // The key goes to the document and not to a button, so the test doesn't depend on focus. The
    // void keeps the boolean of dispatchEvent from becoming the return value of the act callback.
    const press = () => act(() => void document.dispatchEvent(new KeyboardEvent("keydown", { key: " " })));
    press();
    // The same key now has to collect, because its meaning follows the state of the game.
    change({ gameState: { name: "Gamble", gambleLost: false } });
    press();
    expect(told).toEqual(["startSpin", "collect"]);

    // Under the popup both the key and a tap on the button must do nothing, so the count stays at
    // the two commands from before.
    act(() => void store.dispatch(UiActions.showPopup("game-general-error")));
    press();
    tap("#spin-button");
    expect(told.length).toBe(2);
  });
});

describe("the bet", () => {
  it("is chosen from what the player can afford", () => {
    // With 450 credits the bets up to 400 are active. Higher ones are still in the list, but with
    // an inactive look, so the test filters by class name before it compares.
    const { isBetSelectOpen } = play({ credits: 450 });
    tap("#bet-button");
    settle();
    expect(isBetSelectOpen()).toBe(true);
    const choices = [...document.querySelectorAll("#bet-select button[class*=bet-select]")];
    const isActive = ({ className }: Element) => !className.includes("inactive");
    expect(choices.filter(isActive).map(({ textContent }) => textContent)).toEqual([
      "20",
      "40",
      "100",
      "200",
      "400",
    ]);
    // The tap helper takes a selector, so the second choice, 40, gets an id by which it can be
    // found.
    choices[1]?.setAttribute("id", "choice");
    tap("#choice");
    settle();
    expect([told, isBetSelectOpen()]).toEqual([["setBet 40"], false]);
  });

  it("goes to the highest one at a touch, and from there to the choice", () => {
    // The highest bet that 450 credits can pay is 400, so the first touch sets it without opening
    // the list.
    const { change, isBetSelectOpen } = play({ credits: 450, bet: 100 });
    tap("#max-bet-controls");
    settle();
    expect([told, isBetSelectOpen()]).toEqual([["setBet 400"], false]);
    // The command was caught by the mock, so the test itself has to report the new bet. As 400 is
    // already the highest, the next touch sends nothing more and opens the list.
    change({ credits: 450, bet: 400 });
    tap("#max-bet-controls");
    settle();
    expect([told.length, isBetSelectOpen()]).toEqual([1, true]);
  });

  // A bet between two steps goes down to the lower one, so 150 becomes 100. Below the list it is
  // raised to the lowest, 20, and above it is cut to the highest, 200000. A bet of 100 is in the
  // list, so no command is sent and the first entry is undefined.
  test.each([
    [150, "setBet 100 true"],
    [5, "setBet 20 true"],
    [9_999_999, "setBet 200000 true"],
    [100, undefined],
  ])("of %d, which the game may report, is led to the list", (bet, correction) => {
    play({ bet });
    expect(told[0]).toBe(correction);
  });

  it("can be left as it is by a touch of anything else", () => {
    // Pressing is enough here, without a release. A press on the list's own heading or on the bet
    // controls must leave it open, while one on the spin button closes it.
    const { store, isBetSelectOpen } = play({ ui: { renderBetSelect: true } });
    point("pointerdown", "#bet-select h2");
    point("pointerdown", "#bet-controls");
    expect(isBetSelectOpen()).toBe(true);
    point("pointerdown", "#spin-button");
    expect(isBetSelectOpen()).toBe(false);
    // The list is opened again and then closed by the action alone, without a pointer event in the
    // document.
    act(() => {
      store.dispatch(UiGameSlice.actions.uiGameBetSelectUpdate({ enabled: true }));
      store.dispatch(UiGameSlice.actions.wrapperSlotClicked());
    });
    expect(isBetSelectOpen()).toBe(false);
  });
});

describe("the ways into the shop", () => {
  // Takes the last child of a button because a special deal puts its time label before the icon as
  // soon as the label shows.
  const shown = () =>
    [...document.querySelectorAll("[class*=shop-buttons_buttons] > button > :last-child")].map(
      ({ className }) => className.match(/_([a-z-]+)_[0-9a-f]{4}/)?.[1],
    );

  it("call out to whoever can't pay the bet", () => {
    const { change } = play();
    expect(shown()).toEqual(["hot-deal", "shop"]);
    change({ gameState: { name: "NotEnoughCredits" } });
    expect(shown()).toEqual(["hot-deal", "shop-glow"]);
  });

  it("begin with the player's own deal, whose time shows once the server counts it", async () => {
    // The call is made to fail, so the label can't owe its appearance to a successful answer: it
    // has to wait for the state change further down.
    const setVoucherSeen = vi.spyOn(ApiClient, "setVoucherSeen").mockRejectedValue(new Error());
    const { changeState } = play();
    const label = () => document.querySelector("[class*=shop-buttons_label]")?.textContent;
    // While the voucher is merely assigned, the deal already replaces the daily one but has no
    // label. Showing it must report it as seen exactly once.
    act(() => changeState(withSpecialDeal({ dealTickets: 3 }, VoucherState.ASSIGNED)));
    expect([shown(), label()]).toEqual([["special-deal-tickets", "shop"], undefined]);
    expect(setVoucherSeen).toHaveBeenCalledOnce();
    act(() => changeState(withSpecialDeal({ dealTickets: 3 })));
    // A full day is accepted as well as a day less one second.
    expect(label()).toMatch(/^(23:59:59|24:00:00)/);
  });
});
