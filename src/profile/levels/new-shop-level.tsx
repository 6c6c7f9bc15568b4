import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { isLegendary as selectIsLegendary } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { selectCurrentUserLevel } from "../current-user-state.ts";
import classes from "./new-shop-level.module.css";

/** From this level on, the shop and the piggy bank hold more. The player may look at either. */
export default function NewShopLevel() {
  const dispatch = useAppDispatch();
  const currentLevelId = useAppSelector(selectCurrentUserLevel);
  const isLegendary = useAppSelector(selectIsLegendary);
  const hide = () => dispatch(UiActions.hideOverlay("new-shop-level"));
  return (
    <Background styleCSS={isLegendary ? "level-up-legendary" : "level-up"}>
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <div className={classes.rays}>
            <AnimatedRays styleCSS={isLegendary ? "yellow" : "blue"} />
          </div>
          <LevelStar levelId={currentLevelId} />
          <p className={classes.description}>{t("overlays.newShopLevel.description")}</p>
          <div className={classes.ways}>
            <TouchClick
              nodeName="span"
              onAction={() => {
                dispatch(TooltipActions.show("PIGGY_BANK_NEW_LEVEL"));
                dispatch(UiActions.showOverlay("piggy-bank"));
                hide();
              }}
            >
              <span className={classes["piggy-bank"]} />
            </TouchClick>
            <TouchClick
              nodeName="span"
              onAction={() => dispatch(ShopOverlayActions.openFromOverlay("new-shop-level"))}
            >
              <span className={classes.shop} />
            </TouchClick>
          </div>
          <p className={classes.caption}>{t("overlays.newShopLevel.checkItOut")}</p>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
