// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import { piggyBankFill } from "#shop/shop-actions.ts";
import type { PiggyBankRecord } from "#shop/shop-records.ts";
import { show, tap } from "../page-fixture.tsx";
import { PiggyBankIcon } from "./piggy-bank-icon.tsx";

const piggyBank: PiggyBankRecord = {
  id: 1,
  amount: 4.99,
  currency: "EUR",
  identifier: "piggy_bank",
  vipPoints: 50,
  savedCredits: 0,
  maxCredits: 1000,
  enabled: true,
};

/**
 * Renders the icon over a store that holds the given bank, or none for null, and hands back the
 * page with a spy on the store.
 */
function showIcon(saved: PiggyBankRecord | null) {
  const { store } = createFreeStore((state) => state.update("shop", (shop) => shop.set("piggyBank", saved)));
  // The spy has to be there before the icon renders, so that the icon gets the spied `dispatch`.
  const dispatch = vi.spyOn(store, "dispatch");
  const { page } = show(
    <Provider store={store}>
      <PiggyBankIcon />
    </Provider>,
  );
  return { page, dispatch };
}

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = "";
});
afterEach(() => vi.useRealTimers());

// The bank counts as full only from `maxCredits` on: 999 of 1000 still has the default look, and
// so has a player without a bank.
it.each([
  { saved: null, look: "piggy-bank-default" },
  { saved: { ...piggyBank, savedCredits: 999 }, look: "piggy-bank-default" },
  { saved: { ...piggyBank, savedCredits: 1000 }, look: "piggy-bank-full" },
])("shows $look and opens the piggy bank", ({ saved, look }) => {
  const { page, dispatch } = showIcon(saved);
  // The underscores on both sides make the whole class name match, not just its beginning.
  expect(page.querySelector("[role=button]")?.className).toContain(`_${look}_`);
  tap("[role=button]");
  // Runs any timers the tap has left, so that an action that comes late counts too.
  vi.runAllTimers();
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(UiActions.showOverlay("piggy-bank"));
});

it("plays its film once for all that has come into the bank, also while it was out of sight", () => {
  const { store } = createFreeStore((state) => state);
  store.dispatch(piggyBankFill());
  store.dispatch(piggyBankFill());
  const { page } = show(
    <Provider store={store}>
      <PiggyBankIcon />
    </Provider>,
  );
  const film = page.querySelector("[class*=animation-container] > *");
  const isPlaying = () => !film?.className.includes("animation-hide");
  // The first round covers two fills from before the icon was there, which make one film. The fill
  // at the end of that round has to start the film again for the second.
  for (let time = 0; time < 2; time++) {
    expect(isPlaying()).toBe(true);
    // The test's page knows this event by its old name.
    act(() => film?.dispatchEvent(new Event("webkitAnimationEnd", { bubbles: true })));
    expect(isPlaying()).toBe(false);
    act(() => void store.dispatch(piggyBankFill()));
  }
});
