/*
 * Looks up the recipe by the bonus id and gives its title and description to ClaimBonusPopup. As
 * long as no recipe is found, nothing is drawn, the claim button included.
 */
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { BonusRecipeHooks } from "../rewards/bonus-recipe-hooks.ts";
import { ClaimBonusPopup } from "./claim-bonus-popup.tsx";

/** From a voucher. Its recipe says what for. */
export default function RecipeBonusPopup({ bonusId, footerType }: PopupProps<"recipe-bonus">) {
  const recipe = BonusRecipeHooks.useSelectByBonusId(bonusId);
  return (
    recipe && (
      <ClaimBonusPopup
        bonusId={bonusId}
        footerType={footerType}
        hide={UiActions.hidePopup("recipe-bonus", { bonusId })}
        title={recipe.title}
        description={recipe.description}
      />
    )
  );
}
