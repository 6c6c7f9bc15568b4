/** The piggy bank: what the player's bets have saved, for a price that doesn't grow with it. */
import type { AppThunk } from "#core/store/root-state.ts";
import { fetchPiggyBank, loadPiggyBank } from "../piggy-bank/load-piggy-bank-thunks.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { buy } from "./buy-thunks.ts";

const initializePiggyBankShop = () =>
  StorePurchaseFlow.initialize(() => fetchPiggyBank(false), { shopType: "PIGGY_BANK" });

const purchasePiggyBank = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const piggyBank = getState().get("shop").get("piggyBank");
  if (!piggyBank) return;
  const isBought = await dispatch(
    buy({ product: piggyBank, origin: "shop-piggy-bank" }, initializePiggyBankShop),
  );
  if (isBought) await dispatch(loadPiggyBank(false));
};

/** It is locked by a purchase that the player has left. */
const cancelPiggyBankPurchase =
  (purchaseReference: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(StorePurchaseFlow.cancelPurchase(purchaseReference));
    await dispatch(initializePiggyBankShop());
  };

export const PiggyBankShop = {
  initializePiggyBankShop,
  loadPiggyBank,
  purchasePiggyBank,
  cancelPiggyBankPurchase,
};
