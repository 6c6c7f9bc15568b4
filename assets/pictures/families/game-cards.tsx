// What lies on and around the card of a game.

import { Gem } from "../drawing/gem.tsx";
import { Laurel } from "../drawing/laurel.tsx";
import { letters } from "../drawing/lettering.ts";
import { Rays, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  diamond,
  emerald,
  gold,
  ivory,
  type Material,
  polishedGold,
  ruby,
  sapphire,
  tangerine,
} from "../drawing/materials.ts";
import { falling, roundAt } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { type Picture, picture } from "../picture.ts";

/** The strip over a card of a linked jackpot. */
const ribbon = (material: Material) =>
  picture(120, 28, () => (
    <g>
      <Solid
        path={polygon(
          [
            [3, 3],
            [117, 3],
            [109, 13],
            [117, 23],
            [3, 23],
            [11, 13],
          ],
          3,
        )}
        material={material}
        outline={2}
        rim={1.2}
        shadow={1}
        gloss={0.2}
      />
      <path d={letters({ text: "JACKPOT", font: "heavyItalic", size: 17, x: 60, y: 19 })} fill="#00000080" />
      <path d={letters({ text: "JACKPOT", font: "heavyItalic", size: 17, x: 60, y: 18 })} fill="#ffffff" />
    </g>
  ));

/** Frames around a game that can be bought. */
const giftWrap = (paper: Material, band: Material) =>
  picture(300, 300, () => (
    <g>
      <path
        d={`${box(14, 22, 272, 264, 30)}${box(32, 40, 236, 228, 20)}`}
        fillRule="evenodd"
        fill={falling(...paper.body)}
        stroke={paper.outline}
        strokeWidth={4}
      />
      <Solid path={box(134, 268, 32, 18, 4)} material={band} outline={2} gloss={0} />
      <Solid path="M150 34C120 -6 70 -2 78 22S128 40 150 34Z" material={band} outline={3} rim={2} />
      <Solid path="M150 34C180 -6 230 -2 222 22S172 40 150 34Z" material={band} outline={3} rim={2} />
      <Solid path={ellipse(150, 32, 15)} material={band} outline={3} rim={2} />
    </g>
  ));

/** A little off the middle, so that the shadow has room. */
const boostMiddle = 0.475;

/** The ring of a boost's badge; inside it the time that is left shows. */
const BoostRing = ({ size }: { size: number }) => {
  // The centre lies at 0.475 of the cell across and down, so the ring leans to the upper left. At
  // size 66 that is 31.35, with an outer radius of 30.03 and half a stroke of 0.99: the ring
  // starts at 0.33 and ends at 62.37, which leaves about 3.6 free on the right and below. A
  // greater radius or stroke would soon be cut at the left and top edges.
  const middle = size * boostMiddle;
  // Both ellipses stand in one path, and the even-odd rule fills just the band between them, so
  // the middle stays open for what is laid under or over it. The stroke follows both edges of the
  // band.
  return (
    <path
      d={`${ellipse(middle, middle, size * 0.455)}${ellipse(middle, middle, size * 0.385)}`}
      fillRule="evenodd"
      fill={falling(...polishedGold.body)}
      stroke={polishedGold.outline}
      strokeWidth={size * 0.03}
    />
  );
};

/** The disc in its middle: the factor stands in the upper half, what grows in the lower. */
const BoostDisc = ({ size, material, word }: { size: number; material: Material; word: string }) => {
  // It must be the same centre as in BoostRing, because the two are also drawn as separate cells
  // and laid on each other. The radius of 0.32 stays inside the ring's hole of 0.385: at size 160
  // that is 51.2 against 61.6.
  const middle = size * boostMiddle;
  // The word is set low, at 0.71 of the size, which keeps the upper half of the disc empty. With
  // the stroke painted before the fill, the white covers its inner half, so the letters keep their
  // full weight: at size 66 the stroke is 2.64 wide and 1.32 of it shows around them.
  return (
    <g>
      <Solid
        path={ellipse(middle, middle, size * 0.32)}
        material={material}
        outline={size * 0.015}
        rim={size * 0.02}
        shadow={0}
        gloss={0.2}
      />
      <path
        d={letters({ text: word, font: "heavyItalic", size: size * 0.27, x: middle, y: size * 0.71 })}
        fill="#ffffff"
        stroke={material.outline}
        strokeWidth={size * 0.04}
        paintOrder="stroke"
      />
    </g>
  );
};

/**
 * The order here is the order of the rows in both sheets below. A third boost would also need
 * higher row counts there, 6 instead of 4 and 3 instead of 2, or it would not be drawn.
 */
