// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { wait } from "#core/time/wait.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { AppList } from "./app-list.tsx";

/**
 * Callback of the observer made last, kept so that a test can report an intersection by hand. It
 * stays undefined as long as no observer has been made.
 */
let watch: IntersectionObserverCallback | undefined;
vi.stubGlobal(
  "IntersectionObserver",
  class {
    constructor(callback: IntersectionObserverCallback) {
      watch = callback;
    }
    observe() {}
    disconnect() {}
  },
);
// Time stands still unless a test moves it, so the delays of 100 and 300 ms below are exact.
vi.useFakeTimers();

/**
 * The records carry no userLinked, so choosing one takes the way of an app that isn't linked yet.
 * appsOf(1) gives one app with id 0 and externalId "M0".
 */
const appsOf = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: index, name: `App ${index}`, externalId: `M${index}` }));

const levelOf = (key: VipStatusKey, priority: number): VipLevelRecord => ({
  key,
  priority,
  points: 10,
  freeGames: false,
  cashBackPercent: 0,
  timedBonusIntervalMinutes: 60,
  timedBonusMaxFriends: 5,
});
const statusOf = (vipLevelKey: VipStatusKey) => ({
  status: { vipLevelKey, points: 0, nextBonusCredits: 0 },
});
const fetchLevels = vi.spyOn(ApiClient, "fetchVipLevels");
const fetchStatus = vi.spyOn(ApiClient, "fetchVipStatus");

let store: ReturnType<typeof createAppStore>;
let page: HTMLElement;

// Each test gets a new store, made after localStorage is emptied, so that ids noted by one test
// can't reach the next. The default player has the status "none" and is no VIP.
beforeEach(() => {
  document.body.replaceChildren();
  localStorage.clear();
  watch = undefined;
  fetchLevels.mockResolvedValue({ levels: [levelOf("none", 0), levelOf("gold", 1)] });
  fetchStatus.mockResolvedValue(statusOf("none"));
  store = createAppStore([persistenceMiddleware]);
});

/**
 * The overlay has to be open in the store as well as drawn on the page: openPartnerApp looks for
 * it there and leads nowhere without it.
 */
const open = (count: number) => {
  store.dispatch(UiActions.showOverlay("partner-apps"));
  page = show(
    <Provider store={store}>
      <AppList partnerApps={appsOf(count)} />
    </Provider>,
  ).page;
};

it("turns its pages by arrows only when there are more than five apps, and dims the one that leads nowhere", () => {
  open(5);
  // With five apps there are no arrows and no observer either, hence the undefined.
  expect([page.querySelectorAll("[class*=left], [class*=right]").length, watch]).toEqual([0, undefined]);
  open(6);
  const start = page.querySelector("[class*=start]");
  const entry = { target: start, isIntersecting: true } as IntersectionObserverEntry;
  // Reports the marker at the start as visible. The list then stands at its beginning, so only the
  // left arrow is dimmed.
  act(() => watch?.([entry], {} as IntersectionObserver));
  expect(page.querySelectorAll("[class*=left-dimmed]")).toHaveLength(1);
  expect(page.querySelectorAll("[class*=right-dimmed]")).toHaveLength(0);
});

const tapApp = () => {
  tap("[class*=item] > [role=button]");
  return act(() => vi.advanceTimersByTimeAsync(100));
};

it("shares no VIP status before the player is asked, though it comes only with the tap", async () => {
  const fetchLink = vi.spyOn(ApiClient, "fetchPartnerAppLink");
  // Fails once only. The first tap therefore leaves the status unknown and brings the error, while
  // the second loads "gold" and brings the question.
  fetchLevels.mockRejectedValueOnce(new Error());
  fetchStatus.mockResolvedValue(statusOf("gold"));
  open(1);
  for (const popup of ["unexpected-error", "vip-share-confirm"]) {
    await tapApp();
    expect(popupTypesAsList(store.getState())).toContain(popup);
  }
  expect(fetchLink).not.toHaveBeenCalled();
});

it("leads to an app once, however often it is tapped, and remembers it", async () => {
  const leadTo = vi.fn();
  const openAhead = vi.spyOn(UrlOpener, "openAhead").mockReturnValue(leadTo);
  vi.spyOn(ApiClient, "fetchPartnerAppLink").mockImplementation(async () => {
    await wait(300);
    return { linkUrl: "https://partner/app" };
  });
  open(1);
  await tapApp();
  // The second tap falls 100 ms after the first, while the link is still on its way for 300 ms. It
  // must not open another window.
  await tapApp();
  await act(() => vi.advanceTimersByTimeAsync(300));
  expect(openAhead).toHaveBeenCalledOnce();
  expect(leadTo.mock.calls).toEqual([["https://partner/app"]]);
  expect(localStorage.getItem("OUTGOING_MIRN_REQUESTS")).toBe('["M0"]');

  // The first wish is over by now, so the tap starts a new one. The rejected request is caught and
  // ends in the general error, as this player has no VIP status to share.
  vi.spyOn(ApiClient, "fetchPartnerAppLink").mockRejectedValue(new Error());
  await tapApp();
  expect([...popupTypesAsList(store.getState())]).toEqual(["unexpected-error"]);
});

it("leads nobody away who has gone on before the answer came", async () => {
  const leadTo = vi.fn();
  vi.spyOn(UrlOpener, "openAhead").mockReturnValue(leadTo);
  vi.spyOn(ApiClient, "fetchPartnerAppLink").mockImplementation(async () => {
    await wait(300);
    return { linkUrl: "https://partner/app" };
  });
  open(1);
  await tapApp();
  store.dispatch(UiActions.hideOverlay("partner-apps"));
  await act(() => vi.advanceTimersByTimeAsync(300));
  // One call without an address: the window opened ahead is still dealt with, but goes to no app.
  // Nothing is stored either, as the id is noted only after the check of the overlay.
  expect(leadTo.mock.calls).toEqual([[]]);
  expect(localStorage.getItem("OUTGOING_MIRN_REQUESTS")).toBeNull();
});
