/*
 * Keeps the recipes by id, together with the state that says how far the player has come with
 * each. A recipe starts in the state it is received with, turns "active" when a bonus of type
 * "recipe" that names it comes, and "archived" when that bonus ends or the recipe itself is
 * archived.
 */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { bonusReceive, bonusRecipeArchive, bonusRecipeReceive, endsBonus } from "../bonus-actions.ts";
import type { BonusRecipeRecord } from "../promotion-records.ts";

/** Bonuses that vouchers open, with the story and the announcement that lead to them. */
export interface BonusRecipesState {
  entities: Map<number, BonusRecipeRecord>;
}

/**
 * Immer drafts a Map only once enableMapSet has been called; the changes in place below rely on
 * it.
 */
const initialState: BonusRecipesState = { entities: new Map() };

export const selectBonusRecipeById = (id: number | undefined) => (state: RootState) =>
  id === undefined ? undefined : state.get("bonusRecipes").entities.get(id);

export const bonusRecipesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(bonusRecipeReceive, ({ entities }, { payload: { bonusRecipe } }) => {
      // What the player has had invites nobody again, unless its bonus comes again.
      const { state } = entities.get(bonusRecipe.id) ?? bonusRecipe;
      // All but the state is replaced: a recipe archived here and received again as "active" stays
      // archived.
      entities.set(bonusRecipe.id, { ...bonusRecipe, state });
    })
    .addCase(bonusReceive, ({ entities }, { payload: { bonus } }) => {
      // A bonus whose recipe isn't stored changes nothing, which is why beginBonusRecipe waits for
      // the recipe before it starts the bonus.
      const recipe = bonus.type === "recipe" && entities.get(bonus.bonusRecipeId);
      if (recipe) recipe.state = "active";
    })
    .addMatcher(isAnyOf(endsBonus, bonusRecipeArchive), ({ entities }, { payload: { bonusRecipeId } }) => {
      const recipe = bonusRecipeId === undefined ? undefined : entities.get(bonusRecipeId);
      if (recipe) recipe.state = "archived";
    });
});
