// @vitest-environment jsdom
import { act, type ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { wrapperBonusGameWon, wrapperGameBeforeSpin, wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { HighlightsSlice } from "../highlights/highlights-state.ts";
import { tooltipHide } from "./tooltip-actions.ts";
import { TooltipContainer } from "./tooltip-container.tsx";
import { TooltipPosition } from "./tooltip-position.tsx";
import { selectTooltip } from "./tooltip-state.ts";
import { TooltipActions } from "./tooltip-thunks.ts";

// The tests compare with translated texts, so these have to be loaded first.
await I18n.initialize("en");
// From here on time moves only when a test advances it, which makes the delays before a tooltip
// closes exact.
vi.useFakeTimers();

let store: ReturnType<typeof createAppStore>;
let screen: ReturnType<typeof show>;

/**
 * Reads `store` when it is called, and so gets the one made for the current test.
 */
const draw = (anchors: ReactNode) => (
  <Provider store={store}>
    {anchors}
    <TooltipContainer />
  </Provider>
);

// Storage is emptied before the new store is made, so that no tooltip seen in one test counts as
// seen in the next.
beforeEach(() => {
  document.body.innerHTML = "";
  localStorage.clear();
  // With this middleware, changes also reach `localStorage`, where one of the tests looks for
  // them.
  store = createAppStore([persistenceMiddleware]);
  store.dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  screen = show(draw(null));
});

/**
 * Wrapped in `act`, so that React has rendered what the timers changed before a test looks at the
 * page.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * Replaces the places drawn before: those no longer among the anchors leave the store.
 */
const see = async (anchors: ReactNode) => {
  screen.render(draw(anchors));
  await pass(100);
};
/**
 * All actions go out before any time passes, so a test sees their joint result.
 */
const dispatch = async (...actions: Parameters<typeof store.dispatch>[0][]) => {
  actions.forEach(store.dispatch);
  await pass(100);
};
/**
 * Ends a touch, anywhere on the page unless an element is given. The event bubbles, as the
 * listeners may sit further up. The wait outlasts the 25 ms by which `hide` is put off. With null
 * nothing is dispatched, and time just passes.
 */
const release = async (element: Element | null | undefined = document.body) => {
  element?.dispatchEvent(new PointerEvent("pointerup", { bubbles: true }));
  await pass(100);
};
/**
 * The anchors in these tests hold no text of their own, so whatever is found here comes from a
 * tooltip.
 */
const text = () => screen.page.textContent;
const seen = () => selectTooltip(store.getState()).get("seen").toArray();

// Hiding comes first, as it marks the type as seen but also drops any request; the request after
// it must win all the same. Drawing another type in the same spot keeps the component and changes
// its props, so the cleanup has to remove the old place. That also ends the request, and the place
// shows nothing when it comes back.
it("keeps a tooltip that is asked for until its place appears, and takes it away with the place", async () => {
  await dispatch(tooltipHide("SHOP_NEW_LEVEL"), TooltipActions.show("SHOP_NEW_LEVEL"));
  expect(text()).toBe("");
  await see(<TooltipPosition type="SHOP_NEW_LEVEL" />);
  expect(text()).toBe(t("shop.tooltip.newLevel"));
  await see(<TooltipPosition type="MYSTERY" />);
  expect(text()).toBe("");
  await see(<TooltipPosition type="SHOP_NEW_LEVEL" />);
  expect(text()).toBe("");
  expect(selectTooltip(store.getState()).get("registeredPositions").keySeq().toArray()).toEqual([
    "SHOP_NEW_LEVEL",
  ]);
});

it("shows what a tap asks for, each place with its own words, until the next touch ends", async () => {
  await see(
    ["Ada", "Bob"].map((name, index) => (
      <TooltipPosition key={name} type="FRIENDS_LIST_INACTIVE_POKED" index={index} data={{ name }}>
        <i />
      </TooltipPosition>
    )),
  );
  // `click()` sends no pointerup, so a tooltip that is still open isn't closed by the next tap but
  // replaced.
  const tap = async (name: string, place: number) => {
    screen.page.querySelectorAll("i")[place]?.click();
    await pass(100);
    expect(text()).toContain(`As soon as ${name} plays`);
  };
  // Begins with the second place, which would fail if the type's first place were taken whatever
  // the index.
  await tap("Bob", 1);
  await tap("Ada", 0);
  await release();
  expect(text()).toBe("");
  // By now the type counts as seen, which must not matter to a tooltip that is asked for.
  await tap("Ada", 0);
});

const LEAGUE_HINT = "overlays.teamLeagues.divisionOverview.header.tooltip.firstContribution";

// Both places are on the page, so an overlay holds their hints back. Afterwards the order of
// `AUTOMATIC_TOOLTIP_TYPES` decides: the league hint comes first, though its place is drawn
// second. Each release marks one hint as seen and makes way for the next.
it("gives hints by itself, one at a time, once and for all, and not while something covers their place", async () => {
  const openScreen = vi.fn();
  const covering = { loadingText: "…" };
  // Its place may never come.
  await dispatch(TooltipActions.show("SPECIAL_TOUR"));
  // Opened before the places are drawn, as a hint would otherwise show at once.
  await dispatch(UiActions.showOverlay("user-switch-loader", covering));
  await see(
    <>
      <TooltipPosition type="VIP_BONUS_READY" />
      <TooltipPosition type="TEAM_LEAGUE_FIRST_CONTRIBUTION">
        <i onClick={openScreen} />
      </TooltipPosition>
    </>,
  );
  expect(text()).toBe("");
  await dispatch(UiActions.hideOverlay("user-switch-loader", covering));
  expect(text()).toContain(t(`${LEAGUE_HINT}.headline`));
  await release();
  expect(text()).toBe(t("lobby.tooltip.vip.monthlyBonus"));
  await release();
  expect(text()).toBe("");

  // A place with an automatic hint has no tap handler of its own. The click reaches the button
  // once and doesn't bring the hint back.
  screen.page.querySelector("i")?.click();
  await pass(100);
  expect([openScreen.mock.calls.length, text()]).toEqual([1, ""]);
  expect(JSON.parse(localStorage.TOOLTIPS_SEEN)).toEqual([
    "TEAM_LEAGUE_FIRST_CONTRIBUTION",
    "VIP_BONUS_READY",
  ]);
});

// The first release comes 500 ms after drawing and must not close the tooltip; the second comes at
// 1200 ms and must.
it("stays for a moment when it comes while the player is busy", async () => {
  await see(<TooltipPosition type="TEAM_MISSIONS_FIRST_CONTRIBUTION" />);
  await pass(400);
  await release();
  expect(text()).toContain(t("overlays.teamMissionsOverview.mission.header.tooltip.congratulation"));
  await pass(600);
  await release();
  expect(text()).toBe("");
});

// Three ways to answer the lesson, all of which must count as having read it.
it.each([
  ["touch inside the game", () => gameWrapperEvents.emit("SLOT_CLICKED")],
  ["spin by a key inside the game", () => gameWrapperEvents.emit("SPIN", { totalBet: 50 })],
  ["key", () => document.dispatchEvent(new KeyboardEvent("keydown", { key: " " }))],
])("teaches how to spin, until a %s, and leaves the next lesson for after the spin", async (_, answer) => {
  await see(
    <>
      <TooltipPosition type="GAME_START_BUTTON" />
      <TooltipPosition type="GAME_MAX_BET_BUTTON" />
    </>,
  );
  expect(text()).toContain(t("game.spin.tooltip.title"));
  // Called outside `act`, and the 25 ms after it are just enough for the delayed hide to fire. The
  // spin thus arrives before React is sure to have drawn the change.
  answer();
  // The spin may come before the lesson has gone from the screen.
  vi.advanceTimersByTime(25);
  gameWrapperEvents.emit("SPIN", { totalBet: 50 });
  await pass(100);
  // The second lesson has its place too, but is neither shown nor marked as seen: it must wait
  // until the spin is over.
  expect([text(), seen()]).toEqual(["", ["GAME_START_BUTTON"]]);
});

// The start button isn't drawn, so its lesson can't come first. The first spin leaves the lesson
// on the screen, even after two seconds, and the second takes it away.
it("lets a lesson that comes with a spin go with the next one", async () => {
  await dispatch(wrapperGameBeforeSpin({ balance: 100 }));
  await see(<TooltipPosition type="GAME_MAX_BET_BUTTON" />);
  for (const isThere of [true, false]) {
    gameWrapperEvents.emit("SPIN", { totalBet: 50 });
    await pass(2000);
    expect(text()).toBe(isThere ? t("game.maxBet.tooltip") : "");
  }
});

// A visible highlight holds back every tooltip outside popups, lessons in a game included.
// Entering a game has to end that, though nobody has dismissed the highlight.
it("doesn't keep a lesson in a game back for what is to be shown in the lobby", async () => {
  await dispatch(HighlightsSlice.actions.show({ type: "HIGHROLLER_LOBBY_FILTER" }));
  await see(<TooltipPosition type="GAME_START_BUTTON" />);
  expect(text()).toBe("");
  // `as const` keeps the origin a literal type, as `enter` is given it through a spread.
  const session = { credits: 0, dateString: "", highrollerLevel: 0, gameStartOrigin: "teamMission" } as const;
  await dispatch(GamePlayActions.enter({ gameId: 7, gameVersionId: 70, ...session }));
  expect(text()).toContain(t("game.spin.tooltip.title"));
});

// The start lesson needs no pause between spins, but free games hold it back as well, since they
// are checked first. The next ordinary spin sets it free.
it("gives no lesson over free games", async () => {
  await dispatch(wrapperBonusGameWon({ shouldPreserveControlsVisibility: false }));
  await see(<TooltipPosition type="GAME_START_BUTTON" />);
  expect(text()).toBe("");
  await dispatch(wrapperSpin({ totalBet: 50 }));
  expect(text()).toContain(t("game.spin.tooltip.title"));
});

// A touch that ends inside the bubble must leave it open, or the id would vanish while it is being
// copied. One on the blocker closes it. The selector matches part of the class name, as CSS
// modules may add to it.
it("lets the support id be copied from its bubble", async () => {
  const data = { supportId: "4711" };
  await see(<TooltipPosition type="TERMS_AND_CONDITIONS_SUPPORT_ID" data={data} />);
  await dispatch(TooltipActions.show("TERMS_AND_CONDITIONS_SUPPORT_ID"));
  await release(screen.page.querySelector("p"));
  expect(text()).toContain("4711");
  await release(screen.page.querySelector("[class*=blocker]"));
  expect(text()).toBe("");
});

// jsdom does no layout, so the place measures zero by zero at the origin. A tap at 0 therefore
// lies on it, and one at 50 beside it.
it("lets a tap on what it points to out of the dark do its usual job, and no other", async () => {
  const openTeams = vi.fn();
  await see(
    <TooltipPosition type="LOBBY_TEAM_UNLOCKED">
      <i onClick={openTeams} />
    </TooltipPosition>,
  );
  const button = screen.page.querySelector("i") as HTMLElement;
  // jsdom has no layout to look a point up in. This finds the button at any point, so a tap at 50
  // that was passed on by mistake would be noticed.
  document.elementFromPoint = () => button;
  // Asks for the tooltip anew, as the tap before has closed it. The click is passed on in a
  // microtask after the darkness has gone, which the wait covers.
  const tapAt = async (clientX: number) => {
    await dispatch(TooltipActions.show("LOBBY_TEAM_UNLOCKED"));
    const darkness = screen.page.querySelector("[class*=blocker-background]");
    darkness?.dispatchEvent(new PointerEvent("pointerup", { bubbles: true, clientX }));
    await pass(100);
    expect(screen.page.querySelector("[class*=blocker-background]")).toBe(null);
  };
  // The tap outside comes first, so that the single call at the end can only stem from the one
  // inside.
  await tapAt(50);
  expect(openTeams).not.toHaveBeenCalled();
  await tapAt(0);
  expect(openTeams).toHaveBeenCalledOnce();
});
