// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { getOverlaySound, Overlays } from "#overlays/overlays.tsx";
import { forcedPageSet, popupHide } from "#overlays/ui-actions.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { getPopupSound } from "./popup-sounds.ts";
import { Popups } from "./popups.tsx";

// Draws the overlays and popups once over a real store and drives them with dispatched actions and
// a faked clock, then looks at titles, blocked touches and sounds. Store, page and spies are
// shared, so tests depend on their order: they mostly hide what they have opened and let 700 ms
// pass, and "user-switch-loader" is left for the test after it to clear. The two tables at the end
// call the sound functions directly. Texts must be loaded before anything is drawn or t is called.
await I18n.initialize("en-US");
// From here on, time moves only as far as pass moves it.
vi.useFakeTimers();
const playSound = vi.spyOn(SoundPlayer, "playAppSound").mockReturnValue();
/**
 * vi.mock is lifted above the imports, so what its factory uses has to be lifted as well.
 */
const loadOverlay = vi.hoisted(() => vi.fn());
const loadGift = vi.hoisted(() => vi.fn());
// The gift has a loader of its own, so that it can be kept waiting apart from the other overlays.
vi.mock("#overlays/overlay-routes.ts", () => ({
  getOverlayModule: (type: string) => (type === "daily-bonus" ? loadGift : loadOverlay),
}));

const store = createAppStore([]);
store.dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
const { page } = show(
  <Provider store={store}>
    <Overlays />
    <Popups />
  </Provider>,
);

const { showPopup, hidePopup, showOverlay } = UiActions;
/**
 * The async variant lets promises settle between timers, and act has React apply the updates
 * before the next expectation.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const dispatch = async (...actions: Parameters<typeof store.dispatch>[0][]) => {
  // The actions follow each other without a wait, so a show and a hide given together reach the
  // page as one change.
  actions.forEach(store.dispatch);
  // These 5 ms count: with a following pass(690) a transition stands at 695 ms, and 20 ms more
  // bring it to 715, just past its end at 700.
  await pass(5);
};
const titles = () => [...page.querySelectorAll("h1")].map((title) => title.textContent);
const takesTouches = () => !page.querySelector("[class*=full-blocker]");
/**
 * Empties the record while reading it, so a call returns what was played since the last one.
 */
const heard = () => playSound.mock.calls.splice(0).flat();

it("lets a popup come and go, and swallows the touches until it has", async () => {
  await dispatch(showPopup("purchase-verifying"));
  expect(heard()).toEqual(["popup"]);
  await pass(690);
  expect(takesTouches()).toBe(false);
  await pass(20);
  expect(takesTouches()).toBe(true);

  await dispatch(hidePopup("purchase-verifying"));
  expect(heard()).toEqual(["popup"]);
  await pass(690);
  // The leaving popup is still drawn at 695 ms, and touches are blocked as long.
  expect([takesTouches(), titles()]).toEqual([false, [t("popups.iapVerifying.title")]]);
  await pass(20);
  expect([takesTouches(), titles()]).toEqual([true, []]);
});

it("takes no key either while a popup comes and goes", async () => {
  const press = () => act(() => page.querySelector("button")?.click());
  const isOpen = () => !store.getState().get("ui").get("popups").isEmpty();
  await dispatch(showPopup("quit-app"));
  // Pressed 5 ms after opening, which must have no effect even when the transition is over.
  press();
  await pass(690);
  expect(isOpen()).toBe(true);
  await pass(20);
  press();
  await pass(60);
  expect(isOpen()).toBe(false);

  // The popup is gone from the store but still leaving on the page, so its button can be pressed
  // again. That press must not send a second popupHide.
  const hide = vi.spyOn(store, "dispatch");
  press();
  await pass(700);
  expect(hide).not.toHaveBeenCalledWith(expect.objectContaining({ type: popupHide.type }));
});

it("lets a popup take another's place at once", async () => {
  await dispatch(showPopup("purchase-verifying"));
  await pass(700);
  heard();
  // The new popup is there before the old one goes, so no leaving is played and nothing blocks the
  // touches.
  await dispatch(showPopup("purchase-error"), hidePopup("purchase-verifying"));
  expect([takesTouches(), titles()]).toEqual([true, [t("popups.iapError.headline")]]);
  expect(heard()).toEqual(["error"]);
  await dispatch(hidePopup("purchase-error"));
  await pass(700);
});

it("lets a new popup wait until the last one has left", async () => {
  await dispatch(showPopup("quit-app"));
  await pass(700);
  await dispatch(hidePopup("quit-app"));
  heard();
  await pass(300);
  await dispatch(showPopup("loading"));
  expect([heard(), titles()]).toEqual([[], [t("popups.quitApp.title")]]);
  // The old popup has been leaving for 310 ms (5 + 300 + 5) and these 400 take it past 700, which
  // lets the waiting one in.
  await pass(400);
  expect([heard(), titles()]).toEqual([["popup"], [t("popups.loading.title")]]);
  await dispatch(hidePopup("loading"));
  await pass(700);
});

