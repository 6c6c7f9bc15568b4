// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n, t } from "#core/i18n/i18n.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import {
  shopOpenPurchaseReceive,
  shopPurchaseProviderSuccess,
  shopPurchaseStart,
  shopPurchaseSuccess,
} from "../purchase/purchase-actions.ts";
import {
  shopInitializeStart,
  shopInitializeSuccess,
  shopPiggyBankFetchError,
  shopPiggyBankReceive,
} from "../shop-actions.ts";
import type { PiggyBankRecord } from "../shop-records.ts";
import { PiggyBankShop } from "../variants/piggy-bank-shop-thunks.ts";
import PiggyBank from "./piggy-bank.tsx";

// Must come before the calls of t at module level below, which need the texts while the tests are
// still being collected.
await I18n.initialize("en-US");
// Stops after the start action, so that each test decides when the shop becomes ready. The spy
// works because the component calls the function through the PiggyBankShop object.
vi.spyOn(PiggyBankShop, "initializePiggyBankShop").mockReturnValue(async (dispatch) => {
  dispatch(shopInitializeStart({ shopType: "PIGGY_BANK" }));
});
vi.spyOn(SoundPlayer, "playAppSound").mockReturnValue();

/**
 * Half full, enabled and without a minimum, so the offer shows unless a test changes something.
 */
const piggyBank: PiggyBankRecord = {
  id: 1,
  identifier: "piggy_bank_4",
  amount: 3.99,
  currency: "EUR",
  vipPoints: 40,
  savedCredits: 500,
  maxCredits: 1000,
  enabled: true,
};

/**
 * Has the identifier of the piggy bank above and the same reference as the locked record below.
 */
const purchase = {
  reference: "1",
  identifier: piggyBank.identifier,
  purchasableType: "piggy_bank",
  userId: 1,
  amount: 3.99,
  currency: "EUR",
  createdAt: "",
  credits: 500,
  vipPoints: 40,
};
const success = { purchase, origin: "shop-piggy-bank", vipLevelChanged: true, user: {} } as const;

/**
 * Mounts the overlay on a fresh store and then plays the server's part: a record, or a fetch error
 * if none is given. The success has to follow the mount, since the overlay's effect dispatches the
 * start.
 */
function open(record?: PiggyBankRecord) {
  const { store } = createFreeStore((state) => state);
  // act flushes renders and effects, so the page can be read right after a dispatch. With void the
  // callback returns nothing, which keeps act synchronous even for a thunk that returns a promise.
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
  // Can be called again on the same store, which stands for opening the overlay another time.
  const openOverlay = () =>
    show(
      <Provider store={store}>
        <PiggyBank />
      </Provider>,
    ).page;
  const page = openOverlay();
  dispatch(record ? shopPiggyBankReceive({ piggyBank: record }) : shopPiggyBankFetchError());
  dispatch(shopInitializeSuccess({ shopType: "PIGGY_BANK" }));
  const popups = () => popupTypesAsList(store.getState()).toArray();
  const keptPurchases = () => [...store.getState().get("shop").get("continuablePurchases").keys()];
  return { page, dispatch, openOverlay, popups, keptPurchases };
}

const breakNow = t("overlays.piggyBank.breakNow");
const unlock = t("overlays.piggyBank.forceUnlock.button");
const saveOn = t("overlays.piggyBank.minFillLevelRequired", { requiredMinimumFillPercentage: 10 });
const locked = { enabled: false, purchaseReferenceInInitiatedState: "1" };

// Each row gives the changes to the record and the texts they must lead to. 99 of 1000 rounds down
// to 9 percent and 999 to 99, which pins the rounding on both sides.
it.each<[string, Partial<PiggyBankRecord>, string[]]>([
  ["without a minimum", { savedCredits: 0 }, ["0% filled", breakNow]],
  ["just below the minimum", { savedCredits: 99, requiredMinimumFillPercentage: 10 }, ["9% filled", saveOn]],
  ["at the minimum", { savedCredits: 100, requiredMinimumFillPercentage: 10 }, ["10% filled", breakNow]],
  ["that is all but full", { savedCredits: 999 }, ["99% filled", breakNow]],
  ["that can hold nothing", { savedCredits: 0, maxCredits: 0 }, ["0% filled", breakNow]],
  ["with an open purchase", locked, [unlock]],
  ["that only support can unlock", { enabled: false }, []],
])("lets the player break a piggy bank %s, or says why not", (_, changes, texts) => {
  const { page } = open({ ...piggyBank, ...changes });
  for (const text of texts) expect(page.textContent).toContain(text);
  // Checks absence as well: of these three texts, only those in the row may be on the page, and
  // none for the last row.
  for (const text of [breakNow, unlock, saveOn]) {
    expect(page.textContent?.includes(text)).toBe(texts.includes(text));
  }
});

