/*
 * Ties the shop to what happens outside it: transactions from the store, a game that closes and
 * countdowns that run out each lead to a dispatched thunk. The shop's initializers and the voucher
 * code are handed over as functions that import their module when called, so wiring the shop
 * doesn't load them.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { handOverVouchers, updateAvailabilities } from "./availabilities/availabilities-thunks.ts";
import { listenToStore } from "./providers/native-store-transactions.ts";
import { EarlierPurchases } from "./purchase/earlier-purchases-thunks.ts";
import { handOverShops } from "./purchase/reinitialize-shop-thunks.ts";
import { UserVouchers } from "./vouchers/user-vouchers-thunks.ts";

export const wireShop: Wire = (dispatch) => {
  listenToStore((transaction) => dispatch(EarlierPurchases.receive(transaction)));
  GameWrapper.on("GAME_CLOSE", () => dispatch(EarlierPurchases.find()));
  // The import sits inside the function, so the variants load at the first call; later calls get
  // the module that is already there.
  handOverShops(async () => (await import("./variants/shop-initializers.ts")).shopInitializers);
  handOverVouchers(async () => {
    const { createUserVoucherForAvailabilities } = await import("./vouchers/offered-vouchers-thunks.ts");
    await dispatch(createUserVoucherForAvailabilities());
  });
  CountdownRegistry.onComplete("AVAILABILITIES", () => dispatch(updateAvailabilities()));
  CountdownRegistry.onComplete("SHOP_PROMOTION", () => {
    import("./shop-promotion-thunks.ts").then(
      ({ ShopPromotionActions }) => dispatch(ShopPromotionActions.fetchShopPromotion()),
      // It has come with the promotion itself, so this doesn't happen.
      () => {},
    );
  });
  CountdownRegistry.onComplete("VOUCHERS", () => dispatch(UserVouchers.updateTime()));
};
