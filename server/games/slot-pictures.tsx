/** What a slot game shows: the symbols on its reels, the place around them, its name, and a coin to toss. */
import { define } from "#assets/pictures/drawing/definitions.tsx";
import { Rays, Sparkles } from "#assets/pictures/drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  type Material,
  onyx,
  polishedGold,
  ruby,
  sapphire,
  tangerine,
} from "#assets/pictures/drawing/materials.ts";
import { falling } from "#assets/pictures/drawing/paint.tsx";
import { box, ellipse, star } from "#assets/pictures/drawing/paths.ts";
import { Solid } from "#assets/pictures/drawing/solid.tsx";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import { Title } from "#assets/pictures/drawing/title.tsx";
import { paint, save } from "#assets/pictures/painting.ts";
import type { Picture } from "#assets/pictures/picture.ts";
import { colour } from "../game-art/colours.ts";
import { GameTitle } from "../game-art/game-title.tsx";
import type { CatalogueGame } from "../game-catalogue.ts";
import { letteringOf, type PlaceName, places } from "../game-pictures.tsx";

/** Small things that lie about there. A game takes the first five that aren't in its cast. */
const trinkets: Record<PlaceName, string> = {
  meadow: "sunflower lady-beetle tulip strawberry butterfly red-apple",
  road: "compass horizontal-traffic-light backpack wheel map-of-japan tent",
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

const SIDE = 160;
/** The five small ones of the games that have no trinkets. */
const CARDS = [
  ["A", ruby],
  ["K", amethyst],
  ["Q", emerald],
  ["J", sapphire],
  ["10", tangerine],
] as const;

/** On the reels at full speed. */
const rushing = define(
  <filter x="-0.2" y="-0.4" width="1.4" height="1.8">
    <feGaussianBlur stdDeviation="0.6 13" />
  </filter>,
);

const Wild = ({ game }: { game: CatalogueGame }) => (
  <>
    <Solid path={box(12, 12, 136, 136, 22)} material={polishedGold} />
    <path
      d={box(27, 27, 106, 106, 12)}
      fill={falling(colour(game.hue, 80, 34), colour(game.hue + 30, 85, 14))}
    />
    <Rays x={80} y={80} radius={75} count={12} strength={0.35} />
    <Sparkles x={30} y={30} width={100} height={100} count={5} seed={game.id} size={13} />
    <Title text="WILD" font={letteringOf(game).font} size={62} x={80} y={100} width={124} material={gold} />
  </>
);

/** On a seal, so that nobody takes it for a star of the cast. */
const Star = () => (
  <>
    <Rays x={80} y={80} radius={80} count={14} colour="#fff6c0" strength={0.8} />
    <Solid path={star(80, 80, 70, 8, 12, 0.86)} material={polishedGold} outline={4} />
    <Solid path={ellipse(80, 80, 51)} material={ruby} outline={2} />
    <Solid path={star(80, 83, 46, 7)} material={gold} outline={3} />
  </>
);

const Card = ({ text, material, game }: { text: string; material: Material; game: CatalogueGame }) => (
  <Title
    text={text}
    font={letteringOf(game).font}
    size={118}
    x={80}
    y={121}
    width={118}
    material={material}
  />
);

function symbolsOf(game: CatalogueGame) {
  const cast = game.cast.split(" ");
  const [hero = "", left = "", right = ""] = cast;
  const small =
    game.uiType === "classic"
      ? CARDS.map(([text, material]) => <Card key={text} {...{ text, material, game }} />)
      : trinkets[game.place]
          .split(" ")
          .filter((name) => !cast.includes(name))
          .slice(0, 5)
          .map((name) => <Thing key={name} name={name} x={80} y={80} size={108} />);
  return [
    <Wild key="wild" game={game} />,
    <Star key="star" />,
    <Thing key="hero" name={hero} x={80} y={80} size={146} />,
    <Thing key="left" name={left} x={80} y={80} size={134} />,
    <Thing key="right" name={right} x={80} y={80} size={134} />,
    ...small,
  ];
}

const slotPictures = {
  /** Each symbol once still, and to its right once as it rushes by. */
  symbols: (game: CatalogueGame): Picture => ({
    width: 2 * SIDE,
    height: 10 * SIDE,
    draw: () =>
      symbolsOf(game).map((symbol, place) => (
        <g key={symbol.key} transform={`translate(0 ${place * SIDE})`}>
          {symbol}
          <g transform={`translate(${SIDE} 0)`} filter={rushing}>
            {symbol}
          </g>
        </g>
      )),
  }),
  scene: (game: CatalogueGame): Picture => {
    const Place = places[game.place];
    const size = { width: 1280, height: 720 };
    return { ...size, draw: () => <Place {...size} hue={game.hue} seed={game.id} /> };
  },
  title: (game: CatalogueGame): Picture => ({
    width: 480,
    height: 240,
    draw: () => (
      <GameTitle
        text={game.title}
        {...letteringOf(game)}
        x={240}
        y={232}
        width={450}
        lastWidth={450}
        height={210}
      />
    ),
  }),
  coin: (game: CatalogueGame): Picture => ({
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

export type SlotPictureKind = keyof typeof slotPictures;

export async function paintSlotPicture(game: CatalogueGame, kind: SlotPictureKind, file: string) {
  await save(await paint(svgOf(slotPictures[kind](game)), 2), file);
}
