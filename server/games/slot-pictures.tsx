/** What a slot game shows: the symbols on its reels, the place around them, its name, and a coin to toss. */
import sharp, { type Sharp } from "sharp";
import { Glow } from "#assets/pictures/drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  ivory,
  type Material,
  onyx,
  polishedGold,
  ruby,
  sapphire,
  tangerine,
} from "#assets/pictures/drawing/materials.ts";
import { clippedTo } from "#assets/pictures/drawing/paint.tsx";
import { box, ellipse } from "#assets/pictures/drawing/paths.ts";
import { Solid } from "#assets/pictures/drawing/solid.tsx";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import { Title } from "#assets/pictures/drawing/title.tsx";
import { paint, save } from "#assets/pictures/painting.ts";
import type { Picture } from "#assets/pictures/picture.ts";
import { colour } from "../lobby/game-art/colours.ts";
import { GameTitle } from "../lobby/game-art/game-title.tsx";
import { Star, Wild } from "../lobby/game-art/special-symbols.tsx";
import type { CatalogueGame } from "../lobby/game-catalogue.ts";
import { letteringOf, type PlaceName, places } from "../lobby/game-pictures.tsx";
import type { SlotPictureKind } from "./slot-records.ts";

/** Small things that lie about there. A game takes the first five that aren't in its cast. */
const trinkets: Record<PlaceName, string> = {
  meadow: "sunflower lady-beetle tulip strawberry butterfly red-apple",
  road: "compass horizontal-traffic-light backpack wheel hiking-boot tent",
  wood: "chestnut maple-leaf blueberries brown-mushroom owl empty-nest",
  desert: "scorpion camel desert amphora hot-pepper horse",
  snow: "sled ice-skate hot-beverage evergreen-tree skis socks",
  sea: "spiral-shell crab coconut sun-with-face tropical-fish palm-tree",
  deep: "coral jellyfish blowfish oyster diving-mask shrimp",
  sky: "kite dove parachute rainbow small-airplane sun",
  space: "satellite comet flying-saucer telescope first-quarter-moon robot",
  town: "bicycle postbox bell umbrella cat-face tram",
  fair: "popcorn lollipop ferris-wheel clown-face bullseye balloon",
  stage: "drum saxophone crown bouquet top-hat trumpet",
  disco: "radio optical-disk cocktail-glass roller-skate sunglasses headphone",
  cave: "pick candle bat rock old-key spider",
  hall: "rose chess-pawn wine-glass bell crown mirror",
  shop: "teapot thread abacus hourglass-done candle postal-horn",
};

/**
 * Each symbol is drawn in a square of this side. The 80 that the symbols below use for their
 * middle is half of it, so both change together.
 */
const SIDE = 160;
/** The five small ones of the games that have no trinkets. */
const CARDS = [
  ["A", ruby],
  ["K", amethyst],
  ["Q", emerald],
  ["J", sapphire],
  ["10", tangerine],
] as const;

/**
 * Only the hue comes from the game. The other numbers are fixed, so all pearls of one game look
 * alike.
 */
const pearl = (hue: number): Material => ({
  body: ["#ffffff", colour(hue, 70, 88), colour(hue, 55, 70)],
  outline: colour(hue, 60, 34),
  shine: 0.8,
});

/** Nothing reaches into the next symbol's place on the sheet. */
const oneOfThem = clippedTo(box(0, 0, SIDE, SIDE));

/**
 * Plain coloured letters for most suppliers, ivory letters on a coloured tile for one. The tile
 * runs from 16 to 144, and letters 104 wide leave 12 free on either side of it.
 */
const Card = ({ text, material, game }: { text: string; material: Material; game: CatalogueGame }) => {
  const letters = { text, font: letteringOf(game).font, x: 80 };
  if (game.supplier !== "tessaline_play")
    return <Title {...letters} size={122} y={117} width={126} material={material} />;
  return (
    <>
      <Solid path={box(16, 16, 128, 128, 8)} material={material} />
      <Title {...letters} size={98} y={112} width={104} material={ivory} />
    </>
  );
};

/**
 * On a pearl the thing is smaller: a square of 92 has corners 65 from its middle, which stay
 * inside the radius of 70.
 */
const Trinket = ({ name, game }: { name: string; game: CatalogueGame }) =>
  game.supplier === "ostrevo" ? (
    <>
      <Solid path={ellipse(80, 80, 70)} material={pearl(game.hue)} outline={2.5} gloss={0.5} />
      <Thing name={name} x={80} y={80} size={92} />
    </>
  ) : (
    <Thing name={name} x={80} y={80} size={124} />
  );

/** In a light of its own, so that dark things can be told from dark reels. */
const Precious = ({ name, size }: { name: string; size: number }) => (
  <>
    <Glow x={80} y={80} radius={78} colour="#ffffff" strength={0.4} />
    <Thing name={name} x={80} y={80} size={size} />
  </>
);

/**
 * The order here is the order on the sheet: wild, star, three of the cast, five small ones.
 * Together they fill the ten places that the sheet's height allows for.
 */
