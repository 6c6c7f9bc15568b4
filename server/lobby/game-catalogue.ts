/** The games of the house, in the order of the lobby. */
import { UNLOCKABLE_GAME_LEVEL_THRESHOLD } from "#core/constants.ts";
import type { GameFeatureRecord } from "#lobby/game-features/game-feature-records.ts";
import type { GameUiType, LinkedSeriesName, Supplier } from "#lobby/state/game-records.ts";
import type { PlaceName } from "./game-pictures.tsx";

/**
 * Counts places in the list, so Llama Drama, at place 15 with id 16, is the last of them. The
 * games for all go up to id 12 and count on being among these.
 */
const GAMES_OPEN_FROM_THE_START = 16;

/**
 * What a game may have beyond the usual. Tags, launch date and supplier get a default in the
 * catalogue; the others stay undefined when they are left out.
 */
interface Extras {
  /**
   * Also gives the game the tag "jackpot".
   */
  series?: LinkedSeriesName;
  /**
   * Added after the tags that follow from the other fields. A game in a series has "jackpot"
   * already and would carry it twice; Honey Heist is in no series and names it here.
   */
  tags?: string[];
  /** In euros. */
  price?: number;
  /**
   * As an ISO string with its time zone. A date far ahead marks a game that is still to come, as
   * with Moonlight Turtle Taxi.
   */
  launchDate?: string;
  /** Most are ours. */
  supplier?: Supplier;
  isRefusedByDevices?: boolean;
  /**
   * Takes the tag "supports_canvas" away, which games have otherwise.
   */
  needsWebgl?: boolean;
  /**
   * Read by the game features, which turn it into a feature with a start and an end.
   */
  boost?: Boost;
}

/** For so many hours. When it is over, it begins again. */
interface Boost extends Partial<Omit<GameFeatureRecord, "id" | "gameId" | "imageUrl">> {
  /**
   * Both the length of a round and the time from one start to the next. It must be above zero,
   * since the start of a round is found by dividing by it; a fraction of an hour works too.
   */
  hours: number;
}

/**
 * Turns the positional arguments into a record, so that a game fits on a line or a few. The names
 * in the cast are parted by single spaces, because the tour map splits them there, and they must
 * differ, because it uses them as keys. As the extras are typed, all games share one type even
 * where they leave fields out.
 */
const game = (
  title: string,
  slogan: string,
  place: PlaceName,
  hue: number,
  /** The hero, then what lies to the left and to the right of it. */
  cast: string,
  extras: Extras = {},
) => ({ title, slogan, place, hue, cast, ...extras });

/**
 * The position of a game decides its id, opening level, console and priority. A game put in the
 * middle would shift the ids of all that follow, and with them the addresses of their pictures and
 * packages and the ids of their boosts, while the games for all would point to others. At the end
 * it leaves the ids as they are.
 */
