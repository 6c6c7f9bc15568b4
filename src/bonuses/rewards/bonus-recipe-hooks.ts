import { useAppSelector } from "#core/store/hooks.ts";
import { selectBonusRecipeById } from "../recipes/bonus-recipes-state.ts";

export const BonusRecipeHooks = {
  useSelectById: (bonusRecipeId: number | undefined) => useAppSelector(selectBonusRecipeById(bonusRecipeId)),
};
