import type { RootState } from "#core/store/root-state.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { ShopSelectors } from "../shop-selectors.ts";

/** The smallest coin pack that takes the player to the next VIP level, or the one that comes nearest to it. */
export function selectVipUpgradeCoinpack(state: RootState): CoinpackRecord | undefined {
  const pointsNeeded = VipSelectors.pointsUntilLevelUp(state) ?? 0;
  const coinpacks = ShopSelectors.validCoinpacks(state).toSorted(
    (one, other) => one.vipPoints - other.vipPoints,
  );
  return coinpacks.find(({ vipPoints }) => vipPoints >= pointsNeeded) ?? coinpacks.at(-1);
}
