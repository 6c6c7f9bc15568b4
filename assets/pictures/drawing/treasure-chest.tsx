import { CoinPile } from "./coin.tsx";
import { gold, polishedGold } from "./materials.ts";
import { box, ellipse } from "./paths.ts";
import { Solid } from "./solid.tsx";

/** Open, and fuller than it can hold. Its middle is at 85, its foot at 104. */
export const TreasureChest = () => (
  <g>
    <CoinPile x={85} y={66} width={108} height={44} radius={13} seed={4} />
    <Solid
      path={box(30, 56, 110, 48, 8)}
      material={{ ...gold, body: ["#c4762c", "#8a4514 50%", "#5c2a08"] }}
      outline={4}
      rim={2.5}
      gloss={0}
    />
    <Solid path={box(28, 52, 114, 12, 5)} material={polishedGold} outline={2.5} gloss={0} />
    <Solid path={box(74, 56, 22, 26, 5)} material={polishedGold} outline={2.5} gloss={0} />
    <path d={ellipse(85, 69, 3.5)} fill="#4a1a00" />
  </g>
);
