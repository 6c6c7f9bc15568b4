// The round trips through several games: where they are chosen, their map, and what explains them.

import { CoinStack } from "../drawing/coin.tsx";
import { Glow, Rays } from "../drawing/light.tsx";
import { amethyst, gold, type Material, polishedGold, tangerine, turquoise } from "../drawing/materials.ts";
import { falling } from "../drawing/paint.tsx";
import { box, ellipse, star } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { Title } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * The dark face laid over a slightly larger golden shape, which stays visible as a rim: 6 wide in
 * "selector-bg", 5 wide in `multiplier`. Both use this one material, so a change of colour shows
 * in the two of them. The body goes from the lightest colour to the darkest.
 */
const deepWater: Material = {
  body: ["#14667a", "#0c4656 40%", "#06303e"],
  outline: "#021a24",
  shine: 0.5,
};

/** A dark field, sunk into what is around it. */
const sunk = (width: number, height: number) =>
  picture(width, height, () => (
    <>
      <path d={box(0, 0, width, height, height / 2)} fill={falling("#00131c", "#0e5266 92%", "#5fc4cc")} />
      <path d={box(2, 2, width - 4, height - 5, height / 2)} fill={falling("#021c28", "#08384a")} />
    </>
  ));

/**
 * A plain function that returns an element, called with positions in order rather than used as a
 * tag. The mark is gold for all; leaving out the material gives tangerine, as for the knob's
 * ticket of width 36.
 */
const ticket = (x: number, y: number, width: number, turn: number, material = tangerine) => (
  <Ticket x={x} y={y} width={width} turn={turn} material={material} mark={gold} />
);

/**
 * Built once on loading and handed out again at each draw, which works because an element is a
 * fixed description without state. Order matters: the glow lies behind, the side tickets follow,
 * and the larger one covers their inner ends. The side tickets stand 49 to either side of x = 125,
 * the middle of the 250 wide picture.
 */
const tickets = (
  <g>
    <Glow x={125} y={80} radius={86} strength={0.6} />
    {ticket(76, 78, 112, -32, amethyst)}
    {ticket(174, 78, 112, 22, turquoise)}
    {ticket(125, 88, 130, -8)}
  </g>
);

/** Spin more, win more, bet more, and reached. */
const goals = [
  <Thing key="spin" name="slot-machine" x={27} y={27} size={44} />,
  <Thing key="win" name="money-bag" x={27} y={27} size={44} />,
  <CoinStack key="bet" x={27} y={46} radius={17} count={5} />,
  <Thing key="reached" name="check-mark-button" x={27} y={27} size={44} />,
];

/**
 * Row numbers carry meaning here. "goal-icons" reads `goals` by row, so its count of 4 must match
 * that list and the order of the list is the order of the rows. `multiplier` writes row + 2, which
 * gives ×2 in the first row and ×5 in the last. Several pictures get their edge by laying a
 * smaller form over a larger one: the progress bar's dark field is inset by 2 with its corner cut
 * from 9 to 7, and the green check of 68 lies on a white one of 82.
 */
export const slotTours = {
  "selector-bg": picture(920, 220, () => (
    <>
      <Solid path={box(6, 4, 908, 208, 28)} material={polishedGold} outline={3} shadow={5} />
      <Solid
        path={box(12, 10, 896, 196, 23)}
        material={deepWater}
        outline={1}
        rim={2}
        gloss={0.08}
        shadow={0}
      />
    </>
  )),
  "selector-window": sunk(230, 60),
  "slider-background": sunk(840, 64),
  "slider-knob": picture(64, 64, () => (
    <>
      <Solid path={ellipse(32, 30, 26)} material={polishedGold} />
      {ticket(32, 31, 36, -18)}
    </>
  )),
  "timer-icon": picture(32, 32, () => <WhiteSymbol name="timer-bold" x={16} y={16} size={30} />),

  "goal-icons": rows(54, 54, 4, (row) => goals[row]),
  /** What the tour's bonus is multiplied by, with one goal reached and with more. */
  multiplier: rows(84, 84, 4, (row) => (
    <>
      <Solid path={ellipse(42, 40, 36)} material={polishedGold} />
      <Solid path={ellipse(42, 40, 31)} material={deepWater} outline={1.5} rim={2} gloss={0.1} shadow={0} />
      <Title text={`×${row + 2}`} font="heavyItalic" size={42} x={40} y={55} width={54} material={gold} />
    </>
  )),
  "back-arrow-icon": picture(28, 28, () => <WhiteSymbol name="caret-left-bold" x={14} y={14} size={26} />),
  "map-icon": picture(40, 40, () => <Thing name="world-map" x={20} y={20} size={34} />),
  "tour-progress-bar": picture(96, 18, () => (
    <>
      <path d={box(0, 0, 96, 18, 9)} fill={falling("#fff2a6", "#ffc93a 40%", "#a85a00")} />
      <path d={box(2, 2, 92, 14, 7)} fill="#1c0a2c" />
    </>
  )),
  "icon-checked-white-stroke": picture(78, 78, () => (
    <>
      <FlatSymbol name="check-bold" x={39} y={39} size={82} colour="#ffffff" />
      <FlatSymbol name="check-bold" x={39} y={39} size={68} colour="#2fa314" />
    </>
  )),

  "tours-tutorial-tickets": picture(250, 170, () => tickets),
  "tours-tutorial-lines": picture(110, 60, () => (
    <path
      d="M8 38Q50 4 96 26M80 12L98 27L78 40"
      fill="none"
      stroke="#ffd83d"
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  )),
  "tours-tutorial-progress": picture(330, 210, () => (
    <>
      <Rays x={165} y={96} radius={104} count={18} colour="#ffe26a" strength={0.6} />
      <Solid path={star(165, 92, 84, 10)} material={gold} outline={5} />
      <Title text="XP" font="heavyItalic" size={58} x={163} y={116} width={90} material={polishedGold} />
      {ticket(70, 150, 116, -24, amethyst)}
      {ticket(262, 150, 116, 18)}
    </>
  )),
  "tours-tutorial-map": picture(330, 210, () => (
    <>
      <Glow x={165} y={105} radius={104} colour="#7ae8ff" strength={0.6} />
      <Thing name="world-map" x={165} y={96} size={186} />
      <Thing name="slot-machine" x={56} y={146} size={104} />
      <Thing name="compass" x={278} y={148} size={96} />
    </>
  )),
} satisfies Record<string, Picture>;
