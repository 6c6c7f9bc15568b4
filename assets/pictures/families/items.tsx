// Small things that stand for something: tickets, prices, time, what a VIP gets.

import { Bust } from "../drawing/bust.tsx";
import { Coin, CoinStack } from "../drawing/coin.tsx";
import { Glow, Sparkle } from "../drawing/light.tsx";
import {
  amethyst,
  gold,
  ivory,
  polishedGold,
  ruby,
  sapphire,
  silver,
  tangerine,
} from "../drawing/materials.ts";
import { falling } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import type { Picture } from "../picture.ts";

/** The middle stretches with the price, so it is the same all along. */
const tag = box(3, 4, 130, 44, [10, 22, 22, 10]);

/**
 * The parts are laid out on a grid of 64 units and the whole group is scaled by size / 64, so 64
 * gives a scale of 1 and 32 would give 0.5. Outlines and hands shrink along with the shapes. New
 * parts belong in the 64 grid, not in units of size.
 */
const clock = (size: number): Picture => ({
  width: size,
  height: size,
  // Later parts cover earlier ones. The knob spans y 3 to 12 and the case starts at 35 - 25 = 10,
  // so the case hides the knob's foot. The ivory dial leaves 25 - 18.5 = 6.5 of gold around it.
  // The red wedge runs clockwise from twelve to a little past three, and the short hand lies
  // almost along its lower edge, so moving one means moving the other.
  draw: () => (
    <g transform={`scale(${size / 64})`}>
      <Solid path={box(26, 3, 12, 9, 3)} material={gold} outline={2} rim={1} />
      <Solid path={ellipse(32, 35, 25)} material={polishedGold} outline={2.5} gloss={0} />
      <Solid path={ellipse(32, 35, 18.5)} material={ivory} outline={1} shadow={0} gloss={0} />
      <path d="M32 35L32 21A14 14 0 0 1 45 39Z" fill="#ff5a4a" />
      <path
        d="M32 22V35L41 38"
        fill="none"
        stroke="#2b1f49"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </g>
  ),
});

/**
 * With satisfies, the entries are checked against Picture while the exact keys and fields stay
 * known to the type checker. An annotation as Record<string, Picture> would widen the keys to any
 * string. The draw functions build their shapes when called, not when the module loads.
 */
