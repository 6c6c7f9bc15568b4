/** The pictures of tales and news. In the first tale a parrot knows of a treasure, and a dragon sits on it. */
import { CoinPile } from "#assets/pictures/drawing/coin.tsx";
import { Glow, Rays, Sparkles } from "#assets/pictures/drawing/light.tsx";
import { box } from "#assets/pictures/drawing/paths.ts";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import { paint, save } from "#assets/pictures/painting.ts";
import type { StorySceneName } from "../lobby/game-picture-files.ts";
import { type PlaceName, places } from "../lobby/game-pictures.tsx";

/**
 * Paints the story scenes into files. Each scene is plain data: a place, a hue and the things in
 * it, with their positions in the units of the picture's width and height. paintStoryScene looks a
 * scene up, fills in the default size, has Scene draw it as SVG, then paints that and saves it.
 * Scene stacks the layers from the ground up to the frame, so the order of its elements decides
 * what covers what.
 */
type Placed = [name: string, x: number, y: number, size: number, turn?: number];

interface StoryScene {
  /**
   * Left out, the size is 1000 by 500, and the positions of the things have to fit that.
   */
  width?: number;
  height?: number;
  place: PlaceName;
  /**
   * Also the seed for the place, the coins and the sparkles, so a new hue can move them as well as
   * recolour them.
   */
  hue: number;
  /**
   * Drawn in this order, so later things cover earlier ones where they overlap; the main one
   * mostly comes last. A name may occur only once in a scene, since it serves as the key.
   */
  things: Placed[];
  hasTreasure?: boolean;
  /** What shows the others puts a frame around them. */
  hasFrame?: boolean;
}

/**
 * Spread into the scenes that use it. These have no frame, unlike the invitation, which has the
 * same size but keeps the default.
 */
const slide = { width: 400, height: 667, hasFrame: false };
const popup = { width: 1120, height: 600, hasFrame: false };

/**
 * The type asks for every scene name, so a new name needs an entry here before the code compiles.
 */
const scenes: Record<StorySceneName, StoryScene> = {
  map: {
    place: "sea",
    hue: 205,
    things: [
      ["sailboat", 200, 250, 210, -4],
      ["desert-island", 830, 230, 170],
      ["scroll", 640, 350, 190, 14],
      ["parrot", 490, 260, 300],
    ],
  },
  dragon: {
    place: "cave",
    hue: 265,
    things: [
      ["skull", 160, 400, 110, -14],
      ["old-key", 850, 390, 150, 20],
      ["dragon", 500, 250, 380],
    ],
    hasTreasure: true,
  },
  treasure: {
    place: "sea",
    hue: 20,
    things: [
      ["parrot", 180, 200, 190, -8],
      ["crown", 330, 380, 130, -12],
      ["gem-stone", 680, 385, 120, 10],
      ["dragon-face", 840, 220, 200, 6],
      ["money-bag", 500, 270, 290],
    ],
    hasTreasure: true,
  },
  /** A slide of the lobby's carousel. */
  invitation: {
    width: 400,
    height: 667,
    place: "cave",
    hue: 265,
    things: [
      ["parrot", 110, 190, 150, -10],
      ["dragon-face", 300, 210, 140, 8],
      ["wrapped-gift", 200, 400, 260],
    ],
    hasTreasure: true,
  },

  /** The second tale: what is in that egg? */
  nest: {
    place: "meadow",
    hue: 200,
    things: [
      ["magnifying-glass-tilted-left", 690, 300, 190, 10],
      ["nest-with-eggs", 460, 300, 330],
    ],
  },
  hatching: {
    place: "meadow",
    hue: 245,
    things: [
      ["coin", 290, 230, 130, -14],
      ["pirate-flag", 720, 230, 180, 14],
      ["egg", 500, 280, 320, 12],
    ],
  },
  hatched: {
    place: "sea",
    hue: 185,
    things: [
      ["coin", 220, 340, 170, -8],
      ["pirate-flag", 790, 290, 220, 12],
      ["parrot", 500, 250, 360],
    ],
  },

  rocket: {
    ...popup,
    place: "space",
    hue: 250,
    things: [
      ["ringed-planet", 200, 190, 190, -10],
      ["alien-monster", 910, 180, 150, 8],
      ["rocket", 560, 200, 330],
    ],
  },
  birthday: {
    ...popup,
    place: "fair",
    hue: 285,
    things: [
      ["balloon", 210, 180, 190, -8],
      ["party-popper", 900, 210, 190, -6],
      ["birthday-cake", 560, 190, 320],
    ],
  },
  apps: {
    ...slide,
    place: "sky",
    hue: 265,
    things: [
      ["joker", 105, 150, 130, -12],
      ["game-die", 300, 165, 120, 12],
      ["mobile-phone", 200, 350, 290, 6],
    ],
  },
  survey: {
    ...slide,
    place: "sky",
    hue: 170,
    things: [
      ["light-bulb", 100, 160, 130, -12],
      ["speech-balloon", 300, 170, 130, 8],
      ["clipboard", 190, 370, 270, -6],
      ["pencil", 300, 420, 170],
    ],
  },
  bakery: {
    ...slide,
    place: "town",
    hue: 255,
    things: [
      ["pretzel", 110, 170, 150, -10],
      ["baguette-bread", 300, 190, 160, 8],
      ["croissant", 200, 360, 270],
    ],
  },
};