const boosts = [
  { material: sapphire, word: "XP" },
  { material: emerald, word: "BET" },
] as const;

/**
 * Within a picture, later elements cover earlier ones: the dark copy of a word comes before the
 * bright one, and the prohibition sign after the phone. The laurel branch is cut by its own cell:
 * its centre at x 46 lies 6 beyond the right edge of 40, and the radius of 38 puts the left side
 * at about 8.
 */
export const gameCards = {
  "jackpot-ribbon": ribbon(ruby),
  "jackpot-ribbon-prism": ribbon(sapphire),
  "jackpot-ribbon-rune": ribbon(tangerine),
  "jackpot-ribbon-ember": ribbon(ruby),
  "jackpot-ribbon-harbor": ribbon(sapphire),
  "diamond-badge": picture(88, 80, () => (
    <Gem x={44} y={38} radius={35} material={diamond} sides={8} stretch={0.92} outline={3} />
  )),
  "beta-label": picture(130, 48, () => (
    <g>
      <Solid path={box(4, 4, 122, 37, 18)} material={amethyst} outline={3} rim={2} />
      <path d={letters({ text: "BETA", font: "heavyItalic", size: 29, x: 64, y: 33 })} fill="#ffffff" />
    </g>
  )),
  "slot-download-badge": picture(30, 24, () => (
    <SolidSymbol name="cloud-arrow-down-fill" x={15} y={11} size={28} material={ivory} outline={1.5} />
  )),
  "slot-update-badge": picture(30, 30, () => (
    <SolidSymbol name="arrows-clockwise-bold" x={15} y={14} size={26} material={ivory} outline={1.5} />
  )),
  "boost-badges": rows(66, 66, 4, (row) => {
    // Two rows belong to each boost, so halving the row finds it: rows 0 and 1 give XP, rows 2 and
    // 3 give BET. The fallback covers an index outside the list, which four rows do not reach.
    const boost = boosts[row >> 1] ?? boosts[0];
    // Even rows hold the disc and odd rows the ring, so the two parts can be shown apart from each
    // other. The ring takes nothing from the boost, which makes rows 1 and 3 alike.
    return row % 2 ? <BoostRing size={66} /> : <BoostDisc size={66} {...boost} />;
  }),
  "boost-badges-skyscraper": {
    ...rows(160, 160, 2, (row) => (
      <g>
        <BoostRing size={160} />
        <BoostDisc size={160} {...(boosts[row] ?? boosts[0])} />
      </g>
    )),
    oneFile: true,
  } satisfies Picture,
  "card-laurel": picture(420, 420, () => (
    <g>
      <Laurel x={210} y={208} radius={192} material={gold} leaves={14} outline={3} />
      <SolidSymbol name="crown-simple-fill" x={210} y={40} size={84} material={gold} outline={4} />
    </g>
  )),
  // The left branch of a smaller one; what would be the right one lies outside.
  "laurel-branch": picture(40, 92, () => (
    <Laurel x={46} y={46} radius={38} material={gold} leaves={8} outline={2} />
  )),
  "card-purchase-regular": giftWrap(ruby, gold),
  "card-purchase-special": giftWrap(sapphire, gold),
  "sale-sticker": picture(150, 76, () => (
    <g>
      <Solid path={box(5, 6, 140, 58, 16)} material={ruby} outline={4} rim={3} />
      <path d={letters({ text: "SALE", font: "heavyItalic", size: 46, x: 74, y: 52 })} fill="#00000066" />
      <path
        d={letters({ text: "SALE", font: "heavyItalic", size: 46, x: 74, y: 50 })}
        fill={falling(...gold.body)}
      />
    </g>
  )),
  "default-game": picture(300, 300, () => (
    <g>
      <rect width={300} height={300} fill={roundAt(150, 140, 220, "#8a4af0", "#4a1e9e 55%", "#1e0a5c")} />
      <Rays x={150} y={140} radius={220} count={16} colour="#e6c4ff" strength={0.3} />
      <Thing name="slot-machine" x={150} y={146} size={180} />
      <Sparkles width={300} height={260} count={6} seed={4} size={18} />
    </g>
  )),
  "icon-device-not-supported": picture(80, 90, () => (
    <g>
      <Thing name="mobile-phone" x={40} y={44} size={66} />
      <SolidSymbol name="prohibit-bold" x={40} y={44} size={84} material={ruby} outline={3} />
    </g>
  )),
  "icon-game-removed": picture(112, 112, () => (
    <SolidSymbol name="x-circle-fill" x={56} y={54} size={112} material={ruby} outline={4} />
  )),
};
