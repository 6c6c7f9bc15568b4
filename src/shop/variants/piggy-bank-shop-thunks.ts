/** The piggy bank: what the player's bets have saved, for a price that doesn't grow with it. */
import { ApiClient } from "#core/api/api-client.ts";
import { mapApiPiggyBank, type PiggyBankRecord } from "#core/data/shop-records.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { shopPiggyBankFetchError, shopPiggyBankReceive } from "../shop-actions.ts";
import { isPiggyBankFull } from "../shop-state.ts";
import { buy } from "./buy-thunks.ts";

/** The id: the next one is celebrated anew. */
const LAST_SEEN_FULL_PIGGY_BANK = storedKey("LAST_SEEN_FULL_PIGGY_BANK", isNumber);

/** Whoever opens the piggy bank sees for themselves that it is full; elsewhere the player is told once. */
const fetchPiggyBank =
  (shouldTellWhenFull: boolean): AppThunk<Promise<PiggyBankRecord[]>> =>
  async (dispatch, getState) => {
    const answer = await ApiClient.fetchPiggyBank(getState().get("shop").get("providerCurrency"));
    const piggyBank = mapApiPiggyBank(answer.piggyBank);
    dispatch(shopPiggyBankReceive({ piggyBank }));
    if (isPiggyBankFull(getState())) {
      const isNews = LocalStore.getNumber(LAST_SEEN_FULL_PIGGY_BANK, undefined) !== piggyBank.id;
      if (shouldTellWhenFull && isNews) dispatch(UiActions.showOverlay("piggy-bank-full"));
      LocalStore.setNumber(LAST_SEEN_FULL_PIGGY_BANK, piggyBank.id);
    }
    return [piggyBank];
  };

const initializePiggyBankShop = () =>
  StorePurchaseFlow.initialize(() => fetchPiggyBank(false), { shopType: "PIGGY_BANK" });

const loadPiggyBank =
  (shouldTellWhenFull = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(fetchPiggyBank(shouldTellWhenFull));
    } catch {
      dispatch(shopPiggyBankFetchError());
    }
  };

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
  (purchaseReference: string): AppThunk =>
  (dispatch) => {
    dispatch(StorePurchaseFlow.cancelPurchase(purchaseReference));
    dispatch(initializePiggyBankShop());
  };

export const PiggyBankShop = {
  initializePiggyBankShop,
  loadPiggyBank,
  purchasePiggyBank,
  cancelPiggyBankPurchase,
};
