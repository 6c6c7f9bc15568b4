/** The games of the house, in the order of the lobby. */
import { UNLOCKABLE_GAME_LEVEL_THRESHOLD } from "#core/constants.ts";
import type { LinkedSeriesName, Supplier } from "#core/data/game-records.ts";
import type { GameFeatureRecord } from "#lobby/state/game-feature-records.ts";

/**
 * The games at places 0 to 15 open at level 1. From place 16 on, the level rises with the place,
 * so changing this number moves the level of the later games without a price too.
 */
const GAMES_OPEN_FROM_THE_START = 16;
/**
 * Dealt out in turn by place: games 1, 2 and 3 get one each, and game 4 begins again with
 * "brassmoor". The remainder of the division keeps the index inside this list, which is what the
 * cast in the catalogue relies on.
 */
const SUPPLIERS: readonly Supplier[] = ["brassmoor", "tessaline_play", "ostrevo"];

/**
 * What only some games have. Tags and launch date get defaults in the catalogue; the other fields
 * pass into it unchanged, and are missing there when they are missing here.
 */
interface Extras {
  /**
   * Brings the tag "jackpot" with it, so a game of a series needn't name that among its own tags.
   */
  series?: LinkedSeriesName;
  /**
   * Put after the tags that the catalogue derives. Doubles aren't removed, so a tag that is
   * derived anyway would appear twice.
   */
  tags?: string[];
  /** In euros. */
  price?: number;
  /**
   * An ISO time in UTC. Games without one get the common date in the catalogue below.
   */
  launchDate?: string;
  isRefusedByDevices?: boolean;
  /**
   * Works by its absence: a game without it is tagged "supports_canvas".
   */
  needsWebgl?: boolean;
  /**
   * Also read by game-features.ts, which makes a feature and its running times out of it.
   */
  boost?: Boost;
}

/** For so many hours. When it is over, it begins again. */
interface Boost extends Partial<Omit<GameFeatureRecord, "id" | "gameId" | "imageUrl">> {
  /**
   * Must be above zero. The running times are found by dividing by this length; with 0 they would
   * be no valid dates, and turning them into ISO text would throw.
   */
  hours: number;
}

/**
 * Gives all entries one type in which the extras are optional. Without it, each literal would have
 * a shape of its own, and the catalogue couldn't simply read `price` or `series` from any of them.
 */
const game = (title: string, slogan: string, symbol: string, hue: number, extras: Extras = {}) => ({
  title,
  slogan,
  symbol,
  hue,
  ...extras,
});

/**
 * The place in this list decides id, supplier, level and priority. A game put in the middle
 * renumbers all that follow, and with them their features, pictures and package paths. One added
 * at the end leaves the ids alone, but raises the priority of every other game by 10.
 */
