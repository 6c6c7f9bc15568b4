// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { point, show, tap } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { GameCorners } from "./game-corners.tsx";

beforeEach(async () => {
  await I18n.initialize("en");
  vi.useFakeTimers();
});
afterEach(() => document.body.replaceChildren());

function openMenu(moment: Parameters<typeof withGameInPlay>[0]) {
  const { store } = createFreeStore(withGameInPlay(moment));
  show(
    <Provider store={store}>
      <GameCorners />
    </Provider>,
  );
  const touch = (selector: string) => {
    tap(selector);
    act(() => vi.advanceTimersByTime(100));
  };
  touch("#menu-icon");
  return { store, touch, isShown: () => store.getState().get("uiGame").isMenuShown };
}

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
  const half = Math.ceil(names.length / 2);
  expect(columns.map((column) => [...column.children].map(({ textContent }) => textContent))).toEqual([
    names.slice(0, half),
    names.slice(half),
  ]);
});

it("closes when the player touches something else", () => {
  const { touch, isShown } = openMenu({});
  point("pointerdown", "#game-menu h2");
  expect(isShown()).toBe(true);
  touch("#menu-icon");
  expect(isShown()).toBe(false);
  touch("#menu-icon");
  point("pointerdown", "body");
  expect(isShown()).toBe(false);
});

it("collects what is at stake for a player who switches the gamble off", () => {
  const collect = vi.spyOn(GameWrapper, "collect");
  const { store } = openMenu({
    gameState: { name: "Gamble", gambleLost: false },
    brandedUI: { supportsGambling: true },
  });
  const toggle = () => act(() => document.querySelector<HTMLElement>("#gambling")?.click());
  toggle();
  expect([store.getState().get("preferences").gamble, collect.mock.calls.length]).toEqual([false, 1]);
  toggle();
  expect([store.getState().get("preferences").gamble, collect.mock.calls.length]).toEqual([true, 1]);
});
