/*
 * Describes the shop's requests to the game server: each entry gives the method, the path, the
 * parameters and a check for the fields that its answer needs. Reading goes through `sendRequest`,
 * except for game discounts, which can be answered from a cached response; the POST requests go
 * through `sendUntilHeard`. No state is kept here. Answers are passed on in the server's shape,
 * and the `mapApi…` functions of the records turn them into what the store holds.
 */
import { path, returnCachedResponseIfAvailable, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isNullable, isOptional, isRecordOf } from "#core/utils/shapes.ts";
import type {
  ApiAvailability,
  ApiHotDeal,
  ApiShopPromotion,
  ApiSpecialDeal,
  ApiUserVoucher,
  CoinpackRecord,
  GameDiscountRecord,
  PiggyBankRecord,
} from "./shop-records.ts";

/** The one in which the player's store sells; the game server chooses when it isn't known yet. */
type Currency = string | undefined;

export const shopApi = {
  // The type argument of `isList` is gone at run time, so it can't make the check look for the
  // fields of a `CoinpackRecord`.
  fetchCoinpacks: (currency: Currency) =>
    sendRequest("GET", path`v2/coinpacks`, { currency }, { coinpacks: isList<CoinpackRecord> }),

  // Only `coinpack` is checked. The promotion is optional in `ApiHotDeal`, so a deal without one
  // is a valid answer.
  fetchHotDeal: (currency: Currency) =>
    sendRequest<ApiHotDeal>("GET", path`v2/hot_deal`, { currency }, { coinpack: isRecordOf }),

  fetchPiggyBank: (currency: Currency) =>
    sendRequest("GET", path`v2/piggy_bank`, { currency }, { piggyBank: isRecordOf<PiggyBankRecord> }),

  fetchSpecialDeal: (specialDealId: number, currency: Currency) =>
    sendRequest<ApiSpecialDeal>(
      "GET",
      path`v2/special_deals/${specialDealId}`,
      { currency },
      { specialDeal: isRecordOf },
    ),

  /** Asks only when the discount has changed since it was last fetched. */
  fetchGameDiscounts: (gameDiscountId: number, currency: Currency, lastUpdatedAt?: string | null) =>
    returnCachedResponseIfAvailable({
      endpoint: path`v2/game_discounts/${gameDiscountId}`,
      query: { currency },
      lastUpdatedAt,
      needs: { gameDiscount: isRecordOf<GameDiscountRecord> },
    }),

  /** The theme of the shop. Between two promotions there is none. */
  fetchShopPromotion: () =>
    sendRequest(
      "GET",
      path`v2/shop_promotions/current`,
      {},
      {
        shopPromotion: isNullable(isRecordOf<ApiShopPromotion["shopPromotion"]>),
        availability: isOptional(isNullable(isRecordOf<{ endingAt?: string | null }>)),
      },
    ),

  fetchAvailabilities: () =>
    sendRequest("GET", path`v2/availabilities`, {}, { availabilities: isList<ApiAvailability> }),

  // `expiresAt` is still a text in these; `mapApiUserVoucher` makes milliseconds of it.
  fetchUserVouchers: () =>
    sendRequest("GET", path`v2/user_vouchers`, {}, { userVouchers: isList<ApiUserVoucher> }),

  createUserVoucherFromCode: (bonusCode: string) =>
    sendUntilHeard(
      "POST",
      path`v2/user_vouchers`,
      { bonusCode },
      { userVoucher: isRecordOf<ApiUserVoucher> },
    ),

  /** The player's own one of a voucher that is there for everybody. */
  createUserVoucherFromId: (voucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/vouchers/${voucherId}/user_vouchers`,
      {},
      { userVoucher: isRecordOf<ApiUserVoucher> },
    ),

  // Wants the `id` of the player's own voucher, not its `voucherId`. For a voucher with `id` 8 and
  // `voucherId` 2 the path ends in `user_vouchers/8/seen`.
  setVoucherSeen: (userVoucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/user_vouchers/${userVoucherId}/seen`,
      {},
      { userVoucher: isRecordOf<ApiUserVoucher> },
    ),
};