const games = [
  game("Pickle Parliament", "Order! Order more dill!", "cucumber", 110),
  game("Captain Teapot", "Full steam to the Sugar Isles.", "teapot", 28),
  game("Honey Heist", "The bees know. The bees always know.", "honeybee", 45, { tags: ["jackpot"] }),
  game("Snail Mail Express", "Your jackpot will arrive. Eventually.", "snail", 85),
  game("The Peacock's Prism", "Every feather pays in another colour.", "peacock", 190, {
    series: "prismVault",
  }),
  game("Glassblower's Gem", "Hold your breath.", "gem-stone", 180, { series: "prismVault" }),
  game("Raining Umbrellas", "Look up. Open your hands.", "umbrella", 260, { series: "prismVault" }),
  game("Mirrorball Mansion", "Every wall is a dance floor.", "mirror-ball", 295, { series: "prismVault" }),
  game("Midnight Bakery", "Fresh luck from four in the morning.", "croissant", 265),
  game("Crab Orchestra", "Ten claws and one triangle solo.", "crab", 200),
  game("Fox & Daughters", "Solicitors who win by a whisker.", "fox", 20),
  game("Rocket to Nowhere", "The view is the prize.", "rocket", 250),
  game("Ghosts of Room Nine", "They only want company.", "ghost", 275, {
    boost: { maxbetFactor: 2, hours: 30, useBigTile: true },
  }),
  game("Clover Street", "Luck lives at number four.", "four-leaf-clover", 140),
  game("Cactus Serenade", "Love songs with a point.", "cactus", 95, { isRefusedByDevices: true }),
  game("Llama Drama", "It spits. It spits gold.", "llama", 320, {
    boost: { xpFactor: 2, hours: 5, bringToFront: true, withSkyscraper: true },
  }),
  game("Puddle Bay Pirates", "Ankle-deep adventure.", "pirate-flag", 185),
  game("Doughnut Galaxy", "There is a hole in every theory.", "doughnut", 300, { price: 7.99 }),
  game("Penguin Tailors", "Black tie, white tie, wild tie.", "penguin", 215),
  game("Robot Picnic", "Beep. Sandwich. Beep.", "robot", 160, {
    boost: { xpFactor: 1.5, maxbetFactor: 2, hours: 1 },
  }),
  game("Dragon's Pantry", "He cooks. You clean up.", "dragon-face", 10, { series: "emberVault" }),
  game("Volcano Bakery", "Our ovens never go out.", "volcano", 15, { series: "emberVault" }),
  game("Cherry Bomb Disco", "Three in a row and the floor lights up.", "cherries", 340, {
    series: "emberVault",
  }),
  game("Thunder Choir", "Sing along, then duck.", "cloud-with-lightning", 240, { series: "emberVault" }),
  game("Rooster at Noon", "He overslept. You win.", "rooster", 12, { series: "emberVault" }),
  game("The Giggling Druid", "Old stones, young jokes.", "moai", 130),
  game("Octopus Customs", "Anything to declare? Eight times?", "octopus", 210, { tags: ["jackpot"] }),
  game("Wolf in Cashmere", "Soft paws, sharp spins.", "wolf", 230),
  game("Madame Fortuna's Cat", "She saw you coming.", "crystal-ball", 285),
  game("Saturn Ring Toss", "Throw far, win wide.", "ringed-planet", 35, { needsWebgl: true }),
  game("Cheese Moon Rising", "One small nibble for a mouse.", "cheese-wedge", 48),
  game("Sloth Grand Prix", "Slow corners, fast hearts.", "sloth", 75),
  game("Runes & Mushrooms", "Read them before you eat them.", "mushroom", 5),
  game("Snowball Senate", "All in favour, throw.", "snowman", 200),
  game("Hedgehog Highway", "Mind the prickles.", "hedgehog", 40),
  game("The Last Ferry Home", "Somebody left the safe on deck.", "sailboat", 220),
  game("Flamingo Elevator", "Going up, on one leg.", "flamingo", 330),
  game("Dinosaur Tea Party", "Little fingers up, claws down.", "sauropod", 120),
  game("Parrot Radio", "All hits. All hits. All hits.", "parrot", 150),
  game("The Frog Who Would Be King", "One kiss short of a crown.", "frog", 115),
  game("Accordion Express", "Squeeze more out of every spin.", "accordion", 355),
  game("Balloon Detectives", "They are on to something round.", "balloon", 0),
  game("Beaver & Sons, Builders", "A dam good fortune.", "beaver", 30),
  game("Key to the Attic", "Grandpa never threw anything away.", "key", 42),
  game("Compass Rose Garden", "All paths lead to bloom.", "compass", 345),
  game("Checkmate Chickens", "The queen lays golden eggs.", "chess-pawn", 225),
  game("Bat Out of Bed", "Upside down pays double.", "bat", 270),
  game("Hamster Power Plant", "Keep the wheels turning.", "hamster", 32),
  game("Swan Lake Motel", "Vacancies. Feathers included.", "swan", 195, { needsWebgl: true }),
  game("Pie in the Sky", "Reach up and take a slice.", "pie", 205),
  game("Bear with Me", "Back in a moment, with honey.", "bear", 25, { price: 4.99 }),
  game("Sunflower Sheriff", "Always turns to face the trouble.", "sunflower", 50),
  game("Sundae Driver", "Takes the scenic scoop.", "ice-cream", 310),
  game("Elephant Librarian", "Never forgets a fine.", "elephant", 212, { isRefusedByDevices: true }),
  game("Whale Watchtower", "Thar she pays!", "whale", 198),
  game("Carousel After Dark", "The horses know a short cut.", "carousel-horse", 280, { price: 9.99 }),
  game("Yarn Dragon", "Half knitted, wholly fearsome.", "yarn", 335, { isRefusedByDevices: true }),
  game("Teddy Bear Bank", "Deposits must be hugged.", "teddy-bear", 22, { tags: ["beta"] }),
  game("Magic Wand Repairs", "No job too sparkly.", "magic-wand", 255),
  game("Moonlight Turtle Taxi", "The meter runs. The turtle doesn't.", "turtle", 170, {
    launchDate: "2199-01-01T00:00:00Z",
  }),
];

/**
 * The level from which a game can be played; `place` counts from 0. Place 15 gives 1, place 16
 * gives 2 × 0 + 3 = 3, place 18 gives 7, and the last of the sixty, at place 59, gives 89.
 */
const levelThatOpens = (place: number, price?: number) => {
  // A price overrides the place, even among the first games. Such a game still uses up its step:
  // Doughnut Galaxy at place 17 leaves out level 5, and its neighbours keep 3 and 7. A price of 0
  // counts as none.
  if (price) return UNLOCKABLE_GAME_LEVEL_THRESHOLD;
  return place < GAMES_OPEN_FROM_THE_START ? 1 : 2 * (place - GAMES_OPEN_FROM_THE_START) + 3;
};

/**
 * Tags and launch date are taken out of the entry so that their defaults can apply; the rest is
 * copied, and the derived fields come after it. The Peacock's Prism, at place 4, becomes game 5
 * with priority 10 × (60 - 4) = 560 and the tags "supports_canvas" and "jackpot". Saturn Ring Toss
 * needs WebGL and has no series, so its tags stay empty.
 */
export const catalogue = games.map(({ tags = [], launchDate = "2024-03-01T09:00:00Z", ...rest }, place) => ({
  ...rest,
  id: place + 1,
  launchDate,
  supplier: SUPPLIERS[place % SUPPLIERS.length] as Supplier,
  minLevelId: levelThatOpens(place, rest.price),
  priority: 10 * (games.length - place),
  tags: [...(rest.needsWebgl ? [] : ["supports_canvas"]), ...(rest.series ? ["jackpot"] : []), ...tags],
}));

/**
 * Taken from the values themselves, so a new field in `Extras` or in the mapping above shows up
 * here without being declared again.
 */
export type CatalogueGame = (typeof catalogue)[number];