it.each([
  [unlock, locked],
  [breakNow, {}],
])("lets the player complete what was paid, in the place of: %s", (offer, lock) => {
  const { page, dispatch } = open({ ...piggyBank, ...lock });
  // A purchase that is merely open changes nothing here; the success from the provider is what
  // puts the button for completing it in place of the offer.
  dispatch(shopOpenPurchaseReceive({ purchase: { ...purchase, userId: 0 } }));
  expect(page.textContent).toContain(offer);
  dispatch(shopPurchaseProviderSuccess({ purchaseReference: purchase.reference, paymentData: {} }));
  expect(page.textContent).not.toContain(offer);
  expect(page.textContent).toContain(t("popups.openPurchaseOpen.close.close"));
});

it("pays out what was in the piggy bank, though the next one is there already", () => {
  const { page, dispatch, openOverlay } = open(piggyBank);
  dispatch(shopPurchaseStart({ identifier: piggyBank.identifier, origin: "shop-piggy-bank" }));
  expect(page.textContent).toContain(breakNow);
  dispatch(shopPurchaseSuccess(success));
  // The next piggy bank is empty, yet the film must keep the 500 credits of the payout.
  dispatch(shopPiggyBankReceive({ piggyBank: { ...piggyBank, id: 2, savedCredits: 0 } }));
  const film = "&vipPoints=%2B%2040%20VIP%20Points&credits=500";
  const addressIn = (page: HTMLElement) => page.querySelector("iframe")?.src ?? "";
  expect(addressIn(page)).toContain(film);

  // Another overlay has come over it, and gone again, and another purchase has set the shop up anew.
  dispatch(shopInitializeStart({ shopType: "PIGGY_BANK" }));
  // A second mount has no local state from the first, so it must find the payout in the store.
  const pageAfterwards = openOverlay();
  expect(addressIn(pageAfterwards)).toContain(film);

  // It stays so while it leaves; the next time there is a new one.
  dispatch(UiActions.hideOverlay("piggy-bank"));
  // The mounted overlay still holds its own copy of the payout, while the new mount in the next
  // line finds none and shows no film.
  expect(addressIn(pageAfterwards)).toContain(film);
  expect(addressIn(openOverlay())).toBe("");
});

it("keeps the purchase until the player has broken the piggy bank, so that the next start can tell of it", () => {
  const { dispatch, keptPurchases } = open(piggyBank);
  dispatch(shopOpenPurchaseReceive({ purchase }));
  dispatch(shopPurchaseSuccess(success));
  // Success alone doesn't remove the purchase; hiding the overlay does.
  expect(keptPurchases()).toEqual([purchase.reference]);
  dispatch(UiActions.hideOverlay("piggy-bank"));
  expect(keptPurchases()).toEqual([]);
});

it("tells in words what was in the piggy bank when the player can't see it break", () => {
  const { page, dispatch, popups } = open(piggyBank);
  dispatch(shopPurchaseStart({ identifier: piggyBank.identifier, origin: "shop-piggy-bank" }));
  // The film's iframe is there as soon as payment starts. Its window is given as the source, so
  // that the message appears to come from the film.
  const { contentWindow } = page.querySelector("iframe") ?? {};
  // While the player pays there is nothing to tell yet.
  act(() => void window.dispatchEvent(new MessageEvent("message", { data: "ABORT", source: contentWindow })));
  expect(popups()).not.toContain("purchase-success");
  // The abort was remembered, so success now leads straight to the message in words, listed after
  // the new VIP level.
  dispatch(shopPurchaseSuccess(success));
  expect(popups()).toEqual(["vip-level-up", "purchase-success"]);
});

// Without a record, open reports a fetch error and then a ready shop, so this covers READY with no
// piggy bank. The exact match also rules out any other text on the page.
it("says so when nobody knows what is in it", () => {
  expect(open().page.textContent).toBe(t("overlays.piggyBank.error"));
});
