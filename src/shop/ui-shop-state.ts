import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { overlayHide } from "#overlays/ui-actions.ts";
import {
  shopPurchaseCancelled,
  shopPurchasePaymentDetailsCancelled,
  shopPurchaseStart,
  shopPurchaseSuccess,
} from "./purchase/purchase-actions.ts";
import { piggyBankFill, piggyBankFillSeen, shopInitializeStart } from "./shop-actions.ts";
import type { PurchaseRecord } from "./shop-records.ts";

interface BreakingPiggyBank {
  /** The piggy bank is on the screen while it is paid for, and breaks when it is. */
  animationState?: "render" | "show";
  /** What the broken one has brought. Its successor is there a moment later, and all but empty. */
  payout?: PurchaseRecord;
  /** What was paid has raised the player's VIP level; the player hears of it once the piggy bank has gone. */
  showVipLevelUp: boolean;
}

const intact: BreakingPiggyBank = { showVipLevelUp: false };

const initialState = Map<{
  piggyBank: BreakingPiggyBank;
  /** The player has yet to see that something has gone into the piggy bank. */
  isPiggyBankFilling: boolean;
}>({ piggyBank: intact, isPiggyBankFilling: false });

export const selectIsPiggyBankFilling = (state: RootState) => state.get("uiShop").get("isPiggyBankFilling");

export const uiShopReducer = immutableReducer(initialState, (on) => {
  // Another purchase may set the shop up anew while the player looks at what the piggy bank has brought.
  on(shopInitializeStart, (ui, { shopType }) =>
    shopType === "PIGGY_BANK" && !ui.get("piggyBank").payout ? ui.set("piggyBank", intact) : ui,
  );
  on(shopPurchaseStart, (ui, { origin }) =>
    origin === "shop-piggy-bank"
      ? ui.update("piggyBank", (piggyBank) => ({ ...piggyBank, animationState: "render" }))
      : ui,
  );
  on(shopPurchaseSuccess, (ui, { origin, purchase, vipLevelChanged }) =>
    origin === "shop-piggy-bank"
      ? ui.update("piggyBank", ({ showVipLevelUp }) => ({
          animationState: "show",
          payout: purchase,
          showVipLevelUp: showVipLevelUp || vipLevelChanged,
        }))
      : ui,
  );
  on(overlayHide, (ui, { type }) => (type === "piggy-bank" ? ui.set("piggyBank", intact) : ui));
  on(piggyBankFill, (ui) => ui.set("isPiggyBankFilling", true));
  on(piggyBankFillSeen, (ui) => ui.set("isPiggyBankFilling", false));
  on([shopPurchaseCancelled, shopPurchasePaymentDetailsCancelled], (ui) => ui.set("piggyBank", intact));
});
