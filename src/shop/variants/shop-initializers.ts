/*
 * Holds, for five shop types, the thunk creator that sets up that shop again, so a caller needs
 * only the type.
 */
import type { ShopInitializers } from "../purchase/reinitialize-shop-thunks.ts";
import { CoinpacksShop } from "./coinpacks-shop-thunks.ts";
import { GameShop } from "./game-shop-thunks.ts";
import { HotDealShop } from "./hot-deal-shop-thunks.ts";
import { PiggyBankShop } from "./piggy-bank-shop-thunks.ts";
import { VipUpgradeShop } from "./vip-upgrade-shop-thunks.ts";

/** After a purchase that was completed outside its shop. */
export const shopInitializers: ShopInitializers = {
  COINPACKS: CoinpacksShop.initializeCoinpacksShop,
  // Passes no game id, whatever arguments the caller gives.
  GAME: () => GameShop.initialize(),
  // HotDealShop serves several shop types, so this one is fixed here.
  HOT_DEAL: () => HotDealShop.initialize("HOT_DEAL"),
  PIGGY_BANK: PiggyBankShop.initializePiggyBankShop,
  VIP_UPGRADE: VipUpgradeShop.initialize,
};
