import classes from "./bonus-reward.module.css";
import { BonusValue, type BonusValueLook } from "./bonus-value.tsx";
import type { CoinLook } from "./coin-icon.tsx";
import { CreditsWithCoin } from "./credits-with-coin.tsx";
import { PromotionCredits } from "./promotion-credits.tsx";

type BonusRewardProps = {
  credits: number;
  /** What it would be without the promotion that is on. */
  baseCredits?: number;
  bonusValueStyleCSS?: BonusValueLook;
  coinStyleCSS?: CoinLook;
};

/** The label of a button by which a bonus is claimed. */
export const BonusReward = ({
  credits,
  baseCredits,
  bonusValueStyleCSS,
  coinStyleCSS = "big-coin",
}: BonusRewardProps) => (
  <BonusValue bonusValueStyleCSS={bonusValueStyleCSS}>
    {baseCredits ? (
      <span className={classes.promotion}>
        <PromotionCredits
          baseCredits={baseCredits}
          promotionCredits={credits}
          oldValuePosition="top-bonus-bar"
          coinStyleCSS="promotion-coin-bonus-bar"
        />
      </span>
    ) : (
      <CreditsWithCoin credits={credits} styleCSS={coinStyleCSS} />
    )}
  </BonusValue>
);