const games = [
  game("Pickle Parliament", "Order! Order more dill!", "hall", 120, "cucumber ballot-box-with-ballot scroll"),
  game("Captain Teapot", "Full steam to the Sugar Isles.", "sea", 205, "teapot anchor sailboat"),
  game("Honey Heist", "The bees know. The bees always know.", "meadow", 200, "honeybee honey-pot money-bag", {
    tags: ["jackpot"],
  }),
  game("Snail Mail Express", "Your jackpot will arrive. Eventually.", "road", 195, "snail envelope package"),
  game(
    "The Peacock's Prism",
    "Every feather pays in another colour.",
    "cave",
    230,
    "peacock gem-stone rainbow",
    {
      series: "prismVault",
    },
  ),
  game("Glassblower's Gem", "Hold your breath.", "cave", 185, "gem-stone fire alembic", {
    series: "prismVault",
  }),
  game(
    "Raining Umbrellas",
    "Look up. Open your hands.",
    "town",
    215,
    "umbrella-with-rain-drops cloud-with-rain droplet",
    { series: "prismVault" },
  ),
  game(
    "Mirrorball Mansion",
    "Every wall is a dance floor.",
    "disco",
    280,
    "mirror-ball musical-notes high-heeled-shoe",
    { series: "prismVault" },
  ),
  game(
    "Midnight Bakery",
    "Fresh luck from four in the morning.",
    "town",
    255,
    "croissant baguette-bread pretzel",
    { supplier: "tessaline_play" },
  ),
  game("Crab Orchestra", "Ten claws and one triangle solo.", "deep", 195, "crab violin trumpet"),
  game("Fox & Daughters", "Solicitors who win by a whisker.", "shop", 25, "fox briefcase balance-scale"),
  game("Rocket to Nowhere", "The view is the prize.", "space", 250, "rocket ringed-planet glowing-star"),
  game("Ghosts of Room Nine", "They only want company.", "hall", 275, "ghost old-key candle", {
    boost: { maxbetFactor: 2, hours: 30, useBigTile: true, withSkyscraper: true },
  }),
  game("Clover Street", "Luck lives at number four.", "meadow", 175, "four-leaf-clover house coin", {
    supplier: "ostrevo",
  }),
  game("Cactus Serenade", "Love songs with a point.", "desert", 340, "cactus guitar maracas", {
    isRefusedByDevices: true,
  }),
  game("Llama Drama", "It spits. It spits gold.", "stage", 350, "llama performing-arts money-bag", {
    boost: { xpFactor: 2, hours: 5, bringToFront: true, withSkyscraper: true },
  }),
  game("Puddle Bay Pirates", "Ankle-deep adventure.", "sea", 185, "pirate-flag parrot coin"),
  game(
    "Doughnut Galaxy",
    "There is a hole in every theory.",
    "space",
    310,
    "doughnut alien-monster ringed-planet",
    { price: 7.99 },
  ),
  game("Penguin Tailors", "Black tie, white tie, wild tie.", "snow", 215, "penguin scissors thread"),
  game("Robot Picnic", "Beep. Sandwich. Beep.", "meadow", 165, "robot sandwich basket", {
    boost: { xpFactor: 1.5, maxbetFactor: 2, hours: 1 },
  }),
  game("Dragon's Pantry", "He cooks. You clean up.", "cave", 12, "dragon-face pot-of-food cut-of-meat", {
    series: "emberVault",
  }),
  game("Volcano Bakery", "Our ovens never go out.", "desert", 355, "volcano bread fire", {
    series: "emberVault",
  }),
  game(
    "Cherry Bomb Disco",
    "Three in a row and the floor lights up.",
    "disco",
    335,
    "cherries bomb mirror-ball",
    {
      series: "emberVault",
    },
  ),
  game(
    "Thunder Choir",
    "Sing along, then duck.",
    "stage",
    245,
    "cloud-with-lightning microphone musical-score",
    { series: "emberVault" },
  ),
  game("Rooster at Noon", "He overslept. You win.", "desert", 20, "rooster alarm-clock sun-with-face", {
    series: "emberVault",
  }),
  game("The Giggling Druid", "Old stones, young jokes.", "wood", 130, "moai herb crystal-ball"),
  game("Octopus Customs", "Anything to declare? Eight times?", "deep", 215, "octopus luggage anchor", {
    tags: ["jackpot"],
  }),
  game("Wolf in Cashmere", "Soft paws, sharp spins.", "snow", 235, "wolf scarf gloves"),
  game("Madame Fortuna's Cat", "She saw you coming.", "fair", 285, "crystal-ball black-cat crescent-moon"),
  game("Saturn Ring Toss", "Throw far, win wide.", "space", 215, "ringed-planet trophy star", {
    needsWebgl: true,
  }),
  game(
    "Cheese Moon Rising",
    "One small nibble for a mouse.",
    "town",
    230,
    "cheese-wedge mouse-face full-moon-face",
  ),
  game("Sloth Grand Prix", "Slow corners, fast hearts.", "road", 40, "sloth racing-car chequered-flag"),
  game("Runes & Mushrooms", "Read them before you eat them.", "wood", 275, "mushroom candle gem-stone"),
  game("Snowball Senate", "All in favour, throw.", "snow", 200, "snowman scroll snowflake"),
  game("Hedgehog Highway", "Mind the prickles.", "road", 205, "hedgehog vertical-traffic-light fuel-pump"),
  game("The Last Ferry Home", "Somebody left the safe on deck.", "sea", 250, "ferry ring-buoy money-bag"),
  game("Flamingo Elevator", "Going up, on one leg.", "hall", 330, "flamingo tropical-drink bellhop-bell"),
  game("Dinosaur Tea Party", "Little fingers up, claws down.", "wood", 125, "t-rex teapot cupcake"),
  game("Parrot Radio", "All hits. All hits. All hits.", "stage", 155, "parrot radio musical-note"),
  game("The Frog Who Would Be King", "One kiss short of a crown.", "wood", 150, "frog crown ring"),
  game(
    "Accordion Express",
    "Squeeze more out of every spin.",
    "road",
    350,
    "accordion locomotive musical-notes",
  ),
  game(
    "Balloon Detectives",
    "They are on to something round.",
    "sky",
    205,
    "balloon magnifying-glass-tilted-left footprints",
  ),
  game("Beaver & Sons, Builders", "A dam good fortune.", "wood", 195, "beaver hammer wood"),
  game(
    "Key to the Attic",
    "Grandpa never threw anything away.",
    "shop",
    45,
    "old-key framed-picture mantelpiece-clock",
  ),
  game("Compass Rose Garden", "All paths lead to bloom.", "meadow", 330, "compass rose hibiscus"),
  game("Checkmate Chickens", "The queen lays golden eggs.", "hall", 215, "chicken chess-pawn egg"),
  game("Bat Out of Bed", "Upside down pays double.", "town", 285, "bat bed crescent-moon"),
  game("Hamster Power Plant", "Keep the wheels turning.", "disco", 40, "hamster light-bulb high-voltage"),
  game("Swan Lake Motel", "Vacancies. Feathers included.", "sea", 320, "swan hotel old-key", {
    needsWebgl: true,
  }),
  game("Pie in the Sky", "Reach up and take a slice.", "sky", 215, "pie fork-and-knife cherries"),
  game("Bear with Me", "Back in a moment, with honey.", "wood", 262, "bear honey-pot honeybee", {
    price: 4.99,
  }),
  game(
    "Sunflower Sheriff",
    "Always turns to face the trouble.",
    "desert",
    200,
    "sunflower cowboy-hat-face star",
  ),
  game("Sundae Driver", "Takes the scenic scoop.", "road", 315, "ice-cream automobile lollipop"),
  game("Elephant Librarian", "Never forgets a fine.", "shop", 210, "elephant books glasses", {
    supplier: "ostrevo",
  }),
  game("Whale Watchtower", "Thar she pays!", "deep", 205, "spouting-whale telescope anchor"),
  game("Carousel After Dark", "The horses know a short cut.", "fair", 265, "carousel-horse balloon ticket", {
    price: 9.99,
  }),
  game("Yarn Dragon", "Half knitted, wholly fearsome.", "shop", 335, "dragon yarn scissors", {
    supplier: "tessaline_play",
  }),
  game("Teddy Bear Bank", "Deposits must be hugged.", "hall", 25, "teddy-bear bank money-bag", {
    tags: ["beta"],
  }),
  game("Magic Wand Repairs", "No job too sparkly.", "shop", 265, "magic-wand wrench rabbit-face"),
  game(
    "Moonlight Turtle Taxi",
    "The meter runs. The turtle doesn’t.",
    "town",
    180,
    "turtle taxi full-moon-face",
    {
      launchDate: "2199-01-01T00:00:00Z",
    },
  ),
];

