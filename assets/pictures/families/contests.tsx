// Where games compete: the stage of the spin-off, and the ring of the slot battle.

import { CoinPile } from "../drawing/coin.tsx";
import { Bokeh, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold, type Material, polishedGold, sapphire, tangerine } from "../drawing/materials.ts";
import { falling, roundAt } from "../drawing/paint.tsx";
import { box, polygon } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { Beam, Ground } from "../drawing/scenery.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * Draws two contest screens and the small signs that go with them. The full-size grounds share
 * this one size, which is spread into the entries as well as into the rectangles that fill them.
 * In the battle, tint and mask both start from the same open seam and close it on opposite sides,
 * so they meet without gap or overlap. The seam and several floor paths hold 1366 and 768 as plain
 * numbers, so a new screen size must be carried over there too.
 */
const screen = { width: 1366, height: 768 };

/** Boxing gloves are red everywhere; here each side has its colour. */
const glove = (material: Material, isMirrored = false) =>
  picture(88, 88, () => (
    <g transform={isMirrored ? "translate(88 0) scale(-1 1)" : undefined}>
      <SolidSymbol name="boxing-glove-fill" x={44} y={42} size={86} turn={90} material={material} />
    </g>
  ));

const sign = (name: string) => picture(40, 40, () => <WhiteSymbol name={name} x={20} y={19} size={32} />);

/** The line along which the two games of a battle meet. */
const SEAM = "M760 0L640 300L726 330L606 768";

/**
 * The mirrored glove is first flipped to negative x and then moved back by the picture's width of
 * 88: a point at x 10 lands at 78, and the middle stays at 44. A different picture width would
 * need the same number in that transform.
 */
export const contests = {
  "spinoff-background": {
    ...screen,
    oneFile: true,
    // The floor must come after rays and beams: the beams run down to y 640, and the floor covers
    // their ends from 600 on. They lean towards the middle, the first from x 170 to 330, the last
    // from 1196 to 1035. The bokeh is confined to y 40 to 560, above the floor's edge.
    draw: () => (
      <g>
        <Ground {...screen} colours={["#1d0540", "#4a1288 52%", "#7a1f9c 70%", "#1a0534"]} />
        <Glow x={683} y={470} radius={560} colour="#ff6fd8" strength={0.35} />
        <Rays x={683} y={560} radius={900} count={26} colour="#f0c2ff" strength={0.12} />
        {repeat(4, (index) => (
          <Beam
            from={[170 + 342 * index, -20]}
            to={[330 + 235 * index, 640]}
            spread={90}
            colour={index % 2 ? "#ffc4f2" : "#b9a2ff"}
            strength={0.3}
          />
        ))}
        <path d="M0 600H1366V768H0Z" fill={falling("#5c1a86", "#16042c")} />
        <path d="M0 600H1366" stroke="#f59cff" strokeOpacity={0.5} strokeWidth={3} />
        <Bokeh
          y={40}
          width={1366}
          height={520}
          count={46}
          seed={14}
          size={15}
          colours={["#ff9ae8", "#b48cff"]}
        />
      </g>
    ),
  },
  "spinoff-bottom-coins": picture(1366, 190, () => (
    <g>
      <Glow x={683} y={190} radius={520} strength={0.5} />
      <CoinPile x={683} y={200} width={1500} height={110} radius={27} seed={12} />
      <Sparkles y={50} width={1366} height={110} count={12} seed={4} size={20} />
    </g>
  )),
  "spin-count-icon": picture(28, 28, () => (
    <FlatSymbol name="arrows-clockwise-bold" x={14} y={14} size={24} colour="#ffffff" />
  )),
  "spinoff-bonus": picture(144, 120, () => (
    <g>
      <Glow x={72} y={70} radius={70} strength={0.7} />
      <CoinPile x={72} y={122} width={140} height={44} radius={13} seed={3} />
      <Thing name="wrapped-gift" x={72} y={56} size={70} />
    </g>
  )),

  "slotbattle-bg-tint": {
    ...screen,
    oneFile: true,
    soft: true,
    // Blue fills the whole screen first, then orange covers the part left of the seam. The round
    // shading comes last, so it brightens the middle and darkens the rim across both colours.
    draw: () => (
      <g>
        <rect {...screen} fill="#1f7bff" />
        <path d={`${SEAM}H0V0Z`} fill="#ff8a14" />
        <rect {...screen} fill={roundAt(683, 330, 800, "#ffffff55", "#ffffff00 60%", "#00000055")} />
      </g>
    ),
  },
  "slotbattle-bg-mask": {
    ...screen,
    oneFile: true,
    // From the seam's lower end the path goes to the lower right corner, up and back to its start.
    // Only the right side is black; the left stays transparent.
    draw: () => <path d={`${SEAM}H1366V0Z`} fill="#000000" />,
  },
  "slotbattle-header": picture(460, 110, () => (
    <g>
      <Solid
        path={polygon(
          [
            [20, 6],
            [440, 6],
            [398, 92],
            [62, 92],
          ],
          12,
        )}
        material={polishedGold}
        outline={3}
        gloss={0}
      />
      <Solid
        path={box(62, 42, 336, 42, 21)}
        material={{ ...sapphire, body: ["#2a0f5c", "#160638"] }}
        outline={2}
        gloss={0}
      />
      <Thing name="crossed-swords" x={230} y={24} size={38} />
    </g>
  )),
  "slotbattle-spin-info": picture(64, 64, () => (
    <SolidSymbol name="arrows-clockwise-bold" x={32} y={31} size={58} material={gold} outline={2.5} />
  )),
  "slotbattle-fb-icon": sign("thumbs-up-fill"),
  "slotbattle-spin-icon": sign("arrows-clockwise-bold"),
  "slotbattle-glove-yellow": glove(tangerine),
  "slotbattle-glove-blue": glove(sapphire, true),
} satisfies Record<string, Picture>;