/** Large enough for a dense screen. */
const SCALE = 1.5;

/**
 * Resolves only when the file has been saved, and rejects if painting or saving fails, so callers
 * have to await it.
 */
export async function paintStoryScene(name: StorySceneName, file: string) {
  // Width and height are taken out here because the defaults must reach both the SVG and the
  // Scene; the two would not match if each chose its own.
  const { width = 1000, height = 500, ...scene } = scenes[name];
  const svg = svgOf({ width, height, draw: () => <Scene {...scene} width={width} height={height} /> });
  await save(await paint(svg, SCALE), file);
}

/**
 * Everything but the frame's lines is clipped to the frame's shape. The lines come after the
 * clipped group, as the clip would cut off their outer half. The dark line is 12 wide and the
 * golden one on top of it 6, which leaves 3 of dark on either side. Rays reach 0.62 of the longer
 * side, 620 for a width of 1000, which is beyond the corners at about 559; the clip removes the
 * rest. The coins lie in front of the light but behind the things.
 */
function Scene({
  width,
  height,
  place,
  hue,
  things,
  hasTreasure,
  hasFrame = true,
}: StoryScene & { width: number; height: number }) {
  // Held in a capitalised variable because JSX would take a lower-case name for an SVG element.
  const Place = places[place];
  // The inset of 6 is half the width of the dark line, so its outer edge just meets the edge of
  // the picture. Without a frame the shape is the full picture with square corners, and the clip
  // cuts off only what sticks out.
  const frame = hasFrame ? box(6, 6, width - 12, height - 12, 40) : box(0, 0, width, height, 0);
  const middle = width / 2;
  return (
    <>
      <clipPath id="frame">
        <path d={frame} />
      </clipPath>
      <g clipPath="url(#frame)">
        <Place width={width} height={height} hue={hue} seed={hue} />
        <Rays x={middle} y={height / 2} radius={0.62 * Math.max(width, height)} count={20} strength={0.18} />
        <Glow x={middle} y={height / 2} radius={300} colour="#fff3b8" strength={0.6} />
        {hasTreasure && (
          <CoinPile x={middle} y={height + 10} width={0.96 * width} height={130} radius={26} seed={hue} />
        )}
        {things.map(([name, x, y, size, turn]) => (
          <Thing key={name} {...{ name, x, y, size, turn }} />
        ))}
        <Sparkles width={width} height={height / 2} count={10} seed={hue} size={26} />
      </g>
      {hasFrame && (
        <>
          <path d={frame} fill="none" stroke="#35103a" strokeWidth={12} />
          <path d={frame} fill="none" stroke="#ffc93a" strokeWidth={6} />
        </>
      )}
    </>
  );
}
