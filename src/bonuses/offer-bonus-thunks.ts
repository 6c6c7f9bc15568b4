/** Opens the screen of a bonus that has come, for those that the reactions of the `ui` state don't open. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectBonusRecipeById } from "./bonus-recipes-state.ts";
import { BonusRecipes } from "./bonus-recipes-thunks.ts";
import type { BonusRecord } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";

export const offerBonus =
  (bonus: BonusRecord, footerType?: PopupFooterType): AppThunk<unknown> =>
  (dispatch, getState) => {
    if (!isWaiting(getState(), bonus)) return;
    const data = { bonusId: bonus.id };
    switch (bonus.type) {
      case "level_up":
        return dispatch(UiActions.showOverlay("level-up", data));
      case "mystery":
        return dispatch(UiActions.showOverlay("mystery-bonus", data));
      case "arcade_room":
        return dispatch(UiActions.showPopup("arcade-room-bonus", data));
      case "synchronisation":
        return dispatch(UiActions.showPopup("synchronisation-bonus", data));
      case "recipe":
        return dispatch(offerRecipeBonus(bonus, footerType));
    }
  };

/** It may have been claimed while the code or the recipe was on its way. */
const isWaiting = (state: RootState, { id }: BonusRecord) =>
  selectBonusEntities(state).get(id)?.claimState === "CLAIMABLE";

/** Without its recipe the popup would have nothing to say. */
const offerRecipeBonus =
  (bonus: BonusRecord<"recipe">, footerType?: PopupFooterType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id: bonusId, bonusRecipeId } = bonus;
    const selectRecipe = selectBonusRecipeById(bonusRecipeId);
    if (!selectRecipe(getState())) await dispatch(BonusRecipes.fetchBonusRecipe(bonusRecipeId));
    const recipe = selectRecipe(getState());
    // The player has closed its story.
    if (recipe?.state === "archived" || !isWaiting(getState(), bonus)) return;
    if (recipe?.story) dispatch(UiActions.showPopup("bonus-recipe-story", { bonusId }));
    else dispatch(UiActions.showPopup("recipe-bonus", { bonusId, footerType }));
  };
