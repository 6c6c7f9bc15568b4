import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import {
  shopPurchaseCancelled,
  shopPurchasePaymentDetailsCancelled,
  shopPurchaseStart,
  shopPurchaseSuccess,
} from "./purchase/purchase-actions.ts";
import { shopInitializeStart } from "./shop-actions.ts";

interface BreakingPiggyBank {
  /** The piggy bank is on the screen while it is paid for, and breaks when it is. */
  animationState?: "render" | "show";
  /** What was paid has raised the player's VIP level; the player hears of it once the piggy bank has gone. */
  showVipLevelUp: boolean;
}

const intact: BreakingPiggyBank = { showVipLevelUp: false };

const initialState = Map<{ piggyBank: BreakingPiggyBank }>({ piggyBank: intact });

export const uiShopReducer = immutableReducer(initialState, (on) => {
  on(shopInitializeStart, (ui, { shopType }) =>
    shopType === "PIGGY_BANK" ? ui.set("piggyBank", intact) : ui,
  );
  on(shopPurchaseStart, (ui, { origin }) =>
    origin === "shop-piggy-bank"
      ? ui.update("piggyBank", (piggyBank) => ({ ...piggyBank, animationState: "render" }))
      : ui,
  );
  on(shopPurchaseSuccess, (ui, { origin, vipLevelChanged }) =>
    origin === "shop-piggy-bank"
      ? ui.update("piggyBank", ({ showVipLevelUp }) => ({
          animationState: "show",
          showVipLevelUp: showVipLevelUp || vipLevelChanged,
        }))
      : ui,
  );
  on([shopPurchaseCancelled, shopPurchasePaymentDetailsCancelled], (ui) => ui.set("piggyBank", intact));
});
