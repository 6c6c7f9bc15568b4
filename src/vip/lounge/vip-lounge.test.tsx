// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { vipLevelsReceive, vipStatusReceive } from "../vip-actions.ts";
import type { VipLevelRecord, VipStatusRecord } from "../vip-records.ts";
import VipLoungeOverlay from "./vip-lounge-overlay.tsx";

// The texts must be there before any test runs, as the results are compared with English
// sentences.
await I18n.initialize("en");
// The clock stands still as well, and moves only when a test advances it. That keeps the remaining
// times exact enough to be compared as text.
vi.useFakeTimers();
// The tests share one document, so what an earlier one has rendered must go.
beforeEach(() => document.body.replaceChildren());

const HOUR = 3600;
const keys = ["none", "bronze", "silver", "gold", "platinum"] as const;
/**
 * None and bronze have no cash back, which makes silver the first level with a monthly bonus. The
 * cast allows for leaving out the fields that don't matter here.
 */
const levels = keys.map(
  (key, priority) =>
    ({ key, priority, points: 100, cashBackPercent: priority < 2 ? 0 : 10 }) as VipLevelRecord,
);

/**
 * Gives the same data twice: to the store, so that the lounge is known from the start, and to the
 * mocked client, so that a load doesn't change it.
 */
async function openLounge(
  vipLevelKey: VipStatusKey,
  more?: Partial<VipStatusRecord>,
  tab: "status" | "benefits" = "status",
) {
  const status = { vipLevelKey, points: 900, nextBonusCredits: 0, ...more };
  vi.spyOn(ApiClient, "fetchVipLevels").mockResolvedValue({ levels });
  vi.spyOn(ApiClient, "fetchVipStatus").mockResolvedValue({ status });
  const store = createAppStore([]);
  store.dispatch(vipLevelsReceive({ levels }));
  store.dispatch(vipStatusReceive({ status }));
  store.dispatch(UiActions.changeNavigationTab({ target: "vipLounge", tab }));
  return showIn(store);
}

/** Settles when the lounge has had its answers. */
async function showIn(store: ReturnType<typeof createAppStore>) {
  const { page } = show(
    <Provider store={store}>
      <VipLoungeOverlay />
    </Provider>,
  );
  // The async variant lets the promises of the mocked requests settle, and act applies the updates
  // that follow from them.
  await act(() => vi.advanceTimersByTimeAsync(100));
  return page;
}

/**
 * The warning begins seven days before the end, so the second field is negative from then on: 77
 * hours left give 77 - 168 = -91 hours, in seconds.
 */
const endingIn = (hours: number) => ({
  nextDowngradeAt: new Date(Date.now() + 1000 * HOUR * hours).toISOString(),
  secondsRemainingUntilDowngradeWarning: HOUR * (hours - 7 * 24),
});

// Each row holds the name of the case, the status, the fields added to it and the whole text of
// the bar. The rows with 24 and with 5 hours lie on either side of the switch from days to a
// countdown.
it.each<[string, VipStatusKey, Partial<VipStatusRecord>, string]>([
  ["three days before the end", "gold", endingIn(3 * 24 + 5), "Buy in the next 3 days to stay VIP Gold"],
  ["a day before the end", "gold", endingIn(24), "Buy in the next 2 days to stay VIP Gold"],
  ["on the last day", "gold", endingIn(5), "Buy once to stay VIP Gold: 05:00:00"],
  ["without a monthly bonus", "bronze", {}, "Become VIP Silver and get a mega Monthly Bonus"],
  ["before the first purchase of a month", "gold", {}, "Buy and get 10% back as a Monthly Bonus"],
  [
    "with a bonus ahead",
    "gold",
    { nextBonusAvailableAt: "2099-01-01", nextBonusCredits: 5000 },
    "Next Monthly Bonus: 5,000",
  ],
])("says what matters most %s", async (_, key, status, text) => {
  const page = await openLounge(key, status);
  expect(page.querySelector("[class*=reminder-bar]")?.textContent).toBe(text);
});

it("compares the levels from the page on which the player stands, and turns to the others", async () => {
  // Platinum is the last of the levels here, so the table must open on a later page than the
  // first.
  const page = await openLounge("platinum", {}, "benefits");
  const badges = () => [...page.querySelectorAll("[class*=table_header] [class*=vip-badge]")].length;
  expect(badges()).toBe(1);
  tap("[class*=left-active]");
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(badges()).toBe(4);
  // The page with four badges is the first one, so there is nowhere left to turn to.
  expect(page.querySelector("[class*=left-disabled]")).not.toBeNull();
});

it("asks again when nobody has told yet who is a VIP", async () => {
  // Unlike in openLounge, the store stays empty and both requests fail. The offer to retry must
  // appear, and the invitation for players without VIP status must not, as nothing is known about
  // the player.
  vi.spyOn(ApiClient, "fetchVipLevels").mockRejectedValue(new Error());
  vi.spyOn(ApiClient, "fetchVipStatus").mockRejectedValue(new Error());
  const page = await showIn(createAppStore([]));
  expect(page.textContent).toContain(t("warning.retry"));
  expect(page.textContent).not.toContain(t("vip.popup.info.novip.title"));
});
