// @vitest-environment jsdom
import { beforeEach, expect, it } from "vitest";
import { createAppStore } from "#core/store/store.ts";
import { PreferencesSlice } from "#game/session/preferences-state.ts";
import { LocalStore } from "./local-store.ts";
import { persistenceMiddleware } from "./persistence-middleware.ts";

beforeEach(() => localStorage.clear());

it("stores what the action has made of the state", () => {
  // Nothing is restored first, so the toggle starts from the initial preferences, where gamble is
  // on. The middleware runs its tables before dispatch returns, so there is nothing to wait for.
  createAppStore([persistenceMiddleware]).dispatch(PreferencesSlice.actions.toggle({ key: "gamble" }));
  expect(LocalStore.getObject("PREFERENCES", undefined)).toMatchObject({ gamble: false, vibration: true });
});
