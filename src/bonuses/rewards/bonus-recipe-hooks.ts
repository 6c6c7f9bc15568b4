import { useAppSelector } from "#core/store/hooks.ts";
import { selectBonusRecipeById } from "../bonus-recipes-state.ts";

export const BonusRecipeHooks = {
  useSelectById: (bonusRecipeId: number | undefined) => useAppSelector(selectBonusRecipeById(bonusRecipeId)),
};
