/** The games' pictures: each game has a place of its own, a hero, two things beside it, and its name as a logo. */
import type { FontName } from "#assets/pictures/drawing/lettering.ts";
import { Glow, Sparkles } from "#assets/pictures/drawing/light.tsx";
import { gold, ivory, type Material, silver } from "#assets/pictures/drawing/materials.ts";
import { falling } from "#assets/pictures/drawing/paint.tsx";
import { box } from "#assets/pictures/drawing/paths.ts";
import { repeat } from "#assets/pictures/drawing/repeat.ts";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import type { Density } from "#assets/pictures/files.ts";
import { paint, save } from "#assets/pictures/painting.ts";
import type { Picture } from "#assets/pictures/picture.ts";
import { GameTitle } from "./game-art/game-title.tsx";
import { indoors } from "./game-art/indoors.tsx";
import { landscapes } from "./game-art/landscapes.tsx";
import { seasAndSkies } from "./game-art/seas-and-skies.tsx";
import { Star, Wild } from "./game-art/special-symbols.tsx";
import { isMapKind, MAP_SIZE, TourMap } from "./game-art/tour-map.tsx";
import type { PicturedGame } from "./game-catalogue.ts";
import type { GamePictureKind } from "./game-picture-files.ts";

export const places = { ...landscapes, ...seasAndSkies, ...indoors };
export type PlaceName = keyof typeof places;

export interface Lettering {
  font: FontName;
  material: Material;
}

const fun: Lettering = { font: "heavyItalic", material: gold };
const old: Lettering = { font: "saloon", material: gold };
const cool: Lettering = { font: "heavyItalic", material: silver };

const letterings: Partial<Record<PlaceName, Lettering>> = {
  sea: old,
  desert: old,
  fair: old,
  shop: old,
  hall: old,
  town: old,
  space: cool,
  snow: { font: "saloon", material: ivory },
};

export const letteringOf = ({ place }: PicturedGame) => letterings[place] ?? fun;

/** In parts of the width: where all stand, and the room for the name, up from the lower edge. */
interface Layout {
  width: number;
  height: number;
  hero?: { y: number; size: number };
  /** To both sides of the middle. */
  others: { x: number; y: number; size: number };
  /** The last line may be shorter, to leave the corners for the marks of a card. */
  title?: { foot: number; width: number; lastWidth?: number; height: number };
}

const layouts = {
  square: {
    width: 400,
    height: 400,
    hero: { y: 0.37, size: 0.62 },
    others: { x: 0.32, y: 0.53, size: 0.31 },
    title: { foot: 0.07, width: 0.9, lastWidth: 0.68, height: 0.36 },
  },
  // A series of jackpots cuts off the sides and covers the foot.
  portrait: {
    width: 400,
    height: 667,
    hero: { y: 0.52, size: 0.8 },
    others: { x: 0.27, y: 0.9, size: 0.38 },
    title: { foot: 0.14, width: 0.76, height: 0.4 },
  },
  // The lobby's carousel puts a line above the hero and a button below the name.
  slide: {
    width: 400,
    height: 667,
    hero: { y: 0.56, size: 0.7 },
    others: { x: 0.29, y: 0.84, size: 0.33 },
    title: { foot: 0.35, width: 0.8, height: 0.33 },
  },
  // A card of the events: a skyline with a button covers its foot.
  event: {
    width: 400,
    height: 667,
    hero: { y: 0.52, size: 0.64 },
    others: { x: 0.3, y: 0.74, size: 0.3 },
    title: { foot: 0.53, width: 0.84, height: 0.34 },
  },
  scene: {
    width: 1280,
    height: 720,
    hero: { y: 0.3, size: 0.3 },
    others: { x: 0.17, y: 0.37, size: 0.16 },
  },
  // In the shop, beside the reels.
  teaser: {
    width: 640,
    height: 360,
    hero: { y: 0.2, size: 0.3 },
    others: { x: 0.3, y: 0.28, size: 0.17 },
    title: { foot: 0.02, width: 0.8, height: 0.17 },
  },
  // The shop's rows cover its middle.
  shop: {
    width: 1280,
    height: 710,
    others: { x: 0.43, y: 0.36, size: 0.13 },
  },
} satisfies Record<string, Layout>;

/** The things alone, as they are shown beside a text. */
const things = { hero: 0, left: 1 };

/** As on the reels, beside what they bring. */
const symbols = {
  star: () => <Star />,
  wild: (game: PicturedGame) => <Wild game={game} font={letteringOf(game).font} />,
};