function symbolsOf(game: CatalogueGame) {
  const cast = game.cast.split(" ");
  const [hero = "", left = "", right = ""] = cast;
  // The cast is taken out before the first five are counted, so the sixth trinket moves up. With a
  // tulip in the cast, a meadow shows its red apple; without, the apple is left over. Six names
  // are enough for five places while at most one of them is in the cast.
  const small =
    game.uiType === "classic"
      ? CARDS.map(([text, material]) => <Card key={text} {...{ text, material, game }} />)
      : trinkets[game.place]
          .split(" ")
          .filter((name) => !cast.includes(name))
          .slice(0, 5)
          .map((name) => <Trinket key={name} {...{ name, game }} />);
  return [
    <Wild key="wild" game={game} font={letteringOf(game).font} />,
    <Star key="star" />,
    <Precious key="hero" name={hero} size={146} />,
    <Precious key="left" name={left} size={134} />,
    <Precious key="right" name={right} size={134} />,
    ...small,
  ];
}

/**
 * Fits the name into a picture of any size, standing on a line above the lower edge. For 480 by
 * 300 the foot is 34, so the letters stand at 266 and may be 246 high; for 960 by 200 it is 58,
 * which gives 142 and 122.
 */
function logo(game: CatalogueGame, width: number, height: number): Picture {
  const room = width - 30;
  // Its ends hang lower than its middle.
  const foot = 10 + 0.05 * width;
  const letters = {
    x: width / 2,
    y: height - foot,
    width: room,
    lastWidth: room,
    height: height - foot - 20,
  };
  return { width, height, draw: () => <GameTitle text={game.title} {...letteringOf(game)} {...letters} /> };
}

/**
 * The type asks for an entry for each kind in SLOT_PICTURES, so a new kind there needs its picture
 * here.
 */
const slotPictures: Record<SlotPictureKind, (game: CatalogueGame) => Picture> = {
  symbols: (game) => ({
    width: SIDE,
    height: 10 * SIDE,
    // Each symbol draws around its own origin and is then moved down: the one at place 4 begins at
    // 640. The clip moves along with its group, so one box serves all ten.
    draw: () =>
      symbolsOf(game).map((symbol, place) => (
        <g key={symbol.key} transform={`translate(0 ${place * SIDE})`} clipPath={oneOfThem}>
          {symbol}
        </g>
      )),
  }),
  scene: (game) => {
    const Place = places[game.place];
    const size = { width: 1280, height: 720 };
    // The seed is the game's id and not chance, so painting the game again asks for the same
    // scene.
    return { ...size, draw: () => <Place {...size} hue={game.hue} seed={game.id} /> };
  },
  /** Beside the reels. */
  title: (game) => logo(game, 480, 300),
  /** Above them. */
  sign: (game) => logo(game, 960, 200),
  // Both faces in one picture, one above the other, each in a square of 240: the hero on gold, and
  // below it a puff on onyx for the lost toss.
  coin: (game) => ({
    width: 240,
    height: 480,
    draw: () => (
      <>
        <Solid path={ellipse(120, 120, 108)} material={polishedGold} />
        <Solid path={ellipse(120, 120, 88)} material={gold} outline={1} shadow={0} />
        <Thing name={game.cast.split(" ")[0] ?? ""} x={120} y={120} size={140} />
        <Solid path={ellipse(120, 360, 108)} material={onyx} />
        <Thing name="dashing-away" x={120} y={360} size={130} />
      </>
    ),
  }),
};

export async function paintSlotPicture(game: CatalogueGame, kind: SlotPictureKind, file: string) {
  const painted = await paint(svgOf(slotPictures[kind](game)), 2);
  // The rush is added after painting, and withRush counts on the factor 2 above for its measures.
  await save(kind === "symbols" ? await withRush(painted) : painted, file);
}

/** Puts to the right of each symbol how it looks as it rushes by: smeared over its height. */
async function withRush(symbols: Sharp) {
  // Kept as a buffer because it is used twice, for the smear and for the sheet. It is only a step
  // on the way, so it is barely compressed.
  const still = await symbols.png({ compressionLevel: 1 }).toBuffer();
  const [width, height] = [2 * SIDE, 20 * SIDE];
  // Without "fill" sharp would keep the proportions and crop.
  const size = { width, height, fit: "fill" } as const;
  // From 3200 rows to 50, so each symbol keeps only 5 and loses its detail from top to bottom,
  // while its columns stay sharp. The buffer between is needed because a sharp pipeline carries
  // out only one resize.
  const smeared = await sharp(still)
    .resize({ ...size, height: 50 })
    .png()
    .toBuffer();
  const rush = await sharp(smeared).resize(size).toBuffer();
  // Twice as wide as the symbols, 640 by 3200: still on the left, rushing on the right, at the
  // same heights.
  const sheet = sharp({ create: { width: 2 * width, height, channels: 4, background: "#0000" } });
  return sheet.composite([
    { input: still, left: 0, top: 0 },
    { input: rush, left: width, top: 0 },
  ]);
}
