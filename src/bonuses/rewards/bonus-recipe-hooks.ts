import { useAppSelector } from "#core/store/hooks.ts";
import { selectBonusRecipeById } from "../recipes/bonus-recipes-state.ts";
import { BonusHooks } from "./bonus-hooks.ts";

const useSelectById = (bonusRecipeId: number | undefined) =>
  useAppSelector(selectBonusRecipeById(bonusRecipeId));

/** What the bonus is for; nothing when no voucher has brought it. */
function useSelectByBonusId(bonusId: number) {
  const bonus = BonusHooks.useSelectById(bonusId);
  return useSelectById(bonus?.type === "recipe" ? bonus.bonusRecipeId : undefined);
}

export const BonusRecipeHooks = { useSelectById, useSelectByBonusId };
