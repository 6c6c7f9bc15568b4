/*
 * Builds the title from two translated halves with the level star between them, or from a single
 * half without the star for legendary players. When told that the shop is ready, it adds the
 * tooltip about a new level.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { isLegendary } from "#overlays/ui-selectors.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import classes from "./shop-title.module.css";

/**
 * Counted over both halves, without the star: 15 characters still get the class title, 16 get
 * small-title.
 */
const LONG_TITLE = 15;

/** The shop grows with the player's level. What is new is told beside the star. */
export function ShopTitle({ isReady }: { isReady: boolean }) {
  const levelId = useAppSelector(selectCurrentUserLevel);
  const left = t("overlays.shop.titleLeft");
  const right = t("overlays.shop.titleRight");
  const news = isReady && <TooltipPosition type="SHOP_NEW_LEVEL" alignment="bottom" />;
  // Being the condition itself, this hook runs on each render; behind an early return it would
  // break React's rules of hooks.
  if (useAppSelector(isLegendary)) {
    return (
      <span className={classes.legendary}>
        {right || left}
        {news}
      </span>
    );
  }
  return (
    <span className={classes[`${left}${right}`.length > LONG_TITLE ? "small-title" : "title"]}>
      {left}
      <span className={classes.star}>
        <LevelStar levelId={levelId} />
        {news}
      </span>
      {right}
    </span>
  );
}
