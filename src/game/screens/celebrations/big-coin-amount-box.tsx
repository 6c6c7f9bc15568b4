/*
 * Nests the running credits in a big coin, the coin in a bonus value, and that in a button bar.
 * The props are handed on to BigCoinCredits as they are, so without shouldPlaySound the count
 * stays silent.
 */
import { BonusValue } from "#ui-kit/amounts/bonus-value.tsx";
import { CoinIcon } from "#ui-kit/amounts/coin-icon.tsx";
import { ButtonBarDisplay } from "#ui-kit/controls/button-bar-display.tsx";
import { ButtonBarShape } from "#ui-kit/controls/button-bar-shape.tsx";
import { BigCoinCredits } from "./big-coin-credits.tsx";

type BigCoinAmountBoxProps = { totalCredits: number; shouldPlaySound?: boolean };

/** What was won, on the red bar of the great moments. */
export const BigCoinAmountBox = (credits: BigCoinAmountBoxProps) => (
  <ButtonBarShape>
    <ButtonBarDisplay>
      <BonusValue>
        <CoinIcon styleCSS="big-coin">
          <BigCoinCredits {...credits} />
        </CoinIcon>
      </BonusValue>
    </ButtonBarDisplay>
  </ButtonBarShape>
);
