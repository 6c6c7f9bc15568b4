// What a game's card tells in its corner, and the small marks on list entries.

import type { ReactNode } from "react";
import {
  amethyst,
  gold,
  type Material,
  onyx,
  polishedGold,
  rose,
  ruby,
  sapphire,
  tangerine,
  turquoise,
} from "../drawing/materials.ts";
import { box, ellipse } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

/** A coloured disc in a golden ring, 66 wide. */
const badge = (material: Material, emblem: ReactNode): Picture => ({
  width: 66,
  height: 66,
  // The disc is 5 smaller in radius than the gold behind it, and that difference is the visible
  // ring. The emblem is painted last and is not moved, so whoever passes one must draw it around
  // (33, 32), as the two helpers below do.
  draw: () => (
    <g>
      <Solid path={ellipse(33, 32, 29)} material={polishedGold} outline={2.5} rim={2} gloss={0} />
      <Solid path={ellipse(33, 32, 24)} material={material} outline={1.2} rim={2} shadow={0} gloss={0.25} />
      {emblem}
    </g>
  ),
});

const thing = (name: string) => <Thing name={name} x={33} y={32} size={40} />;

/**
 * Symbols are a little larger than the pictures from the other helper, 42 against 40, and are
 * always gold, so they stay readable on the dark discs too.
 */
const sign = (name: string) => (
  <SolidSymbol name={name} x={33} y={32} size={42} material={gold} outline={2} />
);

/** One corner is blue, the other red. */
const battle = (corner: Material) => badge(corner, thing("crossed-swords"));

/**
 * One picture serves two names, so the card and the drawer cannot drift apart. To make them
 * differ, give each its own badge.
 */
const spinOff = badge(rose, sign("arrows-clockwise-bold"));

const micro = (material: Material, symbol?: string): Picture => ({
  width: 40,
  height: 40,
  // Without a symbol the test yields undefined, nothing is drawn for it, and the plain disc
  // remains.
  draw: () => (
    <g>
      <Solid path={ellipse(20, 19, 16)} material={material} outline={2} rim={1.5} />
      {symbol && <WhiteSymbol name={symbol} x={20} y={19} size={22} />}
    </g>
  ),
});

export const lobbyBadges = {
  "badge-arcade": badge(sapphire, thing("joystick")),
  "badge-mission": badge(amethyst, thing("bullseye")),
  "mystery-lobby-badge": badge(amethyst, sign("question-mark-bold")),
  "tour-badge": badge(turquoise, thing("compass")),
  "badge-spin-off": spinOff,
  "badge-spin-off-drawer": spinOff,
  "badge-slotbattle-left": battle(tangerine),
  "badge-slotbattle-right": battle(sapphire),
  "badge-slotbattle-both": battle(amethyst),
  "badge-locked": badge(onyx, sign("lock-simple-fill")),
  "badge-for-sale": badge(onyx, sign("shopping-cart-simple-fill")),
  "badge-mystery-empty-small": {
    width: 236,
    height: 44,
    // The pill starts at x 24, behind the disc, which spans 4 to 40 and hides its rounded left
    // end. The rest, up to 232, stays empty.
    draw: () => (
      <g>
        <Solid path={box(24, 4, 208, 34, 17)} material={amethyst} outline={2.5} rim={1.5} gloss={0.15} />
        <Solid path={ellipse(22, 21, 18)} material={polishedGold} outline={2} gloss={0} />
        <SolidSymbol name="question-mark-bold" x={22} y={21} size={26} material={amethyst} outline={1.2} />
      </g>
    ),
  },
  "badge-micro-empty": micro(tangerine),
  "badge-micro-hourglass": micro(sapphire, "hourglass-medium-fill"),
  "badge-micro-warning": micro(ruby, "warning-fill"),
} satisfies Record<string, Picture>;
