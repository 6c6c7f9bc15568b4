// @vitest-environment jsdom
import { configureStore } from "@reduxjs/toolkit";
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { PiggyBankRecord } from "#core/data/shop-records.ts";
import { handleRealtimeMessage } from "#core/realtime/realtime-events.ts";
import { rootReducer } from "#core/store/root-reducer.ts";
import { overlayShow } from "#overlays/ui-actions.ts";
import { show, tap } from "../page-fixture.tsx";
import { PiggyBankIcon } from "./piggy-bank-icon.tsx";

const started = rootReducer(undefined, { type: "START" });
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

let opened: string[] = [];
function showIcon(saved: PiggyBankRecord | null) {
  const state = started.set("shop", started.get("shop").set("piggyBank", saved));
  const store = configureStore({
    reducer: (_, action) => {
      if (overlayShow.match(action)) opened.push(action.payload.type);
      return state;
    },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  return show(
    <Provider store={store}>
      <PiggyBankIcon />
    </Provider>,
  );
}

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = "";
  opened = [];
});
afterEach(() => vi.useRealTimers());

it.each([
  { saved: null, look: "piggy-bank-default", overlay: "piggy-bank" },
  { saved: { ...piggyBank, savedCredits: 999 }, look: "piggy-bank-default", overlay: "piggy-bank" },
  { saved: { ...piggyBank, savedCredits: 1000 }, look: "piggy-bank-full", overlay: "piggy-bank-full" },
])("shows $look and opens $overlay", ({ saved, look, overlay }) => {
  const { page } = showIcon(saved);
  expect(page.querySelector("[role=button]")?.className).toContain(`_${look}_`);
  tap("[role=button]");
  vi.runAllTimers();
  expect(opened).toEqual([overlay]);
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
