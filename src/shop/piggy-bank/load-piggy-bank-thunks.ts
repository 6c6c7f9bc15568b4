/** Learns how much is in the piggy bank. */
import { ApiClient } from "#core/api/api-client.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { shopPiggyBankFetchError, shopPiggyBankReceive } from "../shop-actions.ts";
import { mapApiPiggyBank, type PiggyBankRecord } from "../shop-records.ts";
import { isPiggyBankFull } from "../shop-state.ts";

/** The id: the next one is celebrated anew. */
const LAST_SEEN_FULL_PIGGY_BANK = storedKey("LAST_SEEN_FULL_PIGGY_BANK", isNumber);

/** Whoever opens the piggy bank sees for themselves that it is full; elsewhere the player is told once. */
export const fetchPiggyBank =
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

export const loadPiggyBank =
  (shouldTellWhenFull = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(fetchPiggyBank(shouldTellWhenFull));
    } catch {
      dispatch(shopPiggyBankFetchError());
    }
  };