export const items = {
  "ticket-icon": {
    width: 64,
    height: 64,
    // Place and width are the same as in the noble ticket, so the two can take each other's place
    // without a shift. Only the material differs.
    draw: () => <Ticket x={32} y={31} width={54} material={tangerine} mark={gold} />,
  },
  "ticket-noble": {
    width: 64,
    height: 64,
    draw: () => <Ticket x={32} y={31} width={54} material={amethyst} mark={gold} />,
  },
  pricetag: {
    width: 136,
    height: 54,
    // The spread keeps gold's other properties and replaces the body with a paler run of colours.
    // The right corners have radius 22, half of the tag's height of 44, so that end is a half
    // circle. The hole sits at y 4 + 22 = 26, on the middle line, and at x 119 it lies inside the
    // rounded end that starts at 133 - 22 = 111, clear of the part that stretches.
    draw: () => (
      <g>
        <Solid
          path={tag}
          material={{ ...gold, body: ["#fffbe0", "#fff0a0 50%", "#ffd84a"] }}
          outline={2.5}
          rim={2}
          gloss={0}
        />
        <circle cx={119} cy={26} r={4.5} fill="#5c2200" />
      </g>
    ),
  },
  "pricetag-outline": {
    width: 136,
    height: 54,
    // It uses the same path and the same hole centre as the filled tag, so one lies exactly over
    // the other. The fill is black at about a third of full strength (hex 59 is 89 of 255), which
    // lets the background show through.
    draw: () => (
      <g>
        <path d={tag} fill="#00000059" stroke="#ffffff" strokeWidth={2.5} />
        <circle cx={119} cy={26} r={4} fill="none" stroke="#ffffff" strokeWidth={2} />
      </g>
    ),
  },
  "clock-big": clock(64),
  "mission-points": {
    width: 32,
    height: 40,
    // The ribbon comes first because the medal has to cover its lower end: the disc's top is at 25
    // - 12 = 13, while the ribbon reaches down to 16. Without those 3 units of overlap a gap could
    // open between them. The star shares the disc's centre, (16, 25).
    draw: () => (
      <g>
        <Solid
          path={polygon(
            [
              [9, 2],
              [23, 2],
              [25, 16],
              [7, 16],
            ],
            2,
          )}
          material={ruby}
          outline={1.5}
          rim={1}
          gloss={0}
        />
        <Solid path={ellipse(16, 25, 12)} material={gold} outline={1.8} rim={1.4} />
        <FlatSymbol name="star-fill" x={16} y={25} size={15} colour="#a24a00" halo="#fff6c2" />
      </g>
    ),
  },
  "vip-benefit-bonus": {
    width: 50,
    height: 58,
    draw: () => <Thing name="money-bag" x={25} y={29} size={48} />,
  },
  "vip-benefit-freegames": {
    width: 64,
    height: 64,
    draw: () => <Thing name="slot-machine" x={32} y={32} size={58} />,
  },
  "vip-benefit-countdown": {
    width: 62,
    height: 72,
    // The coin is painted after the clock so that it lies in front. Its edge reaches x 58 and y
    // 69, which stays inside the 62 by 72 picture with a little room for an outline.
    draw: () => (
      <g>
        <Thing name="alarm-clock" x={31} y={32} size={56} />
        <Coin x={46} y={57} radius={12} />
      </g>
    ),
  },
  "vip-benefit-daily": {
    width: 64,
    height: 64,
    // The gift is set up and to the left of the middle, at 30, to make room for the coin, whose
    // edge reaches 61 and 62 in a picture of 64.
    draw: () => (
      <g>
        <Thing name="wrapped-gift" x={30} y={30} size={54} />
        <Coin x={49} y={50} radius={12} />
      </g>
    ),
  },
  coinsAndFriends: {
    width: 162,
    height: 134,
    // The two outer figures are painted before the middle one, which is larger and 14 units lower,
    // so it stands in front of both. The coins come last, at equal height and turned by opposite
    // angles.
    draw: () => (
      <g>
        <Bust x={116} y={54} size={92} material={silver} />
        <Bust x={48} y={54} size={92} material={sapphire} />
        <Bust x={82} y={68} size={108} material={gold} />
        <Coin x={40} y={110} radius={20} open={0.7} turn={-15} />
        <Coin x={122} y={110} radius={20} open={0.7} turn={15} />
      </g>
    ),
  },
  /** Stands in for a player's picture until it is there. */
  "avatar-placeholder": {
    width: 140,
    height: 140,
    // The rectangle fills the full 140 by 140, so whatever lies behind the placeholder does not
    // show through at the corners. The glow comes between it and the bust and sets the head off
    // from the ground.
    draw: () => (
      <g>
        <path d="M0 0H140V140H0Z" fill={falling("#6a3fc0", "#2a1466")} />
        <Glow x={70} y={56} radius={70} colour="#b98cff" strength={0.5} />
        <Bust x={70} y={84} size={152} material={amethyst} />
      </g>
    ),
  },
  "avatar-popup-icon": {
    width: 132,
    height: 64,
    // The lion is larger and painted last, so it overlaps its neighbours. It spans about x 37 to
    // 95, while the fox reaches 48 and the panda begins at 84. Painted earlier, it would lose both
    // its sides to them.
    draw: () => (
      <g>
        <Glow x={66} y={32} radius={32} />
        <Thing name="fox" x={26} y={36} size={44} />
        <Thing name="panda" x={106} y={36} size={44} />
        <Thing name="lion" x={66} y={32} size={58} />
      </g>
    ),
  },
  "avatar-mini-icon": { width: 26, height: 26, draw: () => <Thing name="lion" x={13} y={13} size={24} /> },
  "unused-games-data": {
    width: 160,
    height: 140,
    draw: () => (
      <g>
        <Glow x={80} y={70} radius={70} colour="#8f6bff" />
        <Thing name="slot-machine" x={66} y={66} size={104} />
        <Thing name="wastebasket" x={122} y={96} size={64} />
      </g>
    ),
  },
  "unlocked-purse": {
    width: 164,
    height: 120,
    // The order sets the depth: the stack stands behind the purse, and the loose coin lies in
    // front of it.
    draw: () => (
      <g>
        <CoinStack x={126} y={110} radius={24} count={5} />
        <Thing name="purse" x={66} y={60} size={106} />
        <Coin x={98} y={96} radius={17} open={0.85} turn={-18} />
        <Sparkle x={36} y={26} radius={14} />
      </g>
    ),
  },
  "limit-bonus": {
    width: 160,
    height: 100,
    // Both stacks use y 92, so they stand on one line, and the counts 4 and 6 keep them from
    // looking like copies. The gift is painted last and covers their inner edges.
    draw: () => (
      <g>
        <CoinStack x={38} y={92} radius={24} count={4} seed={2} />
        <CoinStack x={122} y={92} radius={24} count={6} seed={3} />
        <Thing name="wrapped-gift" x={80} y={50} size={84} />
      </g>
    ),
  },
  "new-account-browser": {
    width: 154,
    height: 132,
    // The violet bar repeats the window's x, y, width and corner radius of 12, but rounds just its
    // upper corners, so it fits the top and ends straight below. A change to the window's box has
    // to be made in both. The three dots stand at x 22, 36 and 50, on the bar's middle line at 10
    // + 11 = 21.
    draw: () => (
      <g>
        <Solid path={box(8, 10, 138, 104, 12)} material={ivory} outline={4} gloss={0} />
        <path d={box(8, 10, 138, 22, [12, 12, 0, 0])} fill="#7a3df0" />
        {["#ff5a4a", "#ffd83d", "#6fdc2b"].map((colour, index) => (
          <circle key={colour} cx={22 + 14 * index} cy={21} r={4.5} fill={colour} />
        ))}
        <Bust x={77} y={70} size={66} material={sapphire} />
        <SolidSymbol name="plus-circle-fill" x={112} y={92} size={48} material={{ ...gold }} outline={2.5} />
      </g>
    ),
  },
  "shop-booth-browser": {
    width: 208,
    height: 124,
    // Six stripes of 30 run from x 14 to 194, so the awning sticks out 10 beyond the booth on
    // either side. It is painted last and hangs 10 units over the booth's top edge. Just the
    // outermost upper corners are rounded: stripe 0 on its left, stripe 5 on its right. Even
    // stripes are ruby, odd ones ivory. Another number of stripes needs a new value in the test
    // against 5.
    draw: () => (
      <g>
        <Solid
          path={box(24, 40, 160, 76, 6)}
          material={{ ...amethyst, body: ["#8a4af0", "#4a1e9e"] }}
          outline={4}
          gloss={0}
        />
        <CoinStack x={62} y={112} radius={20} count={3} seed={2} />
        <CoinStack x={104} y={112} radius={20} count={5} seed={4} />
        <CoinStack x={146} y={112} radius={20} count={7} seed={6} />
        {[0, 1, 2, 3, 4, 5].map((stripe) => (
          <Solid
            key={stripe}
            path={box(14 + 30 * stripe, 8, 30, 42, [stripe ? 0 : 8, stripe < 5 ? 0 : 8, 15, 15])}
            material={stripe % 2 ? ivory : ruby}
            outline={2.5}
            gloss={0}
            shadow={0}
          />
        ))}
      </g>
    ),
  },
  "three-slot-icons": {
    width: 136,
    height: 118,
    // The const assertion keeps the entries as tuples of a name and two numbers. Without it the
    // elements would be typed as string or number, and the sums with x and y below would not
    // compile.
    draw: () => (
      <g>
        {(
          [
            ["cherries", 36, 40],
            ["bell", 100, 40],
            ["gem-stone", 68, 80],
          ] as const
        ).map(([name, x, y]) => {
          // The tile runs from y - 32 to y + 28, so its middle is at y - 2, where the symbol is
          // placed too. The upper tiles span x 6 to 66 and 70 to 130. The third starts at y 48,
          // overlaps their lower 20 units and lies in front because it comes last in the list.
          return (
            <g key={name}>
              <Solid path={box(x - 30, y - 32, 60, 60, 12)} material={ivory} outline={3} gloss={0} />
              <Thing name={name} x={x} y={y - 2} size={46} />
            </g>
          );
        })}
      </g>
    ),
  },
  "icon-mission": {
    width: 160,
    height: 160,
    draw: () => (
      <g>
        <Glow x={80} y={80} radius={80} />
        <Thing name="bullseye" x={80} y={82} size={128} />
        <Sparkle x={42} y={40} radius={16} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
