/*
 * Runs the tracking thunks against an app store, with the device's answers and the server call
 * replaced by spies. The helper sets up a phone with a status and a prepared answer, and the tests
 * follow the explaining popup, the system's request and the report to the server. The last test
 * does without the store and checks the native device on its own.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { systemPropertiesReceive } from "#core/system/system-actions.ts";
import type {
  Platform,
  SystemPropertiesRecord,
  TrackingAuthorizationStatus,
} from "#core/system/system-records.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { Device } from "../device.ts";
import { installFakeBridge } from "../fake-bridge.ts";
import { AppTrackingAuthorization } from "./app-tracking-thunks.ts";

/**
 * The spies sit on the same Device object that the thunks call, so no module has to be mocked.
 */
const getStatus = vi.spyOn(Device, "getTrackingAuthorizationStatus");
const request = vi.spyOn(Device, "requestIDFAPermission");
/**
 * Echoes the status as the server's record of the device. Once that is in the store, both statuses
 * are equal and nothing more is sent.
 */
const setTrackingStatus = vi
  .spyOn(ApiClient, "setTrackingStatus")
  .mockImplementation(async (id, trackingStatus) => ({ device: { id, trackingStatus } }));

/** The phone's answer as of now; the player gives the other one when asked. */
function phone(platform: Platform, status: TrackingAuthorizationStatus, answer = status) {
  // Reads the parameter at the time of the call, so the answer that a request writes into it shows
  // up in the next reading.
  getStatus.mockImplementation(async () => status);
  request.mockImplementation(async () => {
    status = answer;
  });
  const store = createAppStore([]);
  const properties = { platform, trackingAuthorizationStatus: status } as SystemPropertiesRecord;
  store.dispatch(systemPropertiesReceive({ properties }));
  const user = { id: 7, supportId: "Q7", levelId: 1, credits: 0, tickets: 0 };
  // Without a device id nothing would be reported. The null differs from every status, so the
  // first one known is due to be sent.
  store.dispatch(currentUserReceive({ user, device: { id: 70, trackingStatus: null }, userDevice: {} }));
  return { ...store, popups: () => popupTypesAsList(store.getState()).toArray() };
}

// Clears the recorded calls but keeps the implementations, so setTrackingStatus goes on answering.
beforeEach(() => void vi.clearAllMocks());

it("explains the system's question, and tells the server the answer once", async () => {
  const { dispatch, getState, popups } = phone("ios", "NotDetermined", "Authorized");
  dispatch(AppTrackingAuthorization.showTrackingPopupIfUndetermined());
  expect(popups()).toEqual(["advertising-id-activation"]);
  await dispatch(AppTrackingAuthorization.requestTrackingAuthorization());
  expect(popups()).toEqual([]);
  // The thunk starts the report without awaiting it, so the test has to wait for the store.
  await vi.waitFor(() => expect(selectCurrentUserDevice(getState()).trackingStatus).toBe("Authorized"));
  // Store and server know the answer by now, so this adds neither a report nor a request.
  await dispatch(AppTrackingAuthorization.syncTrackingAuthorizationStatus(true));
  expect(setTrackingStatus).toHaveBeenCalledExactlyOnceWith(70, "Authorized");
});

it("asks players who return to the explanation, and nobody else", async () => {
  const { dispatch, popups } = phone("ios", "NotDetermined");
  // The explanation isn't queued yet, so the flag alone must not lead to a request.
  await dispatch(AppTrackingAuthorization.syncTrackingAuthorizationStatus(true));
  expect(request).not.toHaveBeenCalled();
  dispatch(AppTrackingAuthorization.showTrackingPopupIfUndetermined());
  // The failure is swallowed and the popup closes all the same. The sync that follows within the
  // request runs without the flag, so the status, still NotDetermined, doesn't make it ask again.
  request.mockRejectedValue(new Error("The system can't ask"));
  await dispatch(AppTrackingAuthorization.syncTrackingAuthorizationStatus(true));
  expect(request).toHaveBeenCalledOnce();
  expect(popups()).toEqual([]);
});

it("does nothing where the system doesn't mind", async () => {
  const { dispatch, popups } = phone("android", "NotDetermined");
  dispatch(AppTrackingAuthorization.showTrackingPopupIfUndetermined());
  await dispatch(AppTrackingAuthorization.requestTrackingAuthorization());
  await dispatch(AppTrackingAuthorization.syncTrackingAuthorizationStatus(true));
  expect(popups()).toEqual([]);
  for (const call of [getStatus, request, setTrackingStatus]) expect(call).not.toHaveBeenCalled();
});

it("reports a missing plugin of the phone as a failure that callers can handle", async () => {
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  installFakeBridge({});
  const { nativeDevice } = await import("../runtimes/native-device.ts");
  // It has to be a rejected promise: the thunks put .catch on the result, and an error thrown at
  // once would get past that.
  await expect(nativeDevice.getTrackingAuthorizationStatus()).rejects.toThrow();
  await expect(nativeDevice.requestIDFAPermission()).rejects.toThrow();
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});