/** The name without a place: beside the shop's packs, and in the top bar with the hero. */
const logos = {
  logo: (game: PicturedGame) => (
    <GameTitle
      {...{ text: game.title, ...letteringOf(game) }}
      {...{ x: 300, y: 92, width: 540, lastWidth: 540, height: 140 }}
    />
  ),
  emblem: (game: PicturedGame) => (
    <>
      <Thing name={game.cast.split(" ")[0] ?? ""} x={148} y={50} size={96} />
      <GameTitle
        {...{ text: game.title, ...letteringOf(game) }}
        {...{ x: 148, y: 142, width: 288, lastWidth: 288, height: 92 }}
      />
    </>
  ),
};

const logoSizes = { logo: { width: 600, height: 124 }, emblem: { width: 296, height: 148 } };

const isLogo = (kind: GamePictureKind): kind is keyof typeof logos => kind in logos;
const isSymbol = (kind: GamePictureKind): kind is keyof typeof symbols => kind in symbols;
const isThing = (kind: GamePictureKind): kind is keyof typeof things => kind in things;

export function gamePicture(game: PicturedGame, kind: GamePictureKind): Picture {
  const cast = game.cast.split(" ");
  if (isThing(kind)) {
    const name = cast[things[kind]] ?? "";
    return { width: 240, height: 240, draw: () => <Thing name={name} x={120} y={120} size={206} /> };
  }
  if (isSymbol(kind)) {
    return { width: 240, height: 240, draw: () => <g transform="scale(1.5)">{symbols[kind](game)}</g> };
  }
  if (isLogo(kind)) {
    return { ...logoSizes[kind], draw: () => logos[kind](game) };
  }
  if (isMapKind(kind)) return { ...MAP_SIZE, draw: () => <TourMap game={game} kind={kind} /> };
  if (kind === "reels") return { ...layouts.teaser, draw: () => <Reels game={game} cast={cast} /> };
  const layout: Layout = layouts[kind];
  return { ...layout, draw: () => <Scene game={game} cast={cast} layout={layout} /> };
}

/** Pixels of the file for each of the drawing. */
const SCALES = { 2: 1, 4: 1.5 };

export async function paintGamePicture(
  game: PicturedGame,
  kind: GamePictureKind,
  density: Density,
  file: string,
) {
  const picture = gamePicture(game, kind);
  const painted = await paint(svgOf(picture), 2);
  await save(painted.resize({ width: SCALES[density] * picture.width }), file);
}

/** As the game looks while it is played: what is in it lies on five reels. */
function Reels({ game, cast }: { game: PicturedGame; cast: string[] }) {
  const Place = places[game.place];
  const { width, height } = layouts.teaser;
  const onReels = [...cast, "star", "wild"];
  return (
    <>
      <Place width={width} height={height} hue={game.hue} seed={game.id} />
      <path d={box(56, 22, 528, 316, 18)} fill="#12062ee0" stroke="#f1b52c" strokeWidth={6} />
      {repeat(15, (place) => {
        const [reel, row] = [Math.floor(place / 3), place % 3];
        const symbol = onReels[(3 * reel + 2 * row + game.id) % onReels.length] ?? "";
        const [x, y] = [112 + 104 * reel, 78 + 102 * row];
        return (
          <g key={place}>
            <path d={box(x - 47, y - 46, 94, 92, 8)} fill={row === 1 ? "#ffffff2e" : "#ffffff14"} />
            {symbol === "star" || symbol === "wild" ? (
              <g transform={`translate(${x - 44} ${y - 44}) scale(0.55)`}>{symbols[symbol](game)}</g>
            ) : (
              <Thing name={symbol} x={x} y={y} size={80} />
            )}
          </g>
        );
      })}
    </>
  );
}

function Scene({ game, cast, layout }: { game: PicturedGame; cast: string[]; layout: Layout }) {
  const { width, height, title, others } = layout;
  const [hero = "", left = "", right = ""] = cast;
  const Place = places[game.place];
  const middle = width / 2;
  const inFront = layout.hero && { x: middle, y: layout.hero.y * width, size: layout.hero.size * width };
  const beside = { y: others.y * width, size: others.size * width };
  return (
    <>
      <Place width={width} height={height} hue={game.hue} seed={game.id} />
      {inFront && (
        <Glow x={middle} y={inFront.y} radius={0.85 * inFront.size} colour="#ffffff" strength={0.6} />
      )}
      <Sparkles width={width} height={0.5 * height} count={6} seed={game.id} size={0.05 * width} />
      {title && (
        <rect y={height / 2} width={width} height={height / 2} fill={falling("#12062e00", "#12062ed9")} />
      )}
      {inFront && <Thing name={hero} {...inFront} />}
      <Thing name={left} x={middle - others.x * width} turn={-12} {...beside} />
      <Thing name={right} x={middle + others.x * width} turn={12} {...beside} />
      {title && (
        <GameTitle
          text={game.title}
          {...letteringOf(game)}
          x={middle}
          y={height - title.foot * width}
          width={title.width * width}
          lastWidth={(title.lastWidth ?? title.width) * width}
          height={title.height * width}
        />
      )}
    </>
  );
}
