/** The map of a slot tour: old paper, the way from stop to stop, and what lies beside it. */
import { Sparkles } from "#assets/pictures/drawing/light.tsx";
import { round } from "#assets/pictures/drawing/paint.tsx";
import { box, ellipse } from "#assets/pictures/drawing/paths.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import type { PicturedGame } from "../game-catalogue.ts";
import { colour } from "./colours.ts";

/**
 * Stops, start and the spots beside the way are fixed points in this space, so they must move
 * along if it changes.
 */
export const MAP_SIZE = { width: 900, height: 440 };

type Point = readonly [x: number, y: number];

/** The middle of each stop, where the app puts the games. */
const STOPS = {
  map3: [
    [250, 230],
    [508, 102],
    [740, 334],
  ],
  map4: [
    [230, 200],
    [410, 310],
    [596, 110],
    [770, 334],
  ],
  map5: [
    [214, 200],
    [360, 330],
    [474, 96],
    [660, 204],
    [794, 350],
  ],
} satisfies Record<string, readonly Point[]>;
type MapKind = keyof typeof STOPS;
/**
 * Asks for own keys only, so that an inherited name such as "toString" is not taken for a map.
 */
export const isMapKind = (kind: string): kind is MapKind => Object.hasOwn(STOPS, kind);

/** Further to the left the app may cover the map. */
const START: Point = [150, 366];

/** From the compass to the last stop, in bows that turn from one side to the other. */
function wayThrough(stops: readonly Point[]) {
  const bows = stops.map(([x, y], index) => {
    // The first stop has none before it, so its bow begins at the start.
    const [fromX, fromY] = stops[index - 1] ?? START;
    const side = index % 2 ? -1 : 1;
    // The control point is the middle of the two ends, pushed sideways. From 150, 366 to 250, 230
    // the middle is 200, 298; adding 0.22 * 136 and 0.3 * 100 gives 229.92, 328. The next bow has
    // the other sign and bends the other way.
    return `Q${(fromX + x) / 2 + 0.22 * side * (fromY - y)} ${(fromY + y) / 2 + 0.3 * side * (x - fromX)} ${x} ${y}`;
  });
  return `M${START.join(" ")}${bows.join("")}`;
}

/** Where no stop is. */
const BESIDE: Record<MapKind, readonly Point[]> = {
  map3: [
    [360, 350],
    [700, 96],
    [160, 78],
  ],
  map4: [
    [420, 110],
    [760, 100],
    [160, 62],
  ],
  map5: [
    [640, 70],
    [560, 340],
    [160, 62],
  ],
};

/**
 * Later shapes cover earlier ones: the way runs over the things beside it, and the discs of the
 * stops cover its bends. The way is drawn twice, a broad pale line beneath red dashes, to stand
 * out from the paper.
 */
export function TourMap({ game, kind }: { game: PicturedGame; kind: MapKind }) {
  const { width, height } = MAP_SIZE;
  // The shadow lies 6 lower and ends at 436, still within the height of 440.
  const paper = box(10, 10, width - 20, height - 20, 34);
  const way = wayThrough(STOPS[kind]);
  const ink = colour(game.hue, 55, 30);
  return (
    <>
      <path d={paper} transform="translate(0 6)" fill="#000000" fillOpacity={0.45} />
      <path d={paper} fill={round(0.5, 0.45, 0.75, "#fff3cf", "#f3d99c 60%", "#cf9f55")} />
      <path
        d={box(24, 24, width - 48, height - 48, 24)}
        fill="none"
        stroke={ink}
        strokeOpacity={0.35}
        strokeWidth={3}
      />
      {[0, 1, 2, 3].map((line) => (
        <path
          key={line}
          d={`M30 ${80 + 92 * line}q105 ${line % 2 ? -38 : 38} 210 0t210 0t210 0t210 0`}
          fill="none"
          stroke={ink}
          strokeOpacity={0.12}
          strokeWidth={5}
        />
      ))}
      {game.cast.split(" ").map((name, index) => {
        // There are three spots for the three names of a cast; a fourth name would land in the
        // upper left corner.
        const [x, y] = BESIDE[kind][index] ?? [0, 0];
        return <Thing key={name} name={name} x={x} y={y} size={92} turn={index % 2 ? 8 : -8} />;
      })}
      <path d={way} fill="none" stroke="#fff8e0" strokeWidth={16} strokeLinecap="round" strokeOpacity={0.8} />
      <path
        d={way}
        fill="none"
        stroke="#c2252f"
        strokeWidth={8}
        strokeLinecap="round"
        strokeDasharray="18 17"
      />
      {STOPS[kind].map(([x, y]) => (
        <path key={x} d={ellipse(x, y, 84)} fill="#fff8e0" fillOpacity={0.75} stroke={ink} strokeWidth={5} />
      ))}
      <Thing name="compass" x={START[0]} y={START[1] + 10} size={80} />
      <Sparkles width={width} height={height} count={8} seed={game.id} size={16} />
    </>
  );
}
