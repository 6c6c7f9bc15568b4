import { t } from "#core/i18n/i18n.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import classes from "./shop-special-deal-error.module.css";

/** The deal couldn't be had: neither it nor its price. */
export const ShopSpecialDealError = ({ onAction }: { onAction: () => void }) => (
  <div className={classes.error}>
    <p>{t("overlays.shop.error")}</p>
    <Button onAction={onAction}>{t("overlays.shop.errorButton")}</Button>
  </div>
);
