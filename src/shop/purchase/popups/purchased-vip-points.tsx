import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import classes from "./purchased-vip-points.module.css";

/** Nothing for a purchase that brings none. */
export function PurchasedVipPoints({ vipPoints }: { vipPoints: number | null | undefined }) {
  if (!vipPoints) return null;
  const number = vipPoints === 1 ? "singular" : "plural";
  return (
    <div className={classes.points}>
      + {formatCredits(vipPoints)} {t(`vip.purchase.vippoints.${number}`)}
    </div>
  );
}
