// The plaques of the VIP levels: one shape, a metal or a stone for each; and the light behind them.

import { Glow, Rays, Sparkle } from "../drawing/light.tsx";
import {
  amethyst,
  bronze,
  diamond,
  gold,
  ivory,
  type Material,
  onyx,
  platinum,
  polishedGold,
  ruby,
  sapphire,
  silver,
  tangerine,
} from "../drawing/materials.ts";
import type { Stop } from "../drawing/paint.tsx";
import { ellipse, polygon, star } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { SmallTitle } from "../drawing/title.tsx";
import type { Picture } from "../picture.ts";

/**
 * A hexagon, 120 wide without inset, with its points at the left and right. The inset moves the
 * top and bottom by its full amount, the points by 1.2 times and the corners by 0.8 times as much.
 * With these factors the sloping sides stay nearly parallel and move in by about 1.1 times the
 * inset, so the rim looks even all round. An inset of 3.5 puts the points at 8.2 and 119.8, the
 * top at 8.5 and the bottom at 40.5.
 */
const plaque = (inset: number) =>
  polygon(
    [
      [4 + inset * 1.2, 25],
      [12 + inset * 0.8, 5 + inset],
      [116 - inset * 0.8, 5 + inset],
      [124 - inset * 1.2, 25],
      [116 - inset * 0.8, 44 - inset],
      [12 + inset * 0.8, 44 - inset],
    ],
    7,
  );

/** Pale enough for dark letters. */
const paleRuby: Material = { ...ruby, body: ["#ffd6c8", "#ff8f80 35%", "#f4525a 70%", "#d42a44"] };

const badge = (rim: Material, face: Material): Picture => ({
  width: 128,
  height: 50,
  // The rim is a whole plaque, and the smaller face covers all but a band of it, so the face has
  // to come second. It casts no shadow, since it lies in the rim and not above it. Where both
  // materials are the same, as for bronze, the face's own outline and gloss still set it apart.
  draw: () => (
    <g>
      <Solid path={plaque(0)} material={rim} outline={2.5} rim={1.5} gloss={0} />
      <Solid path={plaque(3.5)} material={face} outline={1} rim={1.5} shadow={0} gloss={0.3} />
    </g>
  ),
});

/** No VIP yet: the place where the plaque will be. */
const emptyBadge = (line: Stop): Picture => ({
  width: 128,
  height: 50,
  // The size is that of a real badge, so one can take the place of the other without moving
  // anything. With an inset of 1, half of the 2.5 wide line reaches about as far out as the edge
  // of the full plaque. Dashes of 7 and gaps of 4 follow each other, and only the line's colour
  // differs between the two variants.
  draw: () => (
    <path
      d={plaque(1)}
      fill="#00000059"
      stroke={line}
      strokeWidth={2.5}
      strokeLinejoin="round"
      strokeDasharray="7 4"
    />
  ),
});

/** The crown beside the credits in the top bar. */
const headerBadge = (rim: Material, face: Material): Picture => ({
  width: 50,
  height: 50,
  // Radii of 21 and 16.5 leave a ring of 4.5. The crown takes the rim's material, not the face's,
  // so the two materials of a level need enough contrast for it to be seen. The centre at 24
  // leaves 3 above the disc and 5 below it.
  draw: () => (
    <g>
      <Solid path={ellipse(25, 24, 21)} material={rim} outline={2.5} rim={1.5} gloss={0} />
      <Solid path={ellipse(25, 24, 16.5)} material={face} outline={1} rim={1.5} shadow={0} gloss={0.3} />
      <SolidSymbol name="crown-fill" x={25} y={24} size={24} material={rim} outline={1.5} />
    </g>
  ),
});

