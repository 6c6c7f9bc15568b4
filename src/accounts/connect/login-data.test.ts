/*
 * Logs in to a real game server, cuts the first answer to the profiles request, and expects the
 * profiles in the store all the same.
 */
import { expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { createAppStore } from "#core/store/store.ts";
import { startGameServer } from "#server/listen.ts";
import { fetchLoginData } from "./login-data.ts";
import { areProfilesKnown } from "./profiles-state.ts";

it("asks once more for what the lobby can do without, when an answer got lost", async () => {
  const server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const device = { deviceIdentifier: "phone", platform: "browser", properties, locale: "en" } as const;
  ApiClient.setAuthenticationToken((await ApiClient.loginWithDeviceIdentifier(device)).authenticationToken);

  server.control.disturb("GET v2/profiles", { cut: true, times: 1 });
  const { dispatch, getState } = createAppStore([]);
  await dispatch(fetchLoginData());
  // `fetchLoginData` resolves without waiting for the profiles, which are among its `further`
  // fetches, so the test has to poll until the repeated request is through.
  await vi.waitFor(() => expect(areProfilesKnown(getState())).toBe(true), 20_000);
  await server.stop();
});
