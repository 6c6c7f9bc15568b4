/*
 * Shows the picture, texts and reward of a bonus recipe with a button to claim it. The recipe and
 * its bonus are looked up in the store by the recipe's id, while the picture comes with the
 * popup's own data. Claiming opens the recipe: success closes the popup, failure frees the button
 * again and shows an error on top.
 */
import { useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { BonusGroupSelectors } from "../../bonus-group-selectors.ts";
import { openBonusRecipe } from "../../recipes/open-bonus-recipe-thunks.ts";
import { BonusRecipeHooks } from "../../rewards/bonus-recipe-hooks.ts";
import { ExtendBonusReward } from "../../rewards/extend-bonus-reward.tsx";
import classes from "./announcement-content-popup.module.css";

type AnnouncementContentPopupProps = PopupProps<"announcement-content">;

/** Invites to the bonus of a recipe that still waits for the player. */
export default function AnnouncementContentPopup(props: AnnouncementContentPopupProps) {
  // What remains after these two is the data that the popup was shown with. The whole of it goes
  // back to hidePopup, so the two fields added for display have to be left out.
  const { popupType: _, isInEnterTransition: __, ...announcement } = props;
  const { bonusRecipeId, imageUrl } = announcement;
  const dispatch = useAppDispatch();
  const recipe = BonusRecipeHooks.useSelectById(bonusRecipeId);
  // There may be no bonus for the recipe yet. The reward is then left out, while the button works
  // all the same, as it needs just the recipe's id.
  const bonus = useAppSelector(BonusGroupSelectors.selectBonusByBonusRecipeId(bonusRecipeId));
  const [isOpening, setIsOpening] = useState(false);
  const close = () => dispatch(UiActions.hidePopup("announcement-content", announcement));
  const open = () => {
    setIsOpening(true);
    // Both handlers belong to the same then, so the second one answers only for a failed opening,
    // not for an error thrown while closing.
    dispatch(openBonusRecipe(bonusRecipeId)).then(close, () => {
      setIsOpening(false);
      dispatch(UiActions.showPopup("unexpected-error"));
    });
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-rays-coins"
      buttonTextKey="common.claim"
      buttonStyle={isOpening ? "medium-loading" : "medium"}
      onAction={open}
      onActionCloseBtn={close}
    >
      <div className={classes.picture}>
        <CachedImage
          src={imageUrl ?? undefined}
          cachePath={replaceToken(
            ImageCachePaths.ANNOUNCEMENT_IMAGE,
            "announcementId",
            `recipe-${bonusRecipeId}`,
          )}
        />
      </div>
      <div className={classes.text}>
        <h1>{recipe?.title}</h1>
        <p>{recipe?.description}</p>
        {bonus && (
          <ExtendBonusReward credits={bonus.credits} levelXp={bonus.levelXp} tickets={bonus.tickets} />
        )}
      </div>
    </PopupShellNew>
  );
}