/** The club's own name. */
const logo = (metal: Material, frame: Stop = "#2a0d3c"): Picture => ({
  width: 110,
  height: 50,
  // The crown is drawn after the letters and so lies over them where they meet. The frame goes to
  // the letters alone; the crown keeps an outline of its own material.
  draw: () => (
    <g>
      <SmallTitle text="VIP" font="heavyItalic" size={52} x={58} y={44} material={metal} frame={frame} />
      <SolidSymbol name="crown-fill" x={22} y={13} size={25} turn={-18} material={metal} outline={2} />
    </g>
  ),
});

/** Follows the logo. */
const loungeWord = (metal: Material, frame: Stop = "#2a0d3c"): Picture => ({
  width: 136,
  height: 50,
  // It shares the logo's height and its default frame, because the two pictures of a level stand
  // next to each other. A level that needs another frame has to pass it to both, as black does.
  draw: () => (
    <SmallTitle text="LOUNGE" font="heavyItalic" size={32} x={67} y={39} material={metal} frame={frame} />
  ),
});

/** Stands at the left of a name, and mirrored at its right. */
const swirl = (metal: Material): Picture => ({
  width: 108,
  height: 48,
  // SWIRL is declared further down and is read only when draw runs, by which time the module has
  // been loaded. Both curls start and end at x 84, one at y 22.5 and the other at 25.5, and the
  // star follows to their right, centred on 97, 24, halfway between them.
  draw: () => (
    <g>
      <Solid path={SWIRL} material={metal} outline={2} rim={1} gloss={0} />
      <Solid path={star(97, 24, 10, 0, 4, 0.45)} material={metal} outline={2} rim={1} gloss={0} />
    </g>
  ),
});

/** Two curls that grow out of one line, and taper off. */
const SWIRL =
  "M84 22.5C62 19 54 8 36 7C24 6.500 17 13 20 19.500C22 24 29 23.500 29.500 19C35 24 28 30 20 27.500C9 24 11 7 34 3.500C56 1 66 17 84 22.500Z" +
  "M84 25.500C60 26 56 41 40 44.500C27 47 19 40 23 33.500C25.500 29.500 32 31 31.500 35.500C38 31 31 24.500 23.500 27.500C9 31.500 2 26 2 26C2 26 10 28 18 24.500C34 19 46 28 52 29.500C62 31 68 26 84 25.500Z";

/** Leads from one status to the next. */
const arrow = (metal: Material): Picture => ({
  width: 98,
  height: 52,
  // Each arrow head is the first one moved by 26: they span 8 to 38, 34 to 64 and 60 to 90, which
  // leaves 8 free at both ends of the 98. Each tip reaches into the notch of the next head, and
  // the gap is 12 both at the middle, from 38 to 50, and at the top corners, from 22 to 34. The
  // index can serve as key because the list never changes.
  draw: () => (
    <g>
      {[0, 1, 2].map((index) => (
        <Solid
          key={index}
          path={polygon(
            [
              [8 + 26 * index, 8],
              [22 + 26 * index, 8],
              [38 + 26 * index, 25],
              [22 + 26 * index, 42],
              [8 + 26 * index, 42],
              [24 + 26 * index, 25],
            ],
            2,
          )}
          material={metal}
          outline={2}
          rim={1}
          gloss={0}
        />
      ))}
    </g>
  ),
});

/**
 * Half as wide again as a plaque, 192 against 128, so that the light shows around it on every
 * side.
 */
const shine = (colour: Stop): Picture => ({
  width: 192,
  height: 114,
  // The light is made round and then pressed flat. The transform works from right to left: the
  // centre 96, 96 goes up to 96, 0, the height shrinks to 0.59, and the centre comes down to 96,
  // 57, the middle of the picture. The radius of 96 becomes 56.64 upwards and just fits into the
  // 57 there. The sparkles stay outside the group, or they would be pressed flat too.
  draw: () => (
    <g>
      <g transform="translate(0 57) scale(1 0.59) translate(0 -96)">
        <Glow x={96} y={96} radius={96} colour={colour} strength={0.95} />
        <Rays x={96} y={96} radius={96} count={14} colour={colour} strength={0.8} width={0.45} />
      </g>
      <Sparkle x={38} y={32} radius={15} colour={colour} />
      <Sparkle x={158} y={26} radius={11} colour={colour} />
      <Sparkle x={150} y={84} radius={14} colour={colour} />
    </g>
  ),
});

