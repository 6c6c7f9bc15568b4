// The league of teams: a medal for each tier, richer from tier to tier, its emblem, its divisions and its name.

import { inLanguages } from "../drawing/in-languages.ts";
import { Laurel } from "../drawing/laurel.tsx";
import { type FontName, letters } from "../drawing/lettering.ts";
import { Glow, Rays } from "../drawing/light.tsx";
import {
  amethyst,
  bronze,
  gold,
  type Material,
  polishedGold,
  ruby,
  sapphire,
  silver,
} from "../drawing/materials.ts";
import { box, ellipse, star } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

/**
 * The three flags are independent extras. Left out, they are undefined and count as false, so a
 * plain tier needs just its two materials.
 */
interface Tier {
  metal: Material;
  field: Material;
  wreath?: boolean;
  points?: boolean;
  crown?: boolean;
}

const medal = ({ metal, field, wreath, points, crown }: Tier): Picture => ({
  width: 160,
  height: 160,
  draw: () => {
    // The disc shrinks from 58 to 50 when something stands around it. The laurel is drawn with
    // radius 58 and the star with 66, so a disc of full size would hide most of them. The crown
    // does not count here, since it sits on top.
    const radius = wreath || points ? 50 : 58;
    // Painted from back to front: rays, star, laurel, disc, field, dots, crown. The field is 9
    // smaller than the disc, and the dots run at radius - 4.5, in the middle of the ring left
    // over. There are 24 of them, 15 degrees apart, clockwise from the top: with radius 50, index
    // 0 is at (80, 36.5) and index 6 at (125.5, 82). The crown comes last and covers the uppermost
    // ones.
    return (
      <g>
        {crown && <Rays x={80} y={82} radius={80} count={18} colour="#ffe26a" strength={0.9} />}
        {points && <Solid path={star(80, 83, 66, 4, 16, 0.88)} material={metal} outline={2.5} gloss={0} />}
        {wreath && <Laurel x={80} y={84} radius={58} material={metal} leaves={8} />}
        <Solid path={ellipse(80, 82, radius)} material={metal} outline={3} rim={3} gloss={0} />
        <Solid
          path={ellipse(80, 82, radius - 9)}
          material={field}
          outline={1.5}
          rim={3}
          shadow={0}
          gloss={0.2}
        />
        {repeat(24, (index) => (
          <circle
            cx={80 + (radius - 4.5) * Math.sin((index / 12) * Math.PI)}
            cy={82 - (radius - 4.5) * Math.cos((index / 12) * Math.PI)}
            r={1.7}
            fill="#ffffff"
            fillOpacity={0.75}
          />
        ))}
        {crown && (
          <SolidSymbol name="crown-simple-fill" x={80} y={20} size={50} material={gold} outline={2.5} />
        )}
      </g>
    );
  },
});

/** Wings around a star, in the tier's metal. */
const emblem = (metal: Material): Picture => ({
  width: 80,
  height: 64,
  // The second wing is the first one mirrored about x 40, the middle of the picture. From feather
  // to feather the tip moves inwards and down, from (4, 14) over (9, 25) to (14, 36), so the lower
  // feathers are shorter and overlap those above. Their roots all end at x 38, where the star,
  // painted afterwards, covers them.
  draw: () => (
    <g>
      {repeat(2, (side) => (
        <g transform={side ? "translate(80 0) scale(-1 1)" : undefined}>
          {repeat(3, (feather) => (
            <Solid
              path={`M38 ${40 + feather * 4}C${24 - feather * -4} ${38 + feather * 4} ${6 + feather * 6} ${30 + feather * 8} ${4 + feather * 5} ${14 + feather * 11}C${16 + feather * 4} ${20 + feather * 9} ${28 + feather * 2} ${24 + feather * 7} 38 ${26 + feather * 6}Z`}
              material={metal}
              outline={1.6}
              rim={1}
              gloss={0}
              shadow={0.5}
            />
          ))}
        </g>
      ))}
      <Solid path={star(40, 31, 23, 3, 5, 0.56)} material={metal} outline={2.2} rim={1.6} />
    </g>
  ),
});

/** The division's number on a small shield. */
const division = (numeral: string, metal: Material): Picture => ({
  width: 40,
  height: 30,
  // The numeral takes the outline colour of its own metal, so it matches the shield's edge and
  // stands out from the body in each of the metals without a colour of its own. It is centred at x
  // 20, the middle of the shield, which spans 3 to 37.
  draw: () => (
    <g>
      <Solid
        path={box(3, 2.5, 34, 23, [6, 6, 11, 11])}
        material={metal}
        outline={1.8}
        rim={1.5}
        shadow={1}
        gloss={0.2}
      />
      <path d={letters({ text: numeral, font: "heavy", size: 18, x: 20, y: 20.5 })} fill={metal.outline} />
    </g>
  ),
});

/** As large as its place on the screen, from the lowest tier to the highest. */
const TITLES = [
  { metal: bronze, width: 108, height: 28 },
  { metal: bronze, width: 172, height: 28 },
  { metal: silver, width: 180, height: 28 },
  { metal: silver, width: 136, height: 30 },
  { metal: gold, width: 180, height: 30 },
  { metal: gold, width: 116, height: 32 },
  { metal: gold, width: 112, height: 32 },
];

