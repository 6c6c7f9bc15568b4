import { path, returnCachedResponseIfAvailable, sendRequest } from "#core/api/request.ts";
import type {
  ApiAvailability,
  ApiHotDeal,
  ApiShopPromotion,
  ApiSpecialDeal,
  ApiUserVoucher,
  CoinpackRecord,
  GameDiscountRecord,
  PiggyBankRecord,
} from "#core/data/shop-records.ts";

/** The one in which the player's store sells; the game server chooses when it isn't known yet. */
type Currency = string | undefined;

export const shopApi = {
  fetchCoinpacks: (currency: Currency) =>
    sendRequest<{ coinpacks: CoinpackRecord[] }>("GET", path`v2/coinpacks`, { currency }),

  fetchHotDeal: (currency: Currency) => sendRequest<ApiHotDeal>("GET", path`v2/hot_deal`, { currency }),

  fetchPiggyBank: (currency: Currency) =>
    sendRequest<{ piggyBank: PiggyBankRecord }>("GET", path`v2/piggy_bank`, { currency }),

  fetchSpecialDeal: (specialDealId: number, currency: Currency) =>
    sendRequest<ApiSpecialDeal>("GET", path`v2/special_deals/${specialDealId}`, { currency }),

  /** Asks only when the discount has changed since it was last fetched. */
  fetchGameDiscounts: (gameDiscountId: number, currency: Currency, lastUpdatedAt?: string | null) =>
    returnCachedResponseIfAvailable<{ gameDiscount: GameDiscountRecord }>({
      endpoint: path`v2/game_discounts/${gameDiscountId}`,
      query: { currency },
      lastUpdatedAt,
    }),

  /** The theme of the shop. Between two promotions there is none. */
  fetchShopPromotion: () =>
    sendRequest<ApiShopPromotion | { shopPromotion: null }>("GET", path`v2/shop_promotions/current`),

  fetchAvailabilities: () =>
    sendRequest<{ availabilities: ApiAvailability[] }>("GET", path`v2/availabilities`),

  fetchUserVouchers: () => sendRequest<{ userVouchers: ApiUserVoucher[] }>("GET", path`v2/user_vouchers`),

  createUserVoucherFromCode: (bonusCode: string) =>
    sendRequest<{ userVoucher: ApiUserVoucher }>("POST", path`v2/user_vouchers`, { bonusCode }),

  /** The player's own one of a voucher that is there for everybody. */
  createUserVoucherFromId: (voucherId: number) =>
    sendRequest<{ userVoucher: ApiUserVoucher }>("POST", path`v2/vouchers/${voucherId}/user_vouchers`),

  setVoucherSeen: (userVoucherId: number) =>
    sendRequest<{ userVoucher: ApiUserVoucher }>("POST", path`v2/user_vouchers/${userVoucherId}/seen`),
};
