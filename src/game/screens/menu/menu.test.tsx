// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, onTestFinished, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { Layer } from "#overlays/screens/covers.tsx";
import { point, show, tap } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import type { UiGameState } from "../ui-game-state.ts";
import { GameCorners } from "./game-corners.tsx";

beforeEach(async () => {
  // The rows are compared by their English texts, so the language has to be loaded before a test
  // renders them.
  await I18n.initialize("en");
  vi.useFakeTimers();
});
afterEach(() => document.body.replaceChildren());

/**
 * The 100 ms let short timers run, such as the one of 0 ms that follows the opening of the menu.
 * They are still too few to end the wait for a second tap, on which the test of the cover relies.
 */
const touch = (selector: string) => {
  tap(selector);
  act(() => vi.advanceTimersByTime(100));
};

/**
 * Renders the real corners over a stand-alone element for the game, in a layer that the menu's
 * cover can block. The display is set by hand because the drawer's behaviour depends on the tablet
 * layout.
 */
function showCorners(moment: Parameters<typeof withGameInPlay>[0], hasTabletLayout = false) {
  const { store } = createFreeStore((state) =>
    withGameInPlay(moment)(state).update("system", (system) => ({
      ...system,
      display: { width: 1280, height: 800, hasTabletLayout } as never,
    })),
  );
  const { leave } = show(
    <Provider store={store}>
      <Layer name="game">
        <i id="game" />
      </Layer>
      <GameCorners />
    </Provider>,
  );
  onTestFinished(leave);
  // `isOpen` reads the store anew at each call, so it can be asked before and after a touch.
  return { store, isOpen: (part: keyof UiGameState) => store.getState().get("uiGame")[part] };
}

/**
 * Opens the menu by its icon and not by state, so each of these tests also goes through the icon's
 * own touch.
 */
function openMenu(moment: Parameters<typeof withGameInPlay>[0]) {
  const { store, isOpen } = showCorners(moment);
  touch("#menu-icon");
  return { store, isShown: () => isOpen("isMenuShown") };
}

/**
 * These rows are in all three cases below, in this order. The other cases put their own rows in
 * between.
 */
const common = ["Sound effects", "Favorite", "Slot info", "Report a problem", "App settings"];

test.each([
  ["a classic game", { supplier: "brassmoor", uiType: "classic" }, false, common],
  [
    "a branded game with a gamble",
    { supplier: "brassmoor", uiType: "branded" },
    true,
    ["Sound effects", "Gamble feature", "Favorite", "Slot info", "Help", "Report a problem", "App settings"],
  ],
  [
    "a game with a menu of its own",
    { supplier: "tessaline_play", uiType: "branded" },
    false,
    ["Sound effects", "Favorite", "Slot settings", "Slot info", "Report a problem", "App settings"],
  ],
] as const)("%s has its own rows, the longer half at the left", (_, version, supportsGambling, names) => {
  openMenu({ version, brandedUI: { supportsGambling } });
  const columns = [...document.querySelectorAll("[class*=columns] > div")];
  // The same rounding as in the menu: five rows give 3 and 2, six give 3 and 3, seven give 4 and
  // 3.
  const half = Math.ceil(names.length / 2);
  expect(columns.map((column) => [...column.children].map(({ textContent }) => textContent))).toEqual([
    names.slice(0, half),
    names.slice(half),
  ]);
});

it("closes when the player touches something else", () => {
  const { isShown } = openMenu({});
  // The heading lies inside the menu, so touching it must not count as outside.
  point("pointerdown", "#game-menu h2");
  expect(isShown()).toBe(true);
  // The icon lies outside the menu but is spared as well. Otherwise the press would close the menu
  // and the tap would open it again.
  touch("#menu-icon");
  expect(isShown()).toBe(false);
  touch("#menu-icon");
  point("pointerdown", "body");
  expect(isShown()).toBe(false);
});

it("keeps touches and keys from the game until it has gone", async () => {
  const { isShown } = openMenu({});
  // A covered layer is inert, and that holds for whatever lies in it. So it is enough to look for
  // an inert ancestor of the game.
  const isGameFree = () => !document.querySelector("#game")?.closest("[inert]");
  expect(isGameFree()).toBe(false);
  // The second one of two quick taps must not spin.
  touch("body");
  expect([isShown(), isGameFree()]).toEqual([false, false]);
  // This is longer than the wait for a second tap, after which the cover goes.
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(isGameFree()).toBe(true);
});

it.each([
  { device: "phone", hasTabletLayout: false, stays: false },
  { device: "tablet", hasTabletLayout: true, stays: true },
])("lets the drawer lie open on a $device while the game goes on: $stays", ({ hasTabletLayout, stays }) => {
  const { isOpen } = showCorners({}, hasTabletLayout);
  const spin = () => act(() => gameWrapperEvents.emit("SPIN", { totalBet: 1 }));
  // Both ways of going on are tried in turn. On a phone the first one closes the drawer, so it is
  // pulled out again for the second; on a tablet it is still open.
  for (const goOn of [spin, () => touch("body")]) {
    if (!isOpen("isDrawerFoldedOut")) touch("[class*=drawer_tab] > *");
    goOn();
    expect(isOpen("isDrawerFoldedOut")).toBe(stays);
  }
});

it("keeps what the drawer brings under the finger from the second of two quick taps on its tab", () => {
  const animate = vi.fn();
  // jsdom has no `animate` on elements, so a mock takes its place on the prototype and is removed
  // when the test ends.
  Object.assign(Element.prototype, { animate });
  onTestFinished(() => void Reflect.deleteProperty(Element.prototype, "animate"));
  showCorners({});
  touch("[class*=drawer_tab] > *");
  // Both keyframes are the same, so touches are off for the whole length of the animation.
  const noTouches = { pointerEvents: ["none", "none"] };
  expect(animate).toHaveBeenCalledExactlyOnceWith(noTouches, expect.any(Number));
  // The contexts are the elements on which `animate` was called. They show that the indicators are
  // spared, not the tab.
  expect(animate.mock.contexts).toEqual([document.querySelector("[class*=drawer_indicators]")]);
});

it("collects what is at stake for a player who switches the gamble off", () => {
  // The spy must be there before the menu renders, because the gamble switch picks up `collect`
  // while rendering.
  const collect = vi.spyOn(GameWrapper, "collect");
  const { store } = openMenu({
    gameState: { name: "Gamble", gambleLost: false },
    brandedUI: { supportsGambling: true },
  });
  const toggle = () => act(() => document.querySelector<HTMLElement>("#gambling")?.click());
  toggle();
  expect([store.getState().get("preferences").gamble, collect.mock.calls.length]).toEqual([false, 1]);
  // Switching on again flips the preference but collects nothing, so the count stays at 1.
  toggle();
  expect([store.getState().get("preferences").gamble, collect.mock.calls.length]).toEqual([true, 1]);
});
