/*
 * Follows the public VIP status through a real store, from the toggle over the delayed update to
 * the server call. Fake timers stand in for the waiting, and `wireSettings` has to come first,
 * since it connects the named timer with the store. The steps build on each other: each starts
 * from the status that the one before has left.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { SystemThunks } from "#app/system/system-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { hasPublicVipLevel, togglePublicVipLevel } from "./public-vip-level-thunks.ts";
import { wireSettings } from "./settings-wiring.ts";

vi.useFakeTimers();

it("tells the server what a burst of changes has come to, and takes back what it refuses", async () => {
  const send = vi.spyOn(ApiClient, "updatePublicVipLevel").mockResolvedValue(undefined);
  const { dispatch, getState } = createAppStore([]);
  wireSettings(dispatch);
  const toggle = async (times: number) => {
    for (let count = 0; count < times; count++) dispatch(togglePublicVipLevel());
    // Long enough for the postponed update to run. The line after it waits for modules that are
    // loaded on demand.
    await vi.advanceTimersByTimeAsync(4000);
    await vi.dynamicImportSettled();
  };
  await toggle(2);
  expect(send).not.toHaveBeenCalled();
  // From false three toggles lead to true, and one call carries the result.
  await toggle(3);
  expect(send.mock.calls).toEqual([[true]]);

  send.mockRejectedValue(new ApiError("", 0));
  await toggle(1);
  // The toggle had made it false. The refusal brings back true.
  expect(hasPublicVipLevel(getState())).toBe(true);
  expect(popupTypesAsList(getState()).toArray()).toEqual(["unexpected-error"]);

  // The player puts the phone away, and it may end the app.
  dispatch(BootupSlice.actions.complete());
  dispatch(togglePublicVipLevel());
  // The clock isn't moved this time, so it is the pause that sends the waiting update.
  dispatch(SystemThunks.appPause());
  await vi.dynamicImportSettled();
  expect(send).toHaveBeenLastCalledWith(false);
});
