// The piggy bank as its own screen shows it, and what is in it.

import { CoinPile } from "../drawing/coin.tsx";
import { Sparkles } from "../drawing/light.tsx";
import { PiggyBank, PiggyShard } from "../drawing/piggy-bank.tsx";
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
  "piggy-bank-broken": picture(492, 420, () => (
    <g>
      <PiggyShard x={92} y={268} turn={-38} size={150} />
      <PiggyShard x={404} y={262} turn={30} size={160} />
      <CoinPile x={246} y={420} width={440} height={236} radius={27} seed={6} />
      <PiggyShard x={64} y={376} turn={12} size={120} />
      <PiggyShard x={300} y={398} turn={170} size={90} />
      <PiggyShard x={438} y={380} turn={-20} size={110} />
      <Sparkles width={492} height={400} count={14} seed={2} size={30} />
    </g>
  )),
} satisfies Record<string, Picture>;
