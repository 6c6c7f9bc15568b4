// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { selectTooltip } from "../tooltips/tooltip-state.ts";
import { TopBar } from "./top-bar.tsx";

// Has to be done before the tests run, as they find buttons and tags by their translated text.
await I18n.initialize("en");
// Replaces Date along with the timers, so expiry times and countdowns run on one clock, which
// moves on when a test advances it.
vi.useFakeTimers();
// Empties the document, or the bars of earlier tests would stay in it.
beforeEach(() => {
  document.body.innerHTML = "";
});

/**
 * Each call renders the bar over a new store, which the argument prepares before the first render.
 */
function showBar(state: (state: RootState) => RootState) {
  const { store, changeState } = createFreeStore(state);
  const { page } = show(
    <Provider store={store}>
      <TopBar />
    </Provider>,
  );
  // Picks the first button that contains the text. If there is none, nothing is clicked, and the
  // test fails only at its next expectation.
  const tap = async (text: string) => {
    const target = [...page.querySelectorAll<HTMLElement>("[role=button]")].find((button) =>
      button.textContent?.includes(text),
    );
    target?.click();
    await act(() => vi.advanceTimersByTimeAsync(100));
  };
  // Changes from outside go through act, so React has rendered them before the test reads the
  // page.
  return { store, page, tap, changeState: (change: typeof state) => act(() => changeState(change)) };
}

const popups = (state: RootState) =>
  selectUi(state)
    .get("popups")
    .toArray()
    .map(({ type }) => type);

it("offers the hot deal, until a voucher opens a special one, which counts as seen at once", async () => {
  const expiresAt = Date.now() + 3_600_000;
  const voucher = { id: 5, voucherId: 9, target: { id: 7, type: VoucherTarget.SPECIAL_DEAL_TICKET } };
  // The reply repeats the voucher with the state SEEN, standing in for the server.
  const setVoucherSeen = vi.spyOn(ApiClient, "setVoucherSeen").mockResolvedValue({
    userVoucher: { ...voucher, state: VoucherState.SEEN, expiresAt: new Date(expiresAt).toISOString() },
  });
  const { store, page, tap, changeState } = showBar((state) => state);
  await tap(t("topbar.bestdeal"));
  expect(popups(store.getState())).toEqual(["shop-hot-deal"]);

  const deal = { id: 7, identifier: "deal", vipPoints: 0, amount: 5, currency: "EUR", dealTickets: 3 };
  // The deal's key, 7, equals the id in the voucher's target, which is how the two are matched.
  // The voucher is stored under its own id, 5.
  changeState((state) =>
    state.set("specialDeal", new Map([[7, deal]])).update("vouchers", (vouchers) => ({
      ...vouchers,
      entities: new Map([[5, { ...voucher, state: VoucherState.ASSIGNED, expiresAt }]]),
    })),
  );
  await act(() => vi.advanceTimersByTimeAsync(1000));
  // About a second of the hour has passed, so 59:5x is expected, while 01:00:00 allows for a
  // display that hasn't ticked yet. The caption follows without a space.
  expect(page.querySelector("[class*=special-deal-tickets]")?.textContent).toMatch(/^(59:5\d|01:00:00)DEAL$/);
  // The argument is the id 5, not the voucherId 9. Renders caused by the ticking countdown must
  // not report it again.
  expect(setVoucherSeen).toHaveBeenCalledExactlyOnceWith(5);
  await tap(t("topbar.deal"));
  // The hot deal's popup was not closed in between, so only the front of the list is compared.
  expect(popups(store.getState())[0]).toBe("special-deal");
});

it("tells of a new shop level once the level-up is celebrated, and until the shop has been opened", async () => {
  const { store, page, tap, changeState } = showBar((state) =>
    state.set("shopLevelNotification", { pendingLevelId: 20 }),
  );
  const isNew = () => page.textContent?.includes(t("common.new"));
  const setFakeLevelId = (fakeLevelId?: number) =>
    changeState((state) => state.update("ui", (ui) => ui.set("fakeLevelId", fakeLevelId)));
  // A displayed level of 19 holds back the tag for level 20; clearing the override lets it appear.
  setFakeLevelId(19);
  expect(isNew()).toBe(false);
  setFakeLevelId();
  expect(isNew()).toBe(true);
  await tap(t("topbar.purchase"));
  expect(isNew()).toBe(false);
  // The news isn't lost with the tag: opening the shop forces a tooltip about the new level.
  expect(selectTooltip(store.getState()).get("forcedData")?.type).toBe("SHOP_NEW_LEVEL");
  expect(selectUi(store.getState()).get("overlays").first()?.type).toBe("shop");
});

it.each([
  [0, "notification-disabled", ""],
  [3, "notification", "3"],
])("counts %i unread messages", (badgeCount, look, text) => {
  const { page } = showBar((state) => state.set("inbox", { badgeCount }));
  // The underscores match a whole class name, so "notification" doesn't also find
  // "notification-disabled".
  expect(page.querySelector(`[class*=_${look}_]`)?.textContent).toBe(text);
});
