/*
 * Shows an old amount struck through, followed by the one that holds during a promotion.
 */
import type { CoinLook } from "./coin-icon.tsx";
import { CreditsWithCoin } from "./credits-with-coin.tsx";
import classes from "./promotion-credits.module.css";
import { type StrikethroughLook, StrikethroughValue } from "./strikethrough-value.tsx";

type PromotionCreditsProps = {
  /**
   * Both amounts are finished totals: with 1,000,000 and 1,500,000 exactly these are shown, and
   * nothing is added up or compared.
   */
  baseCredits: number;
  promotionCredits: number;
  oldValuePosition: StrikethroughLook;
  coinStyleCSS?: CoinLook;
};

export const PromotionCredits = ({
  baseCredits,
  promotionCredits,
  oldValuePosition,
  coinStyleCSS = "promotion-coin",
}: PromotionCreditsProps) => (
  <span className={classes.promotion}>
    <StrikethroughValue credits={baseCredits} styleCSS={oldValuePosition} />
    <CreditsWithCoin credits={promotionCredits} styleCSS={coinStyleCSS} />
  </span>
);
