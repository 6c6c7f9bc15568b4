import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { BonusRecipeRecord } from "#core/data/promotion-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { bonusRecipeArchive, bonusRecipeReceive, endsBonus } from "../bonus-actions.ts";

/** Bonuses that vouchers open, with the story and the announcement that lead to them. */
export interface BonusRecipesState {
  entities: Map<number, BonusRecipeRecord>;
}

const initialState: BonusRecipesState = { entities: new Map() };

export const selectBonusRecipeById = (id: number | undefined) => (state: RootState) =>
  id === undefined ? undefined : state.get("bonusRecipes").entities.get(id);

export const bonusRecipesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(bonusRecipeReceive, (state, { payload }) => {
      state.entities.set(payload.bonusRecipe.id, payload.bonusRecipe);
    })
    .addMatcher(isAnyOf(endsBonus, bonusRecipeArchive), ({ entities }, { payload: { bonusRecipeId } }) => {
      const recipe = bonusRecipeId === undefined ? undefined : entities.get(bonusRecipeId);
      if (recipe) recipe.state = "archived";
    });
});
