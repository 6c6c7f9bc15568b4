/*
 * Sends settings through the real root reducer and reads them back with the selectors and the name
 * validators. The tests start from a state that has received no settings, so they also show what
 * holds before the server has answered.
 */
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import {
  hasValidTeamNameLength,
  hasValidUserNameLength,
  matchesUserNameRegex,
} from "#core/utils/validators.ts";
import { isHighrollerFeatureEnabled } from "./feature-flags-state.ts";
import { settingsReceive } from "./settings-actions.ts";
import { settingsFixture } from "./settings-fixture.ts";
import { type ApiSettings, mapApiSettings } from "./settings-records.ts";
import { isUpdateRecommended, isUpdateRequired, selectSettings } from "./settings-state.ts";

const started = rootReducer(undefined, { type: "START" });
/**
 * The spread is shallow: a part that a test gives replaces that whole part of the fixture, so
 * fields left out are absent. Being mapped for "android", the settings take their versions from
 * the fields that begin with that word.
 */
const receive = (settings: Partial<ApiSettings>) =>
  rootReducer(
    started,
    settingsReceive({ settings: mapApiSettings({ ...settingsFixture, ...settings }, "android") }),
  );

it("compares the app's version with the server's by numbers", () => {
  const application = {
    friendLimit: 50,
    androidLowestVersionAllowed: "9.9",
    androidNewestVersionAvailable: "10.1",
  };
  const withVersion = (appVersion: string) =>
    receive({ application }).update("system", (system) => ({ ...system, appVersion }));
  const judge = (appVersion: string) => [
    isUpdateRequired(withVersion(appVersion)),
    isUpdateRecommended(withVersion(appVersion)),
  ];
  expect(judge("9.8.20")).toEqual([true, true]);
  // Compared as text, "10.0" would come before "9.9" and the app would be locked out.
  expect(judge("10.0")).toEqual([false, true]);
  // A further ".0" makes no version newer or older: 10.1.0 equals 10.1.
  expect(judge("10.1.0")).toEqual([false, false]);
});

it("asks for no update and opens nothing before the settings are there", () => {
  expect(isUpdateRequired(started)).toBe(false);
  // No level reaches Infinity, so whatever asks for this one stays shut.
  expect(selectSettings(started).teamMissions.minLevel).toBe(Infinity);
  expect(isHighrollerFeatureEnabled(started)).toBe(false);
});

it("keeps the high-roller features as they are when the server says nothing of them", () => {
  const settings = selectSettings(started);
  const featureFlags = { highrollerBundles: false, highrollerLevels: true };
  const switchedOn = rootReducer(started, settingsReceive({ settings, featureFlags }));
  // The second action carries no flags, and must not wipe out those of the first.
  expect(isHighrollerFeatureEnabled(rootReducer(switchedOn, settingsReceive({ settings })))).toBe(true);
});

// A limit of 0 counts as none, so the second row gives the same 2 to 12 as the first. Each row
// tries the lengths on both sides of its two limits, such as 3, 4, 6 and 7 in the last.
it.each([
  [{}, 2, 12],
  [{ minLength: 0, maxLength: 0 }, 2, 12],
  [{ minLength: 4, maxLength: 6 }, 4, 6],
])("accepts names within the limits %j", (limits, shortest, longest) => {
  const state = receive({ userNameValidation: limits, teamNameValidation: limits });
  for (const isValid of [hasValidUserNameLength, hasValidTeamNameLength]) {
    expect(
      [shortest - 1, shortest, longest, longest + 1].map((length) => isValid("x".repeat(length), state)),
    ).toEqual([false, true, true, false]);
  }
});

it("finds the server's pattern anywhere in a name, and accepts all names without one", () => {
  const withPattern = (regex?: string) => receive({ userNameValidation: { regex } });
  expect(matchesUserNameRegex("12 foxes", withPattern("[a-z]"))).toBe(true);
  expect(matchesUserNameRegex("12 foxes", withPattern("^[a-z]+$"))).toBe(false);
  expect(matchesUserNameRegex("12 foxes", withPattern())).toBe(true);
});
