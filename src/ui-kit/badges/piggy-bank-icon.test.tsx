// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { PiggyBankRecord } from "#core/data/shop-records.ts";
import { handleRealtimeMessage } from "#core/realtime/realtime-events.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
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

function showIcon(saved: PiggyBankRecord | null) {
  const { store } = createFreeStore((state) => state.update("shop", (shop) => shop.set("piggyBank", saved)));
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

it.each([
  { saved: null, look: "piggy-bank-default", overlay: "piggy-bank" },
  { saved: { ...piggyBank, savedCredits: 999 }, look: "piggy-bank-default", overlay: "piggy-bank" },
  { saved: { ...piggyBank, savedCredits: 1000 }, look: "piggy-bank-full", overlay: "piggy-bank-full" },
] as const)("shows $look and opens $overlay", ({ saved, look, overlay }) => {
  const { page, dispatch } = showIcon(saved);
  expect(page.querySelector("[role=button]")?.className).toContain(`_${look}_`);
  tap("[role=button]");
  vi.runAllTimers();
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(UiActions.showOverlay(overlay));
});

it("plays its film once each time that something comes into the bank", () => {
  const { page } = showIcon(piggyBank);
  const grow = () =>
    act(() =>
      handleRealtimeMessage({
        event: "game_event_aggregator_updated",
        payload: { target_type: "PiggyBank" },
      }),
    );
  const film = page.querySelector("[class*=animation-container] > *");
  const isPlaying = () => !film?.className.includes("animation-hide");
  // The test's page knows this event by its old name.
  const end = () => act(() => film?.dispatchEvent(new Event("webkitAnimationEnd", { bubbles: true })));
  expect(isPlaying()).toBe(false);
  for (let time = 0; time < 2; time++) {
    grow();
    grow();
    expect(isPlaying()).toBe(true);
    end();
    expect(isPlaying()).toBe(false);
  }
});
