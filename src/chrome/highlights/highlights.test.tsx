// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { highlightGameShow } from "#lobby/state/game-highlight-actions.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { show } from "#ui-kit/page-fixture.tsx";
import { HighlightLayer } from "./highlight-layer.tsx";
import { HighlightsSlice, selectCurrent } from "./highlights-state.ts";
import { WithHighlight } from "./with-highlight.tsx";

// Time moves only where the helpers dispatch and tap advance it.
vi.useFakeTimers();
const { show: highlight } = HighlightsSlice.actions;
/**
 * Is called with the type that is current when the button's action runs, which shows the order of
 * the two.
 */
const openProfile = vi.fn();
/**
 * jsdom does no layout and reports empty rectangles, whose middle at 0 would count as out of
 * sight.
 */
const place = vi.spyOn(Element.prototype, "getBoundingClientRect");
let store: ReturnType<typeof createAppStore>;
let leave: () => void;

beforeEach(async () => {
  openProfile.mockReset();
  // The middle lies at 70, 90, well inside the window, so the element can be lifted.
  place.mockReturnValue(new DOMRect(20, 40, 100, 100));
  store = createAppStore([]);
  store.dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  ({ leave } = show(
    <Provider store={store}>
      <WithHighlight type="LOBBY_PROFILE_ITEM" highlightContentComponent={() => <p>This is you</p>}>
        <TouchClick onAction={() => openProfile(selectCurrent(store.getState())?.type)} />
      </WithHighlight>
      <WithHighlight type="LOBBY_GAME" highlightContentComponent={({ message }) => <p>{message}</p>}>
        <b />
      </WithHighlight>
      <HighlightLayer />
    </Provider>,
  ));
});
afterEach(() => leave());

/**
 * Called without actions it merely lets time pass, as the scrolling test does after moving the
 * element.
 */
const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
  act(async () => {
    actions.forEach(store.dispatch);
    // The spotlight draws nothing before useEachFrame has measured the element, so the layer can
    // be looked at only after a wait.
    await vi.advanceTimersByTimeAsync(100);
  });
const layer = () => document.querySelector("#highlightPortal");
/**
 * Searches the layer alone, so the lifted copy is tapped and not the drawing on the page. If
 * nothing matches, no tap happens.
 */
const tap = (selector: string) =>
  act(async () => {
    layer()?.querySelector<HTMLElement>(selector)?.click();
    await vi.advanceTimersByTimeAsync(100);
  });

const closeable = { isCloseableByOuterClick: true };
/**
 * The order matters: the first one dispatched becomes current and the others queue behind it.
 */
const profileTour = [
  highlight({ type: "LOBBY_PROFILE_ITEM", settings: closeable }),
  highlight({ type: "EDIT_USERNAME_BUTTON", settings: { ...closeable, isShownAboveOverlay: true } }),
  highlight({ type: "PLAYER_PROFILE_AVATARS_TAB", settings: closeable }),
];

it("lifts a live element, whose action already meets the next highlight", async () => {
  await dispatch(...profileTour);
  expect(layer()?.textContent).toBe("This is you");
  await tap("button");
  expect(openProfile).toHaveBeenCalledExactlyOnceWith("EDIT_USERNAME_BUTTON");
  // The next stop is current by now, but no element of its type is on this page.
  expect(layer()?.childElementCount).toBe(0);
});

it("ends the whole tour with a tap beside the element, and nothing else", async () => {
  await dispatch(...profileTour, highlight({ type: "LOBBY_GAME", data: { message: "Try me" } }));
  await tap("[class*=blocker]");
  expect(openProfile).not.toHaveBeenCalled();
  // The three profile stops are gone at once; the game belongs to no tour and moves up.
  expect(layer()?.textContent).toBe("Try me");

  // This record has no settings, so a tap beside the element changes nothing.
  await tap("[class*=blocker]");
  expect(layer()?.textContent).toBe("Try me");
});

it("ends the presentation of a game with a tap on its card", async () => {
  await dispatch(
    highlightGameShow({ gameId: 7, enforceHighlight: true }),
    highlight({ type: "LOBBY_GAME", data: { gameId: 7 } }),
  );
  // For LOBBY_GAME the thunk dispatches highlightGameHide instead of hideCurrent, which clears
  // both the queue and the lobby's own highlightGame.
  await tap("b");
  expect(selectCurrent(store.getState())).toBeUndefined();
  expect(selectUi(store.getState()).get("highlightGame")).toEqual({});
});

it("waits while something covers the element", async () => {
  await dispatch(...profileTour, UiActions.showPopup("quit-app"));
  expect(layer()?.childElementCount).toBe(0);
  await dispatch(UiActions.hidePopup("quit-app"));
  expect(layer()?.textContent).toBe("This is you");
  // An overlay hides this stop because its settings lack isShownAboveOverlay; a popup hides a
  // highlight whatever its settings.
  await dispatch(UiActions.showOverlay("user-switch-loader", { loadingText: "…" }));
  expect(layer()?.childElementCount).toBe(0);
});

it("scrolls the element into sight, and leaves the screen alone as long as it isn't there", async () => {
  const scroll = vi.spyOn(Element.prototype, "scrollIntoView");
  // The middle lies at -600 + 50 = -550, left of the window.
  place.mockReturnValue(new DOMRect(-600, 40, 100, 100));
  await dispatch(...profileTour);
  // Exactly one call, on the button of the page: the game isn't current, so its element is not
  // scrolled.
  expect(scroll.mock.contexts).toEqual([document.querySelector("button")]);
  expect(layer()?.childElementCount).toBe(0);
  place.mockReturnValue(new DOMRect(20, 40, 100, 100));
  await dispatch();
  expect(layer()?.textContent).toBe("This is you");
});

it("ends the tour of the profile with the profile, but not with that of somebody else", async () => {
  const current = () => selectCurrent(store.getState())?.type;
  await dispatch(...profileTour, highlight({ type: "LOBBY_GAME" }));
  // The current stop is still the one in the lobby, so the reducer keeps the whole queue.
  await dispatch(UiActions.hideOverlay("player-profile", { userId: 2 }));
  expect(current()).toBe("LOBBY_PROFILE_ITEM");
  await tap("button");
  // After the tap the nickname stop is current, so closing the profile removes it and the avatars
  // stop, which leaves the game.
  await dispatch(UiActions.hideOverlay("player-profile", { userId: 1 }));
  expect(current()).toBe("LOBBY_GAME");
});

it("lifts an element once, however often it is asked to", async () => {
  // Six dispatches leave three records, since a type that is already queued is replaced in its
  // place.
  await dispatch(...profileTour, ...profileTour);
  expect(store.getState().get("highlights")).toHaveLength(3);
});
