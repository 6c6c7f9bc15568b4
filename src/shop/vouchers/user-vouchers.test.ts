/*
 * Checks how vouchers and the mysteries they open get into the store and leave it, with the
 * answers of ApiClient replaced by spies. One test moves fake time past an expiry, the other holds
 * back a list until a newer change has been stored.
 */
import { afterEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { activeMysteries } from "#bonuses/mysteries/mysteries-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import type { VoucherState } from "../shop-records.ts";
import { wireShop } from "../shop-wiring.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";

afterEach(() => {
  // Later tests need real timers again, even if the one before has failed.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it("brings the mysteries that can be had, each until its voucher ends", async () => {
  vi.useFakeTimers();
  const { dispatch, getState } = createAppStore([]);
  wireShop(dispatch);
  const voucher = (id: number, seconds: number) => ({
    id,
    voucherId: 1,
    state: "ASSIGNED" as const,
    target: { type: "Mystery", id },
    expiresAt: new Date(Date.now() + 1000 * seconds).toISOString(),
  });
  vi.spyOn(ApiClient, "fetchUserVouchers").mockResolvedValue({
    userVouchers: [voucher(1, 60), voucher(2, 600), voucher(3, 600), voucher(4, -60)],
  });
  const fetchMystery = vi.spyOn(ApiClient, "fetchMystery").mockImplementation(async (id) => {
    // Mystery 2 can't be loaded, which must not keep 1 and 3 from coming.
    if (id === 2) throw new ApiError("", 0);
    return { mystery: { id, gameId: id, priority: 1 } };
  });
  const ids = () => activeMysteries(getState()).map(({ id }) => id);

  await dispatch(UserVouchers.fetchUserVouchers());
  expect(ids()).toEqual([1, 3]);
  // Three requests for four vouchers: the fourth ended 60 seconds ago, so its mystery isn't asked
  // for.
  expect(fetchMystery).toHaveBeenCalledTimes(3);
  // Passes the 60 seconds of voucher 1, but not the 600 of voucher 3.
  vi.advanceTimersByTime(61_000);
  expect(ids()).toEqual([3]);
  // Voucher 3 still has a countdown running in the shared registry, which would outlive this test.
  CountdownRegistry.clear("VOUCHERS");
});

it("keeps what has become of a voucher while an older list of them was on its way", async () => {
  const { dispatch, getState } = createAppStore([]);
  const voucher = (state: VoucherState) => ({
    id: 1,
    voucherId: 1,
    state,
    target: { type: "Mystery", id: 7 },
    expiresAt: "2199-01-01",
  });
  const list = { userVouchers: [voucher("ASSIGNED")] };
  vi.spyOn(ApiClient, "fetchMystery").mockResolvedValue({ mystery: { id: 7, gameId: 2, priority: 1 } });
  vi.spyOn(ApiClient, "setVoucherSeen").mockResolvedValue({ userVoucher: voucher("SEEN") });
  const fetchList = vi.spyOn(ApiClient, "fetchUserVouchers").mockResolvedValue(list);
  // Stores the voucher as ASSIGNED, without which setVoucherSeen would do nothing.
  await dispatch(UserVouchers.fetchUserVouchers());

  let answer = (_: typeof list) => {};
  // A promise runs its function at once, so answer is already the real resolve when the request is
  // made.
  fetchList.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // Not awaited: the thunk has noted the vouchers it knows and now waits for the list.
  const fetching = dispatch(UserVouchers.fetchUserVouchers());
  await dispatch(UserVouchers.setVoucherSeen(1));
  // The list still says ASSIGNED while the store says SEEN, and the record has changed since the
  // request, so this entry is dropped.
  answer(list);
  await fetching;
  expect(activeMysteries(getState())).toMatchObject([{ wasVoucherSeen: true }]);
});
