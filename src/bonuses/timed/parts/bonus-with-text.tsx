/*
 * Sets a caption over an amount of coins, the common look of the bonus parts. The active flag
 * changes only the style of the amount, never the number.
 */
import { CreditsFontStyle } from "#ui-kit/amounts/credits-font-style.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import classes from "./bonus-with-text.module.css";

interface BonusWithTextProps {
  text: string;
  /**
   * Shown as given, so callers multiply beforehand.
   */
  bonusValue: number;
  /** It is in the bonus. Otherwise it could be. */
  active?: boolean;
}

export const BonusWithText = ({ text, bonusValue, active = false }: BonusWithTextProps) => (
  <div className={classes.container}>
    <h3>{text}</h3>
    <div className={classes[active ? "value-active" : "value"]}>
      <CreditsFontStyle>
        <CreditsWithCoin credits={bonusValue} styleCSS="xs-coin" />
      </CreditsFontStyle>
    </div>
  </div>
);
