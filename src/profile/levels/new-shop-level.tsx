/*
 * Announces a better stocked shop and offers two ways on, to the piggy bank or to the shop. The
 * level on the star is worked out from the shop boundaries in the settings rather than taken from
 * the player, and it also decides between the common and the legendary look. The close button only
 * hides the screen.
 */
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { isLegendaryLevel } from "../legendary-levels.ts";
import { LevelSelectors } from "../level-selectors.ts";
import classes from "./new-shop-level.module.css";

/** From this level on, the shop and the piggy bank hold more. The player may look at either. */
export default function NewShopLevel() {
  const dispatch = useAppDispatch();
  const levelId = useAppSelector(selectShopLevel);
  const isLegendary = isLegendaryLevel(levelId);
  // Shared by the close button and the way to the piggy bank. The way to the shop passes the name
  // of this overlay to its thunk instead.
  const hide = () => dispatch(UiActions.hideOverlay("new-shop-level"));
  return (
    <Background styleCSS={isLegendary ? "level-up-legendary" : "level-up"}>
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <div className={classes.rays}>
            <AnimatedRays styleCSS={isLegendary ? "yellow" : "blue"} />
          </div>
          <LevelStar levelId={levelId} />
          <p className={classes.description}>{t("overlays.newShopLevel.description")}</p>
          <div className={classes.ways}>
            <TouchClick
              nodeName="span"
              onAction={() => {
                // The tooltip and the piggy bank are asked for before this screen is hidden, so
                // the next overlay is already requested when this one goes.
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

/** The one from which the shop holds more. The player may have reached others since. */
function selectShopLevel(state: RootState) {
  const levelId = LevelSelectors.levelId(state);
  // A level that lies exactly on a boundary counts as having reached it. With boundaries 12, 2000
  // and 2400 and a player at 2001, 12 and 2000 remain and the result is 2000.
  const reached = selectSettings(state).application.shopBoundaries.filter((boundary) => boundary <= levelId);
  // Taking the maximum makes the order of the boundaries irrelevant. Math.max without arguments
  // would give -Infinity, so a player below the first boundary gets their own level instead.
  return reached.length ? Math.max(...reached) : levelId;
}
