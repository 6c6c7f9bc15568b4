/*
 * Plays a recipe's story, whose last button claims the bonus. The claim state comes back through
 * the store: it turns the button to loading, then to checked, and starts a timer that closes the
 * popup and archives the recipe. A popup that opens with a claimed bonus or a failed claim goes
 * straight to the last picture. The close button is there only after a failed claim.
 */
import { useEffect, useEffectEvent } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { spareDoubleTap } from "#ui-kit/controls/use-touch.ts";
import { bonusHasAvatar } from "../../bonus-records.ts";
import { ConnectBonusClaims } from "../../connect-bonus-claims-thunks.ts";
import { BonusRecipes } from "../../recipes/bonus-recipes-thunks.ts";
import { BonusHooks } from "../../rewards/bonus-hooks.ts";
import { BonusRecipeHooks } from "../../rewards/bonus-recipe-hooks.ts";
import { ExtendBonusReward } from "../../rewards/extend-bonus-reward.tsx";
import classes from "./story-button.module.css";
import { StoryPopup } from "./story-popup.tsx";

/** So long the player sees that the bonus is collected. */
const STORY_CLAIMED_CLOSE_DELAY_MS = 1500;

/** A bonus that comes at the end of a story. */
export default function BonusRecipeStoryPopup({ bonusId }: PopupProps<"bonus-recipe-story">) {
  const dispatch = useAppDispatch();
  const bonus = BonusHooks.useSelectById(bonusId);
  const recipe = BonusRecipeHooks.useSelectByBonusId(bonusId);
  const isClaimed = bonus?.claimState === "CLAIMED";

  const hide = () => dispatch(UiActions.hidePopup("bonus-recipe-story", { bonusId }));
  // An effect event sees the recipe of the latest render, so the effect below needn't depend on
  // it, and a changed recipe doesn't start the delay anew.
  const finish = useEffectEvent(() => {
    hide();
    if (recipe) dispatch(BonusRecipes.archiveBonusRecipe(recipe.id));
  });
  useEffect(() => {
    // Holds for a bonus that was claimed before the popup opened as well: it closes after the same
    // 1500 ms.
    if (!isClaimed) return;
    const timer = setTimeout(finish, STORY_CLAIMED_CLOSE_DELAY_MS);
    // If the popup goes away earlier, finish doesn't run any more.
    return () => clearTimeout(timer);
  }, [isClaimed]);

  // Stands below the hooks, which have to run in the same order on each render.
  if (!bonus || !recipe?.story) return null;
  return (
    <StoryPopup
      key={recipe.story.id}
      story={recipe.story}
      startsAtEnd={isClaimed || bonus.hasClaimFailed}
      onAction={() => dispatch(ConnectBonusClaims.claimAndShowAvatars(bonusId, bonusHasAvatar(bonus)))}
      onClose={bonus.hasClaimFailed && !isClaimed ? hide : undefined}
      renderClaimButton={({ buttonText, onAction }) => (
        <div ref={spareDoubleTap} className={classes["story-button-claim-fade-in"]}>
          <ButtonBar
            label={buttonText}
            loading={bonus.claimState === "CLAIMING"}
            checked={isClaimed}
            onAction={onAction}
          >
            <Reward bonusId={bonusId} />
          </ButtonBar>
        </div>
      )}
    />
  );
}

function Reward({ bonusId }: { bonusId: number }) {
  const reward = BonusHooks.useSelectExtendedBonusRewardProps(bonusId);
  if (!reward) return null;
  // Takes out the flag that only picks the component, so that the rest can be spread as props.
  const { hasExtendedReward, ...amounts } = reward;
  // The plain reward shows credits alone; other amounts need the extended one.
  return hasExtendedReward ? <ExtendBonusReward {...amounts} /> : <BonusReward credits={amounts.credits} />;
}
