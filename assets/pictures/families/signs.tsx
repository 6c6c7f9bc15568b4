// Signs that tell something by themselves: done, beware, wait, look here.

import { arrow } from "../drawing/arrow.ts";
import { symbolPath } from "../drawing/glyphs.ts";
import { emerald, gold, onyx, ruby, silver } from "../drawing/materials.ts";
import { box, ellipse, onCircle, polygon } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import type { Picture } from "../picture.ts";

/** Dots that grow around a circle: what turns while one waits. */
const spinner = (size: number, colour: string, edge: string): Picture => ({
  width: size,
  height: size,
  // Every measure is a share of size, so the 32 and 64 pictures have the same proportions. The
  // ring is still: what shows it has to turn it. The largest dot reaches 0.33 + 0.115 + 0.0125 =
  // 0.4575 of size from the middle, short of the edge at 0.5.
  draw: () =>
    repeat(8, (index) => {
      const [x, y] = onCircle(size / 2, size / 2, size * 0.33, index / 8);
      // Runs from 2/9 to 1, so even the faintest dot can be seen. At size 32 the radius grows from
      // about 2.1 to 3.68.
      const share = (index + 2) / 9;
      return (
        <circle
          cx={x}
          cy={y}
          r={size * 0.115 * (0.45 + 0.55 * share)}
          fill={colour}
          fillOpacity={share}
          stroke={edge}
          strokeOpacity={share}
          strokeWidth={size * 0.025}
        />
      );
    }),
});

const triangle = polygon(
  [
    [61, 6],
    [114, 102],
    [8, 102],
  ],
  16,
);

/**
 * `satisfies` checks each entry as a Picture but keeps the exact names as keys, so a lookup by a
 * wrong name fails to compile.
 */
export const signs = {
  "icon-checked": {
    width: 78,
    height: 78,
    draw: () => <SolidSymbol name="check-fat-fill" x={37} y={35} size={64} material={emerald} outline={4} />,
  },
  /** Somebody has gone. */
  "icon-member-left": {
    width: 36,
    height: 36,
    draw: () => (
      <g>
        <Solid path={ellipse(18, 17, 15)} material={ruby} outline={2} rim={1.5} />
        <WhiteSymbol name="sign-out-bold" x={18} y={17} size={21} />
      </g>
    ),
  },
  "icon-warning": {
    width: 122,
    height: 114,
    // Bar and dot share the triangle's axis at x = 61. The bar ends at 71.5 and the dot starts at
    // 78, which leaves a gap of 6.5.
    draw: () => (
      <g>
        <Solid path={triangle} material={gold} outline={5} rim={4} />
        <path d="M54 37q7-5 14 0l-2.5 33q-4.5 3-9 0Z" fill="#5c2200" />
        <circle cx={61} cy={85} r={7} fill="#5c2200" />
      </g>
    ),
  },
  "icon-search-simple": {
    width: 36,
    height: 36,
    draw: () => (
      <FlatSymbol name="magnifying-glass-bold" x={18} y={18} size={34} colour="#444444" halo="#ffffffb0" />
    ),
  },
  "loader-btn-small": spinner(32, "#5c2200", "#ffe98a"),
  "loader-btn-big": spinner(64, "#5c2200", "#ffe98a"),
  "loader-content": spinner(64, "#ffffff", "#8a3a00"),
  "highlight-arrow": {
    width: 48,
    height: 104,
    draw: () => (
      <Solid
        path={polygon(
          [
            [5, 50],
            [42, 8],
            [42, 92],
          ],
          12,
        )}
        material={gold}
        outline={4}
        rim={3.5}
      />
    ),
  },
  "arrow-right": {
    width: 92,
    height: 64,
    draw: () => <Solid path={arrow(6, 5, 80, 50, 6)} material={gold} outline={4} rim={3} />,
  },
  plus: {
    width: 50,
    height: 54,
    // A cross of 40 by 40 around (25, 27) with arms 14 thick. The path mixes relative steps with
    // absolute H and V, so moving it takes more than a new starting point.
    draw: () => <Solid path="M18 7h14v13h13v14H32v13H18V34H5V20H18Z" material={gold} outline={4} rim={2.5} />,
  },
  "bonus-reminder-arrow": {
    width: 110,
    height: 152,
    // One path is stroked twice, dark first: 17 under 9 leaves a dark edge of 4 on both sides. The
    // colour is also the key, so the two must differ. The pairs mix text and numbers, hence the
    // template that makes the stroke a string.
    draw: () => (
      <g fill="none" strokeLinecap="round" strokeLinejoin="round">
        {[
          ["#4a1a00", 17],
          ["#ffe26a", 9],
        ].map(([colour, width]) => (
          <path
            key={colour}
            stroke={`${colour}`}
            strokeWidth={width}
            d="M96 12C40 18 18 62 34 134M12 104L35 138L62 108"
          />
        ))}
      </g>
    ),
  },
  "btn-paging-arrows": {
    width: 28,
    height: 72,
    // Each half of 36 holds one arrow. The lower is the upper mirrored (28 - 5 = 23, 28 - 24 = 4)
    // and moved down by 36.
    draw: () => (
      <g>
        <Solid
          path={polygon(
            [
              [5, 5],
              [24, 17],
              [5, 29],
            ],
            4,
          )}
          material={gold}
          outline={2}
          rim={1.5}
        />
        <Solid
          path={polygon(
            [
              [23, 41],
              [4, 53],
              [23, 65],
            ],
            4,
          )}
          material={gold}
          outline={2}
          rim={1.5}
        />
      </g>
    ),
  },
  /** The number of the page comes on top. Below, the page on show. */
  "btn-paging": {
    width: 52,
    height: 104,
    // The plates start 52 apart, half the height, so both lie at the same place within their half.
    draw: () => (
      <g>
        <Solid path={box(4, 4, 44, 42, 10)} material={gold} outline={2} rim={1.5} gloss={0} />
        <Solid path={box(4, 56, 44, 42, 10)} material={onyx} outline={2} rim={1.5} gloss={0} />
      </g>
    ),
  },
  "fullscreen-toggle": {
    width: 44,
    height: 44,
    // The transform scales first and then moves by 7 unscaled units. Margins of 7 leave 30, which
    // holds about 256 units of the symbol's path at 0.117; a new scale needs a new margin to stay
    // in the middle.
    draw: () => (
      <g>
        <rect
          x={1}
          y={1}
          width={42}
          height={42}
          rx={9}
          fill="#12062ecc"
          stroke="#ffffffb0"
          strokeWidth={1.5}
        />
        <path d={symbolPath("corners-out-bold")} fill="#ffffff" transform="translate(7 7) scale(0.117)" />
      </g>
    ),
  },
  "icon-downgrade-small": {
    width: 24,
    height: 24,
    // The dot is drawn as two half circles, because an SVG arc that ends where it starts draws
    // nothing.
    draw: () => (
      <g>
        <Solid
          path={polygon(
            [
              [12, 2],
              [22.5, 21],
              [1.5, 21],
            ],
            4,
          )}
          material={ruby}
          outline={1}
          rim={0.8}
          shadow={0}
        />
        <path d="M10.5 8h3l-.6 6.500h-1.800ZM12 18.600a1.5 1.5 0 1 0 0-3a1.5 1.5 0 0 0 0 3" fill="#fff" />
      </g>
    ),
  },
  "icon-members": {
    width: 72,
    height: 72,
    draw: () => (
      <SolidSymbol name="users-three-fill" x={36} y={35} size={70} material={silver} outline={2.5} />
    ),
  },
} satisfies Record<string, Picture>;
