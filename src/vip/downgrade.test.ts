// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { selectTooltip } from "#chrome/tooltips/tooltip-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { bringPurchase } from "#shop/purchase/bring-purchase-thunks.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import type { ApiPurchase, PurchaseRecord } from "#shop/shop-records.ts";
import type { VipLevelRecord, VipStatusRecord } from "./vip-records.ts";
import { VipThunks } from "./vip-thunks.ts";
import { wireVip } from "./vip-wiring.ts";

/**
 * In seconds, as the server counts the time until the warning. Timers and dates below multiply it
 * by 1000.
 */
const DAY = 86_400;
/**
 * The place in the list becomes the priority: none 0, bronze 1, silver 2. The cast allows records
 * with just the fields that these tests need.
 */
const levels = (["none", "bronze", "silver"] as const).map(
  (key, priority) => ({ key, priority, points: 100 }) as VipLevelRecord,
);

/**
 * What the mocked server answers. The mock reads it at each call, so a call of have changes the
 * next fetch and nothing that has been fetched before.
 */
let status: VipStatusRecord;
/** The status lasts for another week after its warnings have begun. */
const have = (vipLevelKey: VipStatusRecord["vipLevelKey"], daysUntilWarning: number) => {
  // A negative number means that the warnings have already begun: -3 gives -259200 seconds and an
  // end four days from now.
  status = {
    vipLevelKey,
    points: 0,
    nextBonusCredits: 0,
    nextDowngradeAt: new Date(Date.now() + 1000 * DAY * (daysUntilWarning + 7)).toISOString(),
    secondsRemainingUntilDowngradeWarning: DAY * daysUntilWarning,
  };
};

// Faked once for the whole file, so the clock that one test moves forward stays there for the
// next. That does no harm as long as dates are reckoned from Date.now().
vi.useFakeTimers();
beforeEach(() => {
  // Stored values are what one start of the app hands to the next, so each test must begin without
  // them.
  localStorage.clear();
  // Both answers are set anew for each test, so an override such as the rejected levels in the
  // last one doesn't last.
  vi.spyOn(ApiClient, "fetchVipLevels").mockResolvedValue({ levels });
  vi.spyOn(ApiClient, "fetchVipStatus").mockImplementation(async () => ({ status }));
});

/** Opens the app anew, and gives what it tells by itself. */
function open() {
  // The middleware writes values to storage and the restore below reads them, which makes a second
  // call of open act like a restart of the app. The restore has to come before the status is
  // fetched, because the warnings depend on when the last one was shown.
  const store = createAppStore([persistenceMiddleware]);
  const told = () => [...popupTypesAsList(store.getState())];
  store.dispatch(restoreStoredState("afterLogin"));
  return { ...store, told };
}

/** Settles when the server has told the status. */
async function start() {
  // Levels and status are both fetched, since nothing is told while the current level is unknown.
  const app = open();
  await app.dispatch(VipThunks.fetchLevelsAndStatus());
  return app;
}

it("warns once in each term, as soon as its last week begins", async () => {
  // 0.01 days are 864 seconds, so the warning isn't due at the start.
  have("silver", 0.01);
  const { dispatch, told } = await start();
  // From here on the warning has to come from the wiring, as no further fetch happens before the
  // clock moves.
  wireVip(dispatch);
  expect(told()).toEqual([]);
  await vi.advanceTimersByTimeAsync(0.01 * DAY * 1000);
  expect(told()).toEqual(["vip-downgrade-warning"]);
  dispatch(UiActions.hidePopup("vip-downgrade-warning"));

  // Three days into the same term. The warning was closed a moment ago, which is later than the
  // beginning of the term's last week, so neither a fetch nor a restart tells it again.
  have("silver", -3);
  await dispatch(VipThunks.fetchStatus());
  expect(told()).toEqual([]);
  expect((await start()).told()).toEqual([]);

  // A purchase has prolonged the status, and the new term is near its end.
  vi.setSystemTime(Date.now() + 30 * DAY * 1000);
  // The warnings of this term began a day ago. Even with the day of tolerance, the warning shown
  // 30 days earlier is older than that, so a new one is due.
  have("silver", -1);
  expect((await start()).told()).toEqual(["vip-downgrade-warning"]);
  // The fake timers are shared with the tests that follow, so the countdown must not be left
  // running.
  CountdownRegistry.clear("VIP_DOWNGRADE");
});

it("points to the warning once more, from the day after on", async () => {
  // The reminder is a tooltip, not a popup, and so is read from the tooltip state.
  const reminder = ({ getState }: Awaited<ReturnType<typeof start>>) =>
    selectTooltip(getState()).get("forcedData")?.type;
  have("silver", -1);
  const { dispatch } = await start();
  dispatch(UiActions.hidePopup("vip-downgrade-warning"));
  // The warning has only just been closed, and the reminder waits until it is more than a day old.
  expect(reminder(await start())).toBe(undefined);

  vi.setSystemTime(Date.now() + 1.5 * DAY * 1000);
  // One day before plus the 1.5 days that have passed: still the same term, so the popup stays
  // away and only the tooltip comes.
  have("silver", -2.5);
  const nextDay = await start();
  expect([nextDay.told(), reminder(nextDay)]).toEqual([[], "VIP_DOWNGRADE_WARNING"]);
  // Hiding the tooltip is what counts as seen. The next start stays silent although the term is
  // still ending.
  nextDay.dispatch(tooltipHide("VIP_DOWNGRADE_WARNING"));
  expect(reminder(await start())).toBe(undefined);
});

