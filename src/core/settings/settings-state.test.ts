import { expect, it } from "vitest";
import { type ApiSettings, mapApiSettings } from "#core/data/settings-records.ts";
import { rootReducer } from "#core/store/root-reducer.ts";
import {
  hasValidTeamNameLength,
  hasValidUserNameLength,
  matchesUserNameRegex,
} from "#core/utils/validators.ts";
import { isHighrollerBundlesFeatureEnabled, isHighrollerFeatureEnabled } from "./feature-flags-state.ts";
import { settingsReceive } from "./settings-actions.ts";
import { isUpdateRecommended, isUpdateRequired, selectSettings } from "./settings-state.ts";

const started = rootReducer(undefined, { type: "START" });
const sent: ApiSettings = {
  application: { friendLimit: 50, androidLowestVersionAllowed: "9.9", androidNewestVersionAvailable: "10.1" },
  userNameValidation: {},
  teamNameValidation: {},
  teamMissions: { minLevel: 5 },
  slotTour: { maximumSpendableTicketSteps: [5, 10], minimumUserLevel: 3 },
  screenshotPinwall: { maxScreenshotsPerUser: 20 },
  highroller: { level1SpinLimit: 10, level2SpinLimit: 20, level3SpinLimit: 30 },
};
const receive = (settings: Partial<ApiSettings>) =>
  rootReducer(started, settingsReceive({ settings: mapApiSettings({ ...sent, ...settings }, "android") }));

it("compares the app's version with the server's by numbers", () => {
  const withVersion = (appVersion: string) =>
    receive({}).update("system", (system) => ({ ...system, appVersion }));
  const judge = (appVersion: string) => [
    isUpdateRequired(withVersion(appVersion)),
    isUpdateRecommended(withVersion(appVersion)),
  ];
  expect(judge("9.8.20")).toEqual([true, true]);
  expect(judge("10.0")).toEqual([false, true]);
  expect(judge("10.1.0")).toEqual([false, false]);
});

it("asks for no update and opens nothing before the settings are there", () => {
  expect(isUpdateRequired(started)).toBe(false);
  expect(selectSettings(started).teamMissions.minLevel).toBe(Infinity);
  expect(isHighrollerFeatureEnabled(started)).toBe(false);
});

it("switches on the high-roller features that the server has tuned", () => {
  const highroller = { ...sent.highroller, welcomeBundleIds: [1] };
  expect(isHighrollerFeatureEnabled(receive({}))).toBe(true);
  expect(isHighrollerBundlesFeatureEnabled(receive({}))).toBe(false);
  expect(isHighrollerBundlesFeatureEnabled(receive({ highroller }))).toBe(true);
});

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
