/** Things for sale, for tests and the gallery. */
import type { RootState } from "#core/store/root-state.ts";
import { type CoinpackRecord, VoucherState, VoucherTarget } from "./shop-records.ts";

/**
 * `more` is spread last, so it wins over every default: `coinpack("big", { credits: 900 })` has
 * 900 credits and keeps the 10 VIP points. The `id` is 1 unless `more` sets another, so packs in
 * one list share it and are told apart by `identifier`.
 */
export const coinpack = (identifier: string, more: Partial<CoinpackRecord> = {}): CoinpackRecord => ({
  id: 1,
  identifier,
  credits: 1000,
  vipPoints: 10,
  amount: 1.99,
  currency: "EUR",
  ...more,
});

/** For a day, the player has a deal of their own. */
export const withSpecialDeal =
  (deal: Partial<CoinpackRecord>, voucherState: VoucherState = VoucherState.SEEN) =>
  (state: RootState) =>
    state
      .set("specialDeal", new Map([[7, { ...coinpack("deal"), id: 7, credits: undefined, ...deal }]]))
      .update("vouchers", (vouchers) => ({
        ...vouchers,
        entities: new Map([
          [
            1,
            {
              id: 1,
              state: voucherState,
              voucherId: 1,
              expiresAt: Date.now() + 24 * 3600 * 1000,
              target: { id: 7, type: VoucherTarget.SPECIAL_DEAL_COINPACK },
            },
          ],
        ]),
      }));