it("finds a form again as the player has left it when the line was lost", async () => {
  const choices = () => [...page.querySelectorAll("input")].map(({ checked }) => checked);
  await dispatch(showPopup("report-game-error", { gameId: 1, gameVersionId: undefined }));
  // This popup comes through a real import(), which advancing the clock alone doesn't wait for.
  await act(vi.dynamicImportSettled);
  await pass(700);
  act(() => page.querySelector("input")?.click());
  const chosen = choices();
  expect(chosen).toContain(true);
  await dispatch(showPopup("offline"));
  expect(titles()).toContain(t("popups.offline.title"));
  await dispatch(hidePopup("offline"));
  // The same inputs with the same choices show that the form stayed mounted beneath.
  expect(choices()).toEqual(chosen);
  await dispatch(hidePopup("report-game-error", { gameId: 1, gameVersionId: undefined }));
  await pass(700);
  expect(titles()).toEqual([]);
});

it("lets the player go back from an overlay that doesn't come", async () => {
  loadOverlay.mockReturnValue(new Promise(() => {}));
  await dispatch(showOverlay("shop"));
  await pass(700);
  act(() => page.querySelector("button")?.click());
  await pass(800);
  expect(page.textContent).toBe("");
});

it("offers again what still waits as soon as it can be drawn, though the player has gone on without it", async () => {
  const gift = showOverlay("daily-bonus", { bonusId: 1 });
  CountdownRegistry.onComplete("BONUSES", () => store.dispatch(gift));
  // A placeholder for the type checker, replaced as soon as the promise below is created.
  let arrive = (_: { default: () => string }) => {};
  // All calls get this one promise, so resolving it once serves later attempts too.
  loadGift.mockReturnValue(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  await dispatch(gift);
  await pass(700);
  act(() => page.querySelector("button")?.click());
  await pass(800);
  expect(page.textContent).toBe("");
  arrive({ default: () => "Your gift" });
  await pass(1700);
  expect(page.textContent).toBe("Your gift");
  await dispatch(UiActions.hideOverlay("daily-bonus", { bonusId: 1 }));
  await pass(700);
});

it("asks once more for an overlay that got lost on the way, and takes it away when it can't be fetched", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  loadOverlay.mockRejectedValue(new Error("offline"));
  await dispatch(showOverlay("user-switch-loader"));
  await pass(1900);
  expect(store.getState().get("ui").get("overlays").size).toBe(1);
  // The overlay is still in the store at 1905 ms and is given up by 2105; the next 700 let it
  // leave.
  await pass(200);
  await pass(700);
  expect(store.getState().get("ui").get("overlays").size).toBe(0);
  expect(page.textContent).toContain(t("popups.unexpectedError.description"));

  await dispatch(hidePopup("unexpected-error"));
  await dispatch(showOverlay("user-switch-loader"));
  // The first request has already failed by now, so this answer can only reach the second.
  loadOverlay.mockResolvedValue({ default: () => "Here it is" });
  await pass(2000);
  expect(page.textContent).toContain("Here it is");
});

it("doesn't celebrate a win anew after the screen that has taken its place", async () => {
  const isOpen = () => overlayTypesAsList(store.getState()).includes("big-win");
  await dispatch(UiActions.hideOverlay("user-switch-loader"));
  await pass(700);
  await dispatch(showOverlay("big-win", { step: 1, win: 900 }));
  expect(isOpen()).toBe(true);
  await dispatch(showOverlay("events"));
  expect(isOpen()).toBe(false);
});

it.each([
  [undefined, "shop", "overlay"],
  ["shop", undefined, "overlay"],
  [undefined, "level-up", "level_up"],
  ["level-up", undefined, undefined],
  ["preferences", "shop", undefined],
  [undefined, "shop-game", undefined],
] as const)("from the overlay %s to %s plays %s", (previous, type, sound) => {
  // The rows name the previous type first, while the function takes it second.
  expect(getOverlaySound(type, previous)).toBe(sound);
});

it.each([
  [undefined, "highlight-game", undefined],
  ["highlight-game", undefined, undefined],
  ["highlight-game", "purchase-success", "purchase_success"],
  [undefined, "error-maintenance", "error"],
  ["compensation-bonus", "bonus-claim-success", undefined],
] as const)("from the popup %s to %s plays %s", (previous, type, sound) => {
  // The last row is silent because a popup came before and "bonus-claim-success" isn't among those
  // heard when they take another's place.
  expect(getPopupSound(type, previous)).toBe(sound);
});
