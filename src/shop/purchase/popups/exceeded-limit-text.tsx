import { t } from "#core/i18n/i18n.ts";
import { getPurchaseExceedsLimitEmailProfileText, type Price } from "#core/i18n/text-builders.ts";

/** For a player without an e-mail profile, who could register for a higher maximum bet. */
export const getPurchaseExceedsLimitNoEmailProfileText = (
  leftAmount: number,
  leftCurrency: string,
  price: Price,
  maxBetFactor: number,
) => (
  <>
    {getPurchaseExceedsLimitEmailProfileText(leftAmount, leftCurrency, price)}
    <span>{t("popups.purchaseExceedsLimit.registerForBonus", { maxBet: maxBetFactor })}</span>
  </>
);
