// What popups and their footers stand on: a colour lit from one side, rays from there, and for rewards the
// things that one has won.

import type { ReactNode } from "react";
import { CoinPile } from "../drawing/coin.tsx";
import { Bokeh, Confetti, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold, type Material, sapphire } from "../drawing/materials.ts";
import { roundAt, type Stop } from "../drawing/paint.tsx";
import { star } from "../drawing/paths.ts";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

/**
 * This is the size for every picture here except the two footers. It sets only the picture's own
 * size: LitGround's defaults, Winnings and Faces repeat 900 and 600 as plain numbers, so a change
 * here has to be made there as well.
 */
const popup = { width: 900, height: 600 };

/** From the lit middle to the dark edge. */
type Tones = readonly [lit: Stop, body: Stop, edge: Stop];

/**
 * LitGround reads these tones by position: the first at the light's source, the second at 48% of
 * the reach, the third at its end. It appends the 48% itself, so the middle entry has to be a bare
 * colour without a position of its own.
 */
const green: Tones = ["#5fd13a", "#1f8f25", "#0a4a1c"];
const yellow: Tones = ["#ffc22e", "#ee8f0a", "#a34a00"];
const paleYellow: Tones = ["#ffe680", "#f9b81e", "#d47806"];
const red: Tones = ["#ff6a4a", "#c9142e", "#5c0420"];
const blue: Tones = ["#4fb8ff", "#1c5fe0", "#0b2378"];
const violet: Tones = ["#a45cff", "#5a22c4", "#1e0a5c"];
const brown: Tones = ["#d98a2e", "#8a3f12", "#3a1404"];
const magenta: Tones = ["#ff7ac8", "#c42a94", "#5c0a5a"];
const turquoise: Tones = ["#4fe8d8", "#12a0ac", "#06405c"];
const plum: Tones = ["#8a3a9e", "#4a1266", "#1c0530"];

/**
 * Width and height fall back to the popup's size, so a picture of another size has to pass both
 * here and state them again as its own.
 */
interface GroundProps {
  width?: number;
  height?: number;
  tones: Tones;
  /** Height of the light's source, as a share of the picture. */
  source?: number;
  /**
   * One colour for both the fan and the glow at its centre. Without it neither is drawn and only
   * the gradient remains.
   */
  rays?: Stop;
  /**
   * Applies to the fan alone; the glow keeps its fixed 0.55.
   */
  strength?: number;
}

function LitGround({ width = 900, height = 600, tones, source = 0.5, rays, strength = 0.32 }: GroundProps) {
  // The reach follows the longer side. For a popup it is 900 * 0.75 = 675, which makes the fan's
  // radius 844 and the glow's 270. Even with the source at 0.12, so at y = 72, the lower corners
  // are 694 away and still lie within the fan.
  const [x, y, reach] = [width / 2, height * source, Math.max(width, height) * 0.75];
  return (
    <g>
      <rect
        width={width}
        height={height}
        fill={roundAt(x, y, reach, tones[0], `${tones[1]} 48%`, tones[2])}
      />
      {rays && <Rays x={x} y={y} radius={reach * 1.25} count={22} colour={rays} strength={strength} />}
      {rays && <Glow x={x} y={y} radius={reach * 0.4} colour={rays} strength={0.55} />}
    </g>
  );
}

/**
 * Puts `above` over the lit ground, so whatever is passed covers the gradient and the rays. The
 * picture keeps the popup's size whatever the props say; a width or height in them would change
 * only the ground within it.
 */
const ground = (props: GroundProps, above?: ReactNode): Picture => ({
  ...popup,
  oneFile: true,
  draw: () => (
    <g>
      <LitGround {...props} />
      {above}
    </g>
  ),
});