it("tells of a fall until the player has seen it, also one that happened while the app was closed", async () => {
  // The first start remembers silver as the known status, against which later ones are compared.
  have("silver", 20);
  expect((await start()).told()).toEqual([]);
  have("bronze", 20);
  expect((await start()).told()).toEqual(["vip-downgrade-confirm"]);
  // Started again without closing the message: silver is still the known status, so the fall is
  // told once more.
  const { dispatch, told } = await start();
  expect(told()).toEqual(["vip-downgrade-confirm"]);
  // Closing the message settles the fall, and the next start has nothing to tell.
  dispatch(UiActions.hidePopup("vip-downgrade-confirm"));
  expect((await start()).told()).toEqual([]);
});

it("takes a message back that isn't true any more", async () => {
  have("silver", -3);
  const { dispatch, told } = await start();
  expect(told()).toEqual(["vip-downgrade-warning"]);
  // The fall replaces the warning, which now speaks of a status that is gone.
  have("bronze", 23);
  await dispatch(VipThunks.fetchStatus());
  expect(told()).toEqual(["vip-downgrade-confirm"]);
  // Back at silver, the player is no longer below the known status, and the next warning is 23
  // days away. Both messages are untrue, so the open one is withdrawn.
  have("silver", 23);
  await dispatch(VipThunks.fetchStatus());
  expect(told()).toEqual([]);
});

it("takes no answer for a fall that is older than what a purchase has brought", async () => {
  have("bronze", 20);
  const { dispatch, told } = await start();
  // Keeps the bronze answer itself, because have puts a new object into status.
  const before = status;
  // Replaced by the mock below with a function that lets the held answer through.
  let answerLate = () => {};
  vi.mocked(ApiClient.fetchVipStatus).mockImplementationOnce(
    () => new Promise((resolve) => (answerLate = () => resolve({ status: before }))),
  );
  // This call must come first to take the one-time mock. The fetch after it gets silver at once
  // and overtakes it.
  const late = dispatch(VipThunks.fetchStatus());
  have("silver", 20);
  await dispatch(VipThunks.fetchStatus());
  // Bronze arrives after silver. Were it taken, the player would seem to have fallen.
  answerLate();
  await late;
  expect(told()).toEqual([]);
});

// Each row holds the status before the purchase, the one after it and the expected messages. The
// title shows only the first two.
it.each<[known: VipStatusKey, VipStatusKey, string[]]>([
  ["bronze", "bronze", []],
  ["bronze", "silver", ["vip-level-up"]],
  ["silver", "bronze", ["vip-downgrade-confirm"]],
])("knows from before the start whether a purchase has lifted the player: %s, %s", async (...statuses) => {
  const [known, now, news] = statuses;
  have(known, 20);
  // This start only leaves the known status in storage. The store opened next hasn't fetched any
  // status when the purchase begins.
  await start();
  const { dispatch, told } = open();
  const purchase = { reference: "one", purchasableType: "coinpack" } as ApiPurchase;
  vi.spyOn(ApiClient, "completePurchase").mockImplementation(async () => {
    // The new status reaches the store before the purchase is answered, so the state alone can't
    // tell what it was before. Only the stored one can.
    have(now, 20);
    // The server tells it before it answers.
    await dispatch(VipThunks.fetchLevelsAndStatus());
    return { purchase, user: {} };
  });
  await dispatch(bringPurchase("one"));
  // A purchase may open other popups, which don't matter here.
  expect(told().filter((type) => type.startsWith("vip"))).toEqual(news);
});

it("tells of a rise until the player has read it, though the app has begun again over the thanks", async () => {
  have("bronze", 20);
  const { dispatch } = await start();
  const purchase = { reference: "one", purchasableType: "coinpack" } as PurchaseRecord;
  // The app is left without closing anything. The status stays bronze on both starts, so the
  // message below can come only from the remembered rise.
  dispatch(shopPurchaseSuccess({ purchase, user: {}, vipLevelChanged: true }));
  const { dispatch: dispatchLater, told } = await start();
  expect(told()).toEqual(["vip-level-up"]);
  // Closing the popup marks the rise as read, and the last start shows that this is stored too.
  dispatchLater(UiActions.hidePopup("vip-level-up"));
  expect((await start()).told()).toEqual([]);
});

it("has nothing to warn of for who isn't a VIP, nor before the levels are known, but knows the status", async () => {
  // The days alone would call for a warning, but "none" is no VIP status that could end.
  have("none", -1);
  expect((await start()).told()).toEqual([]);
  // Without levels there is no current level, so the notice gives up early. The status must still
  // reach the store, though the other fetch has failed.
  vi.spyOn(ApiClient, "fetchVipLevels").mockRejectedValue(new ApiError("silence", 0, {}, true));
  have("silver", -1);
  const { told, getState } = await start();
  expect([told(), getState().get("vip").get("status")?.vipLevelKey]).toEqual([[], "silver"]);
});
