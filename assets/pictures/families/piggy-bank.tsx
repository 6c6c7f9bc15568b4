// The piggy bank as its own screen shows it, and what is in it.

import { CoinPile } from "../drawing/coin.tsx";
import { Sparkles } from "../drawing/light.tsx";
import { PiggyBank } from "../drawing/piggy-bank.tsx";
import type { Picture } from "../picture.ts";
import { picture } from "../picture.ts";

export const piggyBank = {
  "piggy-bank": picture(492, 420, () => (
    <g transform="translate(16 0)">
      <PiggyBank />
    </g>
  )),
  /** Laid over the piggy bank when nothing more goes in. */
  "piggy-bank-heap": picture(492, 420, () => (
    <g>
      <CoinPile x={186} y={112} width={190} height={84} radius={22} seed={5} />
      <CoinPile x={84} y={420} width={168} height={86} radius={24} seed={3} />
      <CoinPile x={408} y={420} width={168} height={92} radius={24} seed={9} />
      <Sparkles width={492} height={400} count={9} seed={4} size={26} />
    </g>
  )),
  /** As high as the window behind which it rises. */
  "piggy-bank-savings": picture(168, 168, () => (
    <CoinPile x={84} y={186} width={250} height={176} radius={25} seed={8} />
  )),
} satisfies Record<string, Picture>;