/** A heap along the lower edge: coins, stars or both, higher at the sides than under the text. */
const Winnings = ({ coins, stars }: { coins?: boolean; stars?: Material }) => {
  // Each drawing starts its own sequence from 17, so the heap does not depend on what was drawn
  // before. Every star takes four numbers in a fixed order: place, size, lift, then the last
  // argument of star(). An extra call in between changes all the stars that follow.
  const chance = chances(17);
  // Later pieces cover earlier ones: the two side piles, the low middle pile, the stars on the
  // coins, and the sparkles over everything. The sparkles come even when neither coins nor stars
  // are asked for.
  return (
    <g>
      {coins && <CoinPile x={60} y={606} width={430} height={120} radius={32} seed={3} />}
      {coins && <CoinPile x={840} y={606} width={430} height={120} radius={32} seed={9} />}
      {coins && <CoinPile x={450} y={616} width={520} height={72} radius={32} seed={5} />}
      {stars &&
        repeat(coins ? 16 : 34, (index) => {
          // Spreads the stars evenly and shifts each by up to half a step, so they keep their
          // order from left to right. With coins there are 16 steps of 56.25: index 8 and a chance
          // of 0.5 give 900 * 8.25 / 16 = 464. This count must equal the one given to repeat.
          const x = (900 * (index + 0.5 * chance())) / (coins ? 16 : 34);
          // 0 in the middle and 1 at either edge; it scales the lift, which keeps the stars low
          // under the text. At x = 675 it is 0.5, so with coins and a chance of 0.5 the star's y
          // is 596 - 19 - 11 = 566.
          const side = Math.abs(x - 450) / 450;
          const size = 17 + 17 * chance();
          return (
            <Solid
              path={star(
                x,
                596 - side * 76 * chance() - (coins ? 22 * side : 0),
                size,
                size * 0.18,
                5,
                0.58,
                chance() / 5,
              )}
              material={stars}
              outline={2.5}
              rim={2}
            />
          );
        })}
      <Sparkles width={900} height={420} count={9} seed={4} size={22} />
    </g>
  );
};

/**
 * Light and strength are fixed here, so the rewards differ only in tones, ray colour and winnings.
 * Unlike `ground`, it does not set oneFile.
 */
const reward = (tones: Tones, rays: Stop, winnings: { coins?: boolean; stars?: Material }): Picture => ({
  ...popup,
  draw: () => (
    <g>
      <LitGround tones={tones} source={0.55} rays={rays} strength={0.42} />
      <Winnings {...winnings} />
    </g>
  ),
});

/**
 * A copy with another outline; the shared gold stays as it is for the other pictures.
 */
const goldStar: Material = { ...gold, outline: "#7a0018" };

/** Faces on a wallpaper, pale enough for a text. */
const Faces = () => {
  // Nine names for nine columns. Steps of 4 through a list of 9 meet each name once per row, and
  // adding the row starts the next row one name further. A list whose length shares a factor with
  // 4 would repeat names within a row: with 8 there would be just two. The remainder always falls
  // within the list, so the fallback serves the type alone.
  const names = ["fox", "panda", "lion", "koala", "tiger-face", "unicorn", "bear", "frog", "monkey-face"];
  return repeat(45, (index) => {
    // Five rows of nine, the odd ones moved by half a column. Index 13 is row 1, column 4: x = 50
    // + 400 + 50 = 500, y = 180, the name at 53 % 9 = 8, and a turn of 481 % 30 - 15 = -14. The
    // last face of an odd row is centred on the right edge and is cut in half.
    const [row, column] = [Math.floor(index / 9), index % 9];
    return (
      <Thing
        name={names[(index * 4 + row) % names.length] ?? "fox"}
        x={50 + column * 100 + (row % 2 ? 50 : 0)}
        y={60 + row * 120}
        size={66}
        turn={((index * 37) % 30) - 15}
      />
    );
  });
};

/**
 * A `source` of 0.12 puts the light near the top edge, one around 0.5 behind the middle. In
 * bg-avatars the translucent sheet has to follow the faces, since it is what makes them pale. In
 * bg-multicolour the index picks the corner: odd ones go right, the first two go to the top.
 */
