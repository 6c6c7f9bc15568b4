/*
 * Runs the Facebook sign-in against a fake phone plugin whose answers each test lays down. Every
 * test opens its own phone, which loads the modules afresh, because the session lives in a module
 * variable and would otherwise leak from one test into the next. The tests then drive the SDK and
 * look at the kept session, the kind of error, or the plugin calls that were recorded.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "#device/fake-bridge.ts";
import type { FacebookPlugin } from "#device/sign-in-plugins.ts";

/**
 * The kind is the position of the callback to call: 0 for success, 1 for failure. The value is
 * what that callback receives.
 */
type Answer = Partial<Record<"login" | "getLoginStatus" | "logout", [kind: 0 | 1, value?: unknown]>>;

const signedIn = (userID: string) => ({
  status: "connected",
  authResponse: { userID, accessToken: `token of ${userID}` },
});

/** A phone whose plugin answers so; what it isn't told to answer stays open. */
async function openPhone(answers: Answer) {
  // Both this and the stubbed mode must come before the imports below, as the service is chosen
  // while its module loads.
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  const called: string[] = [];
  const answer =
    (name: keyof Answer) =>
    (...values: unknown[]) => {
      called.push(name);
      // Read at the time of the call, so a test can change its answers after the phone is open.
      const [kind, value] = answers[name] ?? [];
      // Login has a list before its callbacks and the others don't. With login([], onAnswer,
      // onFailure) the filter leaves [onAnswer, onFailure], and kind 1 picks onFailure.
      const callbacks = values.filter((each) => typeof each === "function");
      if (kind !== undefined) callbacks[kind]?.(value);
    };
  const plugin = {
    login: answer("login"),
    getLoginStatus: answer("getLoginStatus"),
    logout: answer("logout"),
  };
  installFakeBridge({ facebook: plugin as unknown as FacebookPlugin });
  const { FacebookSdk } = await import("./facebook-sdk.ts");
  // Imported after the reset as well, so that it is the same instance on which the fresh SDK
  // listens.
  const { deviceEvents } = await import("#device/device-events.ts");
  return { sdk: FacebookSdk, deviceEvents, called };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it.each([
  [{ error_code: "4201" }, { name: "UserCancelledError" }],
  [
    { error_code: 190, error_message: "expired" },
    { name: "FacebookError", message: "expired", errorCode: 190 },
  ],
  [{ message: "no network" }, { name: "FacebookError", message: "no network" }],
  [{ odd: 1 }, { name: "FacebookError", message: '{"odd":1}' }],
  ["broken", { name: "FacebookError", message: "broken" }],
])("tells by the failure %o how the sign-in has ended", async (failure, error) => {
  const { sdk } = await openPhone({ login: [1, failure] });
  await expect(sdk.loginWithFacebookSdk()).rejects.toMatchObject(error);
});

it("knows the player until another answer says otherwise", async () => {
  const answers: Answer = { login: [0, signedIn("ada")] };
  const { sdk } = await openPhone(answers);
  await sdk.loginWithFacebookSdk();
  expect([sdk.getFacebookUserId(), sdk.getFacebookAccessToken()]).toEqual(["ada", "token of ada"]);
  answers.login = [0, { status: "not_authorized" }];
  await expect(sdk.loginWithFacebookSdk()).rejects.toThrow();
  expect(sdk.getFacebookUserId()).toBeUndefined();
});

it("takes it as a no when the player comes back to the app and no answer follows", async () => {
  const { sdk, deviceEvents } = await openPhone({});
  // The expectation is attached before the clock moves, so the rejection is already handled when
  // it comes.
  const login = expect(sdk.loginWithFacebookSdk()).rejects.toMatchObject({ name: "UserCancelledError" });
  deviceEvents.emit("APP_RESUME");
  await vi.advanceTimersByTimeAsync(7000);
  await login;
});

it.each([
  ["ada", []],
  [undefined, []],
  ["grace", ["logout"]],
])("with the account of %s open, does %j to ada's sign-in", async (facebookId, done) => {
  const { sdk, called } = await openPhone({ getLoginStatus: [0, signedIn("ada")], logout: [0] });
  await sdk.initializeFacebookSdk();
  // The second call finds a session and returns early, which is why getLoginStatus is expected
  // just once.
  await sdk.initializeFacebookSdk();
  await sdk.logoutFacebookIfDifferentUser(facebookId);
  expect(called).toEqual(["getLoginStatus", ...done]);
});
