import { t } from "#core/i18n/i18n.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import colours from "./status-colours.module.css";
import classes from "./vip-monthly-bonus.module.css";
import { VipSwirl } from "./vip-swirl.tsx";

/** The name of what VIPs get each month. */
export const VipMonthlyBonus = ({ status }: { status: VipStatusKey }) => (
  <div className={colours[status]}>
    <div className={classes.row}>
      <VipSwirl status={status} type="left" />
      <span className={classes.word}>{t("vip.popup.cashback.title")}</span>
      <VipSwirl status={status} type="right" />
    </div>
  </div>
);
