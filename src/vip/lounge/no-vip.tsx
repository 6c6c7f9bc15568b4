import { t } from "#core/i18n/i18n.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { VipLogoLounge } from "../badges/vip-logo-lounge.tsx";
import classes from "./overview.module.css";

/** Invites a player who isn't a VIP yet. */
export const NoVip = ({ onActionShop }: { onActionShop: () => void }) => (
  <div className={classes.overview}>
    <div className={classes.logo}>
      <VipLogoLounge shouldShowSwirls />
    </div>
    <h1>{t("vip.popup.info.novip.title")}</h1>
    <h2>{t("vip.shop.header.hint")}</h2>
    <Button styleCSS="green" onAction={onActionShop}>
      {t("popups.tooLittleMoney.shop")}
    </Button>
  </div>
);