export const popupGrounds = {
  "bg-green": ground(
    { tones: green, source: 0.4 },
    <Bokeh width={900} height={600} count={34} seed={2} size={42} colours={["#b8ff7a"]} />,
  ),
  "bg-green-rays": ground({ tones: green, source: 0.55, rays: "#d6ff8a" }),
  "bg-yellow": ground(
    { tones: yellow, source: 0.45 },
    <Bokeh width={900} height={600} count={34} seed={2} size={42} colours={["#fff6b0"]} />,
  ),
  "bg-yellow-rays": ground({ tones: yellow, source: 0.6, rays: "#fff6b0", strength: 0.45 }),
  "bg-red-error": ground({ tones: red, source: 0.5, rays: "#ff9a7a", strength: 0.2 }),
  "bg-blue-rays": ground({ tones: blue, source: 0.12, rays: "#b5e4ff" }),
  "bg-light-yellow-rays": ground({ tones: paleYellow, source: 0.12, rays: "#fff6b0", strength: 0.4 }),
  "bg-yellow-prestige": ground({ tones: paleYellow, source: 0.12, rays: "#ff5a3a", strength: 0.5 }),
  "rateus-popup-bg": ground(
    { tones: red, source: 0.6, rays: "#ffc24a", strength: 0.4 },
    <Confetti width={900} height={260} count={50} seed={6} size={13} />,
  ),
  "bg-avatars": ground(
    { tones: magenta },
    <g>
      <Faces />
      <rect
        width={900}
        height={600}
        fill={roundAt(450, 300, 600, "#c42a94e8", "#b0248ad0 60%", "#7a1470a0")}
      />
    </g>,
  ),
  "bg-multicolour": ground(
    { tones: turquoise, rays: "#ffffff", strength: 0.25 },
    <g>
      {(["#ff6fae", "#ffd84a", "#8dea5a", "#a45cff"] as const).map((colour, index) => (
        <Glow
          key={colour}
          x={index % 2 ? 900 : 0}
          y={index < 2 ? 0 : 600}
          radius={420}
          colour={colour}
          strength={0.9}
        />
      ))}
      <Confetti width={900} height={600} count={70} seed={3} size={14} />
    </g>,
  ),
  "highroller-info-bg": ground(
    { tones: plum, source: 0.35, rays: "#ff9df2", strength: 0.3 },
    <Sparkles width={900} height={600} count={12} seed={8} size={20} />,
  ),
  "bg-leagues-footer": {
    width: 900,
    height: 180,
    oneFile: true,
    // The size is repeated because LitGround would otherwise draw a ground 600 high. The reach
    // still comes from the width, 675, while the farthest corner is only about 478 from the light,
    // so the darkest tone is never fully reached.
    draw: () => (
      <LitGround width={900} height={180} tones={plum} source={0.9} rays="#ff9df2" strength={0.3} />
    ),
  },
  "avatar-popup-background": {
    width: 900,
    height: 180,
    draw: () => (
      <LitGround width={900} height={180} tones={magenta} source={0.95} rays="#ffd0ee" strength={0.25} />
    ),
  },
  "welcome-popup-bg": {
    ...popup,
    // The tent and the wheel come after the confetti and so stand in front of it.
    draw: () => (
      <g>
        <LitGround tones={violet} source={0.6} rays="#ff9df2" strength={0.4} />
        <Confetti width={900} height={560} count={80} seed={5} size={14} />
        <Thing name="circus-tent" x={96} y={510} size={190} />
        <Thing name="ferris-wheel" x={804} y={500} size={200} />
      </g>
    ),
  },
  "bonus-popup-bg": reward(violet, "#ffd84a", { coins: true }),
  "bonus-popup-bg-green": reward(green, "#f2ff9a", { coins: true }),
  "xp-popup-bg": reward(blue, "#b5e4ff", { stars: sapphire }),
  "xp-popup-bg-lg": reward(brown, "#ffd84a", { stars: goldStar }),
  "bonus-xp-popup-bg": reward(blue, "#b5e4ff", { coins: true, stars: sapphire }),
  "bonus-xp-lg-popup-bg": reward(brown, "#ffd84a", { coins: true, stars: goldStar }),
  "purple-gradient": { ...popup, draw: () => <LitGround tones={violet} source={0.3} /> },
} satisfies Record<string, Picture>;
