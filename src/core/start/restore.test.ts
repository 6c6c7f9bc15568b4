// @vitest-environment jsdom
import { expect, it } from "vitest";
import { LocalStore } from "#core/storage/local-store.ts";
import { persistenceMiddleware } from "#core/storage/persistence-middleware.ts";
import { createAppStore } from "#core/store/store.ts";
import { PreferencesSlice } from "#game/session/preferences-state.ts";
import { restoreStoredState } from "./restore.ts";

// The stored JSON has only two of the four preferences, so the other two can come only from the
// slice's own initial values.
it("keeps what the player has set in an earlier run, when something else is set in this one", () => {
  // From a version that didn't know all of today's preferences.
  localStorage.setItem("PREFERENCES", JSON.stringify({ soundEffects: false, gamble: true }));
  const { dispatch } = createAppStore([persistenceMiddleware]);
  // This has to come before the toggle: the toggle's write would otherwise start from the initial
  // state and lose the stored soundEffects: false.
  dispatch(restoreStoredState("beforeFirstScreen"));
  dispatch(PreferencesSlice.actions.toggle({ key: "gamble" }));
  expect(LocalStore.getObject("PREFERENCES", undefined)).toEqual({
    soundEffects: false,
    vibration: true,
    gamble: false,
    bigWinAnimation: true,
  });
});
