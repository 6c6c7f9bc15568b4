// What stands around the lobby's cards: the filters at the left edge, and the carousel beside them.

import { BigWheel, Bulbs, Tent } from "../drawing/fair.tsx";
import { Bokeh, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold, type Material, rose, ruby, sapphire } from "../drawing/materials.ts";
import { falling, roundAt } from "../drawing/paint.tsx";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Ground, Stars } from "../drawing/scenery.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Title } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/** Out of the light, as long as another filter is chosen. */
const dim: Material = { body: ["#cdb9ec", "#9b84c9 45%", "#6a539c"], outline: "#1c0b3c", shine: 0.4 };

/**
 * Row 0 is the dim state, row 1 the lit one with a glow behind it. Place and size are the same in
 * both, so the symbol does not jump when the rows are swapped. They follow from the height: 40
 * gives a size of 38 at y 19, while the crown's 34 gives 32 at y 16.
 */
const filter = (symbol: string, lit: Material, height = 40) =>
  rows(54, height, 2, (row) => (
    <g>
      {row === 1 && <Glow x={27} y={height / 2} radius={26} strength={0.45} />}
      <SolidSymbol
        name={symbol}
        x={27}
        y={height / 2 - 1}
        size={height - 2}
        material={row === 1 ? lit : dim}
        outline={2.5}
      />
    </g>
  ));

/**
 * Spread into pictures, grounds and rectangles alike, so a background fills its slide to the
 * edges. The gate's scenery has fixed coordinates for this size and would not follow a change.
 */
const slide = { width: 302, height: 502 };

/** The fair at night, seen from its gate. */
const Gate = () => (
  <g>
    <Ground {...slide} colours={["#10053a", "#4a1a9a 45%", "#c2418f 74%", "#2a0b4a 75%", "#12042a"]} />
    <Stars width={302} height={200} count={50} seed={6} />
    <Glow x={151} y={360} radius={230} colour="#ffb45c" strength={0.7} />
    <BigWheel x={214} y={236} radius={104} foot={380} colour="#2c0f5c" />
    <Tent x={70} y={386} width={190} height={170} colours={["#e8335f", "#ffe9c9"]} />
    <Tent x={240} y={390} width={150} height={120} colours={["#1f8fe0", "#fff2dc"]} />
    <rect y={376} width={302} height={126} fill={falling("#5c1a6e", "#14052e")} />
    <Bokeh
      y={380}
      width={302}
      height={110}
      count={26}
      seed={4}
      size={13}
      colours={["#ffd84a", "#ff6fae", "#6fd6ff"]}
    />
    <Bulbs from={[-10, 40]} to={[312, 30]} sag={34} count={9} size={6} />
  </g>
);

/**
 * The search symbol has a single state, so it is a plain picture instead of two rows. Its size and
 * place are those that a filter of height 40 gets, which keeps it in line with the others.
 */
export const lobbyPage = {
  "filter-search": picture(54, 40, () => (
    <SolidSymbol name="magnifying-glass-bold" x={27} y={19} size={38} material={gold} outline={2.5} />
  )),
  "filter-all": filter("squares-four-fill", gold),
  "filter-favourites": filter("heart-fill", ruby),
  "filter-jackpot": filter("crown-simple-fill", gold, 34),
  "filter-special": filter("star-fill", gold),
  "filter-highrollers": filter("sketch-logo-fill", sapphire),

  "skyscraper-default": { ...slide, draw: () => <Gate /> },
  "skyscraper-spin-off": {
    ...slide,
    // The opaque ground comes first and would hide anything painted before it. Rays, glow and
    // arrows share the centre (151, 200), and the machine, less than half as large as the arrows,
    // stands inside their ring.
    draw: () => (
      <g>
        <rect {...slide} fill={roundAt(151, 200, 340, "#ff8fc4", "#b02a8a 48%", "#2a0638")} />
        <Rays x={151} y={200} radius={380} count={20} colour="#ffe0f2" strength={0.35} />
        <Glow x={151} y={200} radius={170} strength={0.7} />
        <SolidSymbol name="arrows-clockwise-bold" x={151} y={200} size={250} material={rose} outline={7} />
        <Thing name="slot-machine" x={151} y={202} size={118} />
        <Sparkles x={20} y={30} width={262} height={380} count={10} seed={8} size={20} />
      </g>
    ),
  },
  "skyscraper-fan-page": {
    ...slide,
    // The gate is painted first and then veiled. The last two digits of the veil's colours are
    // their opacity: 00 in the middle, 99 or 60 percent further out, e6 or 90 percent at the edge.
    // The fair thus shows through around the centre and sinks into blue towards the edges. With
    // plain six-digit colours the veil would cover it completely.
    draw: () => (
      <g>
        <Gate />
        <rect {...slide} fill={roundAt(151, 220, 330, "#3f97ff00", "#1038a099 60%", "#071a4ae6")} />
        <Rays x={151} y={216} radius={300} count={18} colour="#b5dcff" strength={0.3} />
        <Glow x={151} y={216} radius={150} colour="#b5dcff" strength={0.7} />
        <SolidSymbol name="chat-circle-fill" x={151} y={216} size={236} material={sapphire} outline={7} />
        <WhiteSymbol name="thumbs-up-fill" x={151} y={212} size={122} />
        <Thing name="red-heart" x={244} y={108} size={62} turn={14} />
        <Thing name="party-popper" x={56} y={330} size={70} />
        <Sparkles x={20} y={40} width={262} height={300} count={8} seed={5} size={18} />
      </g>
    ),
  },
  "spinoff-logo": picture(300, 190, () => (
    <g>
      <Glow x={150} y={95} radius={140} colour="#ff6fae" strength={0.6} />
      <Title text="SPIN" font="heavyItalic" size={96} x={146} y={88} width={270} material={gold} />
      <Title text="OFF" font="heavyItalic" size={96} x={154} y={168} width={270} material={rose} />
      <Sparkles x={10} y={10} width={280} height={170} count={6} seed={2} size={18} />
    </g>
  )),
  /** Spotlights over both sides of a battle. */
  "skyscraper-battle-lights": {
    width: 302,
    height: 251,
    soft: true,
    draw: () => (
      <g>
        {repeat(6, (index) => {
          // The lamps hang 50 apart, from x 25 to 275. The lean runs from 65 over 13 and -13 to
          // -65, so the beams point inwards, the outer ones most. The first lands around x 90 and
          // the last around 210.
          const [x, lean] = [25 + index * 50, (index - 2.5) * -26];
          // The left three are orange, the right three blue. The colour must be written with six
          // digits, because two more for the opacity are added to it below.
          const colour = index < 3 ? "#ffb45c" : "#6fb4ff";
          // Each beam widens from 10 units at the lamp to 68 at the bottom edge, and its colour
          // fades to nothing there, so the end of the picture does not show as a hard line. The
          // white glow is painted afterwards and covers the narrow top.
          return (
            <g>
              <path
                d={`M${x - 5} 0L${x + lean - 34} 251H${x + lean + 34}L${x + 5} 0Z`}
                fill={falling(`${colour}99`, `${colour}26 55%`, `${colour}00`)}
              />
              <Glow x={x} y={2} radius={26} colour="#ffffff" strength={0.85} />
            </g>
          );
        })}
      </g>
    ),
  },
} satisfies Record<string, Picture>;
