/*
 * Tells the player that the shop couldn't be loaded, with a button whose press goes to the caller
 * through onAction. The timed bonus is read from the store apart from the coin packs, so it can
 * still be shown and claimed here; without one the message stands alone.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import classes from "./shop-error-box.module.css";
import { ShopTimedBonus } from "./shop-timed-bonus.tsx";

/** The shop's gift can be had all the same. */
export function ShopErrorBox({ onAction }: { onAction: () => void }) {
  const bonus = useAppSelector(BonusSelectors.shopTimed);
  // A bonus in CLAIMING counts as ready too, just as in ShopTimedBonus.
  const isReady = bonus?.claimState !== "UNCLAIMABLE";
  return (
    <div className={classes.column}>
      <div className={classes.warning}>
        <p>{t("overlays.shop.error")}</p>
        <Button onAction={onAction}>{t("overlays.shop.errorButton")}</Button>
      </div>
      {bonus && (
        <>
          <h2 className={classes.headline}>
            {t(isReady ? "overlays.shop.error.bonus" : "overlays.shop.error.bonus.ready")}
          </h2>
          <ShopTimedBonus bonus={bonus} />
        </>
      )}
    </div>
  );
}