/**
 * Place counts from 0, one less than the id. A price goes before the place: Doughnut Galaxy at
 * place 17 would open at level 5, but since it costs 7.99 it gets the threshold for unlockable
 * games. A price of 0 counts as none.
 */
const levelThatOpens = (place: number, price?: number) => {
  if (price) return UNLOCKABLE_GAME_LEVEL_THRESHOLD;
  // After the open ones, each further place costs two levels: place 16 opens at 3, place 17 at 5,
  // and place 59, the last, would be at 89.
  return place < GAMES_OPEN_FROM_THE_START ? 1 : 2 * (place - GAMES_OPEN_FROM_THE_START) + 3;
};

/** Every other game leaves its console to the app. */
const uiTypeAt = (place: number): GameUiType => (place % 2 ? "branded" : "classic");

/**
 * Fills in the defaults and derives the rest from the position. With 60 games the priorities run
 * from 600 down to 10, so the first in the list ranks highest. The Peacock's Prism gets
 * "supports_canvas" and "jackpot", Saturn Ring Toss no tags at all. The names of picture files
 * contain a hash of the whole record, so a change to any field has that game painted anew; one
 * more game changes every priority and thus repaints all.
 */
export const catalogue = games.map(
  ({ tags = [], launchDate = "2024-03-01T09:00:00Z", supplier = "brassmoor", ...rest }, place) => ({
    ...rest,
    supplier,
    uiType: uiTypeAt(place),
    id: place + 1,
    launchDate,
    minLevelId: levelThatOpens(place, rest.price),
    priority: 10 * (games.length - place),
    tags: [...(rest.needsWebgl ? [] : ["supports_canvas"]), ...(rest.series ? ["jackpot"] : []), ...tags],
  }),
);

/**
 * Taken from the list itself, so a field added above appears here without being declared again.
 * Price, series and boost stay optional and must be checked before use.
 */
export type CatalogueGame = (typeof catalogue)[number];
/** All that its pictures show. Other things have a picture in the same manner. */
export type PicturedGame = Pick<CatalogueGame, "id" | "title" | "place" | "hue" | "cast">;

/** Open to newcomers, on every device. */
const GAMES_FOR_ALL = [2, 9, 4, 11, 10, 12];

/** For what everybody is to play: one after the other. */
export const pickGameForAll = (turn: number) => GAMES_FOR_ALL[turn % GAMES_FOR_ALL.length] ?? 2;