/**
 * Draws one strip with a row for each entry of TITLES. Names and TITLES are matched by position
 * alone, so a list has to run from the lowest tier to the highest. The row size of 180 by 32 is
 * the largest width and height in the table, and a larger entry would need larger rows.
 */
const titles = (names: readonly string[], font: FontName) =>
  rows(180, 32, TITLES.length, (row) => {
    // Reading an array by number may give undefined for the type checker, hence the fallback. It
    // is not reached while the number of rows comes from TITLES.length.
    const { metal, width, height } = TITLES[row] ?? { metal: gold, width: 0, height: 0 };
    // The text is sized and placed within the entry's own width, counted from the row's left edge
    // and not centred in the 180 units. For the first entry, 108 by 28, that gives a size of
    // 27.44, a centre at x 54, a baseline at y 21.84 and a width of 100, which leaves 4 units on
    // either side for the outline.
    const line = { font, size: height * 0.98, x: width / 2, y: height * 0.78, width: width - 8 };
    // A name missing from the list becomes an empty text, so the rows after it keep their places
    // in the strip.
    return (
      <Solid
        path={letters({ text: names[row] ?? "", ...line })}
        material={metal}
        outline={2}
        rim={1}
        shadow={1.2}
        gloss={0.3}
      />
    );
  });

/** As drawn by hand, from words to what they are about. */
const strokes = { fill: "none", stroke: "#ffffff", strokeWidth: 5, strokeLinecap: "round" } as const;

/**
 * The medals gain extras from tier to tier, and the last one has all three. For the titles, the
 * lists of words are handed over together with the function that draws them. Every list holds
 * seven names, in the order of TITLES. A new tier therefore needs a medal, a TITLES entry and one
 * more word in each language.
 */
export const league = {
  "league-arrow": {
    width: 40,
    height: 40,
    draw: () => <WhiteSymbol name="arrow-fat-up-fill" x={20} y={20} size={34} />,
  },
  "league-note-arrow": {
    width: 90,
    height: 64,
    // One path holds both strokes. The first curves from the lower right to (10, 26), and the
    // second draws the head from (26, 6) over its point at (8, 27) to (36, 35). The shared style
    // has no fill, since a filled curve would turn into a solid shape.
    draw: () => <path d="M84 54C70 20 40 8 10 26M26 6L8 27l28 8" {...strokes} />,
  },
  "icon-league-launch": {
    width: 64,
    height: 64,
    draw: () => <Thing name="party-popper" x={32} y={32} size={56} />,
  },
  "league-trophies": {
    width: 260,
    height: 170,
    // The medals are turned by opposite angles and stand lower than the trophy, which is nearly
    // twice their size. It is painted last so that it stands in front of both.
    draw: () => (
      <g>
        <Glow x={130} y={110} radius={120} strength={0.6} />
        <Thing name="2nd-place-medal" x={52} y={122} size={84} turn={-10} />
        <Thing name="3rd-place-medal" x={212} y={126} size={76} turn={12} />
        <Thing name="trophy" x={132} y={88} size={150} />
      </g>
    ),
  },
  "league-medal-novice": medal({ metal: bronze, field: bronze }),
  "league-medal-apprentice": medal({ metal: bronze, field: sapphire, wreath: true }),
  "league-medal-challenger": medal({ metal: silver, field: sapphire }),
  "league-medal-master": medal({ metal: silver, field: amethyst, wreath: true }),
  "league-medal-champion": medal({ metal: polishedGold, field: sapphire, points: true }),
  "league-medal-hero": medal({ metal: polishedGold, field: amethyst, wreath: true, points: true }),
  "league-medal-elite": medal({ metal: polishedGold, field: ruby, wreath: true, points: true, crown: true }),
  "league-medal-logo-bronze": emblem(bronze),
  "league-medal-logo-silver": emblem(silver),
  "league-medal-logo-gold": emblem(gold),
  "league-medal-I-bronze": division("I", bronze),
  "league-medal-II-bronze": division("II", bronze),
  "league-medal-I-silver": division("I", silver),
  "league-medal-II-silver": division("II", silver),
  "league-medal-I-gold": division("I", gold),
  "league-medal-II-gold": division("II", gold),
  ...inLanguages(
    "league-titles",
    {
      de: ["Neuling", "Lehrling", "Herausforderer", "Meister", "Champion", "Held", "Elite"],
      el: ["Αρχάριος", "Μαθητευόμενος", "Διεκδικητής", "Μάστερ", "Πρωταθλητής", "Ήρωας", "Ελίτ"],
      en: ["Novice", "Apprentice", "Challenger", "Master", "Champion", "Hero", "Elite"],
      es: ["Novato", "Aprendiz", "Aspirante", "Maestro", "Campeón", "Héroe", "Élite"],
      fr: ["Novice", "Apprenti", "Challenger", "Maître", "Champion", "Héros", "Élite"],
      it: ["Novizio", "Apprendista", "Sfidante", "Maestro", "Campione", "Eroe", "Élite"],
      ro: ["Novice", "Ucenic", "Competitor", "Maestru", "Campion", "Erou", "Elită"],
      tr: ["Acemi", "Çırak", "Yarışmacı", "Usta", "Şampiyon", "Kahraman", "Elit"],
    },
    titles,
  ),
};
