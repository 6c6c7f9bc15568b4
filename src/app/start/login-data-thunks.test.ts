/*
 * Checks against a running game server how the fetching after a login copes with a lost answer. It
 * logs in, cuts one request short, and then counts by path what was sent.
 */
import { expect, it, vi } from "vitest";
import { areProfilesKnown } from "#accounts/connect/profiles-state.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { startGameServer } from "#server/listen.ts";
import { LoginData } from "./login-data-thunks.ts";

it("asks once more for what got lost of the things that the lobby can do without, and for nothing else", async () => {
  const server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const device = { deviceIdentifier: "phone", platform: "browser", properties, locale: "en" } as const;
  ApiClient.setAuthenticationToken((await ApiClient.loginWithDeviceIdentifier(device)).authenticationToken);

  // The spy has no implementation of its own, so requests still reach the server. It is set after
  // the login, whose request stays out of the record.
  const requests = vi.spyOn(globalThis, "fetch");
  const count = (path: string) =>
    requests.mock.calls.filter(([address]) => `${address}`.endsWith(path)).length;
  server.control.disturb("GET v2/profiles", { cut: true, times: 1 });
  const { dispatch, getState } = createAppStore([]);
  await dispatch(LoginData.fetchLoginData());
  // fetchLoginData doesn't wait for its "later" group, so its end doesn't prove that the profiles
  // have arrived.
  await vi.waitFor(() => expect(areProfilesKnown(getState())).toBe(true));
  // Two requests for the profiles are the cut one and its repetition; the undisturbed promotions
  // are asked for once.
  expect([count("v2/profiles"), count("v2/bonus_promotions")]).toEqual([2, 1]);
  await server.stop();
});