/**
 * For badges and header badges the first material is the rim, the second the face. Bronze and
 * silver badges use one material twice, while gold sets plain gold into polished gold. The ruby
 * badge has the pale face, but the header badge, logo and swirl of that level use the full ruby.
 * The names of the swirls join the level with an underscore and the others with a hyphen, which
 * matters to code that puts a name together.
 */
export const vipBadges = {
  "vip-badge-none": emptyBadge("#ffffff80"),
  "vip-badge-none-white": emptyBadge("#ffffff"),
  "vip-badge-bronze": badge(bronze, bronze),
  "vip-badge-silver": badge(silver, silver),
  "vip-badge-gold": badge(polishedGold, gold),
  "vip-badge-platinum": badge(silver, platinum),
  "vip-badge-ruby": badge(polishedGold, paleRuby),
  "vip-badge-diamond": badge(ivory, diamond),
  "vip-badge-black": badge(polishedGold, onyx),
  "vip-header-badge-none": headerBadge(silver, onyx),
  "vip-header-badge-novip": headerBadge(gold, amethyst),
  "vip-header-badge-bronze": headerBadge(bronze, onyx),
  "vip-header-badge-silver": headerBadge(silver, sapphire),
  "vip-header-badge-gold": headerBadge(polishedGold, tangerine),
  "vip-header-badge-platinum": headerBadge(platinum, amethyst),
  "vip-header-badge-ruby": headerBadge(polishedGold, ruby),
  "vip-header-badge-diamond": headerBadge(ivory, diamond),
  "vip-header-badge-black": headerBadge(polishedGold, onyx),
  "vip-logo-bronze": logo(bronze),
  "vip-logo-silver": logo(silver),
  "vip-logo-gold": logo(gold),
  "vip-logo-platinum": logo(platinum),
  "vip-logo-ruby": logo(ruby),
  "vip-logo-diamond": logo(diamond),
  "vip-logo-black": logo(onyx, "#f0c24a"),
  "vip-lounge-bronze": loungeWord(bronze),
  "vip-lounge-silver": loungeWord(silver),
  "vip-lounge-gold": loungeWord(gold),
  "vip-lounge-platinum": loungeWord(platinum),
  "vip-lounge-ruby": loungeWord(ruby),
  "vip-lounge-diamond": loungeWord(diamond),
  "vip-lounge-black": loungeWord(onyx, "#f0c24a"),
  "vip-swirl_bronze": swirl(bronze),
  "vip-swirl_silver": swirl(silver),
  "vip-swirl_gold": swirl(gold),
  "vip-swirl_platinum": swirl(platinum),
  "vip-swirl_ruby": swirl(ruby),
  "vip-swirl_diamond": swirl(diamond),
  "vip-arrow-none": arrow(onyx),
  "vip-arrow-bronze": arrow(bronze),
  "vip-arrow-silver": arrow(silver),
  "vip-arrow-gold": arrow(gold),
  "vip-arrow-platinum": arrow(platinum),
  "vip-arrow-ruby": arrow(ruby),
  "vip-arrow-diamond": arrow(diamond),
  "vip-badge-bronze-shine": shine("#ffb066"),
  "vip-badge-silver-shine": shine("#dfe9ff"),
  "vip-badge-gold-shine": shine("#ffd84a"),
  "vip-badge-platinum-shine": shine("#d3b4ff"),
  "vip-badge-ruby-shine": shine("#ff6a5c"),
  "vip-badge-diamond-shine": shine("#ff9df2"),
  "vip-badge-black-shine": shine("#ffc93a"),
};
