// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { show } from "../../page-fixture.tsx";
import { PopupFooter } from "./popup-footer.tsx";
import { shouldShowPopupFooter } from "./popup-footer-selectors.ts";

// Faked before a store or a footer is made, so that the timers they start wait until a test runs
// them.
vi.useFakeTimers();
// The tests tell the buttons apart by their English words, so the texts have to be there before
// the first render.
await I18n.initialize("en");

/**
 * Gives a change of state for a player on this platform whose profiles are known. In the last test
 * the connection with Google is what makes a player registered, and so no guest.
 */
const player =
  (platform: Platform, isGoogleConnected = false) =>
  (state: RootState) =>
    state
      .update("system", (system) => ({ ...system, platform }))
      .update("profiles", (profiles) => ({
        ...profiles,
        areKnown: true,
        googleProfile: isGoogleConnected
          ? { id: 1, type: "google" as const, googleUserId: "g-1" }
          : undefined,
      }));

/**
 * Draws the connect footer with a store of its own. The ways come in the order of the page: the
 * buttons, and also the round Apple control, which is a `div` and is found by the `round` in its
 * class name.
 */
function showConnectFooter(change: (state: RootState) => RootState, showLogin = false) {
  const { store } = createFreeStore(change);
  const { page } = show(
    <Provider store={store}>
      <PopupFooter footerType="CONNECT_PROFILE" showLogin={showLogin} />
    </Provider>,
  );
  const ways = [...page.querySelectorAll<HTMLElement>("button, [class*=round]")];
  return { store, page, ways };
}

// "or" stands only beside exactly one service, which makes two ways with the e-mail: Google and
// e-mail have it, while three ways or the e-mail alone don't. The whole page is searched for it,
// so no other text of the footer may contain these letters.
test.each<[Platform, connected: boolean, ways: string[]]>([
  ["ios", false, ["Apple", "Google", "Email"]],
  ["android", false, ["Google", "Email"]],
  // Apple alone is a round button without words.
  ["ios", true, ["", "Email"]],
  ["android", true, ["Email"]],
])("on %s, connected with Google: %s, one can choose from %j", (platform, isConnected, expected) => {
  const { page, ways } = showConnectFooter(player(platform, isConnected));
  expect(ways.map((way) => way.textContent)).toEqual(expected);
  expect(page.textContent?.includes("or")).toBe(expected.length === 2);
});

// On iOS the first two ways are Apple and Google, and the e-mail is left out. A control acts some
// time after the tap, so the timers have to run before the state is read.
it("confirms a switch of accounts in advance when the player logs in, but never with Google", async () => {
  const { store, ways } = showConnectFooter(player("ios"), true);
  for (const way of ways.slice(0, 2)) act(() => way.click());
  await act(() => vi.runAllTimersAsync());
  const { appleConnect, googleConnect } = store.getState().get("profiles");
  expect([appleConnect.autoConfirmSwitch, googleConnect.autoConfirmSwitch]).toEqual([true, false]);
});

// `CHRISTMAS` stands for a type that only a newer server knows. The cast below gets it past the
// type check, and the answer must be false, not an error.
test.each<[PopupFooterType | "CHRISTMAS", Platform, registered: boolean, shows: boolean]>([
  ["LOGIN_REMINDER", "browser", false, true],
  ["LOGIN_REMINDER", "browser", true, false],
  ["RATE_REMINDER", "android", true, true],
  ["RATE_REMINDER", "browser", true, false],
  ["CHRISTMAS", "android", true, false],
])("the footer %s, on %s and registered: %s, shows: %s", (type, platform, isRegistered, expected) => {
  const { store } = createFreeStore(player(platform, isRegistered));
  expect(shouldShowPopupFooter(type as PopupFooterType, store.getState())).toBe(expected);
});
