/** Recipes tell what a bonus from a voucher is for, some of them with a story. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { bonusRecipeArchive, bonusRecipeReceive } from "../bonus-actions.ts";
import { mapApiBonusRecipe } from "../promotion-records.ts";

const fetchBonusRecipe =
  (bonusRecipeId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { bonusRecipe } = await ApiClient.fetchBonusRecipe(bonusRecipeId);
    const { display } = selectSystem(getState());
    dispatch(bonusRecipeReceive({ bonusRecipe: mapApiBonusRecipe(bonusRecipe, display?.imageFactor) }));
  };

export const BonusRecipes = {
  fetchBonusRecipe,
  /** Its story has been told. */
  archiveBonusRecipe: (bonusRecipeId: number) => bonusRecipeArchive({ bonusRecipeId }),
};
