// The company of the fair: animals in their Sunday best, and the fruits of the machines.

import { Glow, Sparkles } from "../drawing/light.tsx";
import { amethyst, gold, ivory, type Material, ruby } from "../drawing/materials.ts";
import { Solid } from "../drawing/solid.tsx";
import { Thing } from "../drawing/thing.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * Puts animals together from a head and an optional hat, both measured from the chin, and uses
 * them as hosts, as a small group and as a row along a screen. A host derives middle, neck and
 * head size from its picture's size, builds coat, shirt and bow around them, and adds the head
 * last. The remaining pictures place fruits, lights or a clapper board directly. Company is
 * exported as an element to be set into a larger drawing, while the others are entries with their
 * own size.
 */
interface CharacterProps {
  head: string;
  x: number;
  /** Where the chin is. */
  y: number;
  size: number;
  /**
   * Left out, the head stays bare. A crown sits a little lower than other hats: at size 240 a top
   * hat is placed 254.4 above the chin, a crown would be at 237.6.
   */
  hat?: string;
  /**
   * In degrees, clockwise when positive. Head and hat turn together around the chin, so the chin
   * stays where it was placed.
   */
  turn?: number;
}

/** A head with a hat that sits well on any of them. */
const Character = ({ head, x, y, size, hat, turn = 0 }: CharacterProps) => (
  <g transform={`rotate(${turn} ${x} ${y})`}>
    <Thing name={head} x={x} y={y - size * 0.5} size={size} />
    {hat && <Thing name={hat} x={x} y={y - size * (hat === "crown" ? 0.99 : 1.06)} size={size * 0.56} />}
  </g>
);

interface HostProps {
  head: string;
  hat: string;
  coat: Material;
  width: number;
  height: number;
}

/** A host of the fair from head to hip, in tails and with a bow tie. */
const host = ({ head, hat, coat, width, height }: HostProps) =>
  picture(width, height, () => {
    // For 220 by 306 this gives middle 110, neck 174.4 and head size 128.5. The hat then reaches
    // up to about y 6, so a larger share for the head or a higher neck would push it out of the
    // picture.
    const [middle, neck, size] = [width / 2, height * 0.57, height * 0.42];
    // Runs from the left of the collar over the shoulder, along the hem and back up as a mirror
    // image. The hem lies 30 below the picture, so its outline does not show and the figure seems
    // to go on.
    const coatPath = `M${middle - size * 0.2} ${neck - 10}C${middle - size * 0.62} ${neck + 4} ${middle - size * 0.66} ${neck + 40} ${middle - size * 0.64} ${height + 30}H${middle + size * 0.64}C${middle + size * 0.66} ${neck + 40} ${middle + size * 0.62} ${neck + 4} ${middle + size * 0.2} ${neck - 10}Z`;
    const shirt = `M${middle - size * 0.2} ${neck - 12}L${middle} ${height * 0.94}L${middle + size * 0.2} ${neck - 12}Z`;
    // Two triangles that meet in a knot at the middle. Their measures are fixed units, so unlike
    // coat and shirt the bow does not grow with the head.
    const bow = `M${middle} ${neck + 12}L${middle - 26} ${neck - 1}V${neck + 25}ZL${middle + 26} ${neck - 1}V${neck + 25}Z`;
    return (
      <g>
        <Solid path={coatPath} material={coat} outline={5} rim={4} gloss={0.15} />
        <Solid path={shirt} material={ivory} outline={3} rim={2} gloss={0} shadow={0} />
        {[0.74, 0.83].map((share) => (
          <circle key={share} cx={middle} cy={height * share} r={4} fill="#5c2200" />
        ))}
        <Solid path={bow} material={gold} outline={3} rim={2} />
        <Character head={head} hat={hat} x={middle} y={neck + 4} size={size} />
      </g>
    );
  });

/** Along the lower edge of a screen. */
export const Company = () => (
  <g>
    <Character head="koala" x={96} y={800} size={210} turn={-6} />
    <Character head="unicorn" x={1266} y={800} size={230} turn={6} />
    <Character head="panda" x={296} y={806} size={240} hat="top-hat" turn={-4} />
    <Character head="tiger-face" x={1060} y={806} size={240} hat="top-hat" turn={4} />
    <Character head="fox" x={500} y={812} size={240} turn={-3} />
    <Character head="bear" x={862} y={812} size={240} turn={3} />
    <Character head="lion" x={683} y={812} size={290} hat="crown" />
  </g>
);

export const characters = {
  "host-left": host({ head: "fox", hat: "top-hat", coat: amethyst, width: 220, height: 306 }),
  "host-right": host({ head: "panda", hat: "top-hat", coat: ruby, width: 188, height: 308 }),
  "figure-video": picture(160, 170, () => (
    <g>
      <Glow x={80} y={100} radius={78} />
      <Thing name="clapper-board" x={80} y={100} size={126} />
    </g>
  )),
  "character-group": {
    width: 540,
    height: 200,
    // The lion comes last to stand in front of its neighbours. The chins lie 4 to 6 below the
    // lower edge of 200, so the heads rise from behind it.
    draw: () => (
      <g>
        <Glow x={270} y={120} radius={120} />
        <Character head="koala" x={54} y={204} size={92} turn={-5} />
        <Character head="unicorn" x={486} y={204} size={96} turn={5} />
        <Character head="panda" x={140} y={206} size={108} turn={-3} />
        <Character head="tiger-face" x={400} y={206} size={108} turn={3} />
        <Character head="lion" x={270} y={206} size={138} hat="crown" />
      </g>
    ),
  },
  "left-fruit": {
    width: 60,
    height: 350,
    // The fruits follow at steps of 68 and end near y 203; the rest of the height of 350 stays
    // empty.
    draw: () => (
      <g>
        <Thing name="cherries" x={30} y={40} size={54} turn={-10} />
        <Thing name="lemon" x={32} y={108} size={50} turn={14} />
        <Thing name="grapes" x={29} y={176} size={54} />
      </g>
    ),
  },
  "right-fruit": {
    width: 60,
    height: 350,
    draw: () => (
      <g>
        <Thing name="watermelon" x={30} y={40} size={54} turn={8} />
        <Thing name="strawberry" x={30} y={108} size={50} turn={-12} />
        <Thing name="tangerine" x={30} y={176} size={52} />
      </g>
    ),
  },
  "side-sparkles": {
    width: 110,
    height: 290,
    // The glow is centred on the left edge, so only its right half is seen.
    draw: () => (
      <g>
        <Glow x={0} y={106} radius={104} strength={0.5} />
        <Sparkles x={16} y={20} width={74} height={172} count={12} seed={8} size={18} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
