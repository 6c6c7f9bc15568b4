/*
 * Draws a fixed set of translated benefits. With areLost the same set is shown with an extra
 * element for the crosses, so giving and withdrawing share one picture.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./marketing-benefits.module.css";

/**
 * The entries serve as React keys too, so they must differ from one another.
 */
const BENEFITS = [
  "popups.marketingConsent.extraBonus",
  "popups.marketingConsent.specialDeal",
  "popups.marketingConsent.extraPromotion",
] as const;

/** What the player gets for the marketing consent, or loses with it. */
export const MarketingBenefits = ({ areLost = false }: { areLost?: boolean }) => (
  <div className={classes.container}>
    {areLost && <i className={classes.crosses} />}
    <div className={classes.picture}>
      {BENEFITS.map((benefit) => (
        <div key={benefit} className={classes.benefit}>
          <span>{t(benefit)}</span>
        </div>
      ))}
    </div>
  </div>
);
