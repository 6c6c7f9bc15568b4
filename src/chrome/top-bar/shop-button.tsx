/*
 * Draws the green purchase button with its sound, and leaves it to the caller where a tap leads.
 */
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./header-button.module.css";

export const ShopButton = ({ onAction }: { onAction: () => void }) => (
  <TouchClick nodeName="div" sound="button" onAction={onAction}>
    <div className={classes.green}>{t("topbar.purchase")}</div>
  </TouchClick>
);
