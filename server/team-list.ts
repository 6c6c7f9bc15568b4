/** The teams that are there from the start, and the pictures among which all choose. */

/** What a picture shows, with the colour of its ground. */
export const emblems: Readonly<Record<string, number>> = {
  "four-leaf-clover": 150,
  owl: 250,
  teapot: 20,
  crown: 320,
  turtle: 185,
  comet: 215,
  rocket: 350,
  lion: 30,
  volcano: 10,
  snowflake: 205,
  cactus: 120,
  "crystal-ball": 280,
  octopus: 190,
  trophy: 265,
  pineapple: 170,
  sailboat: 225,
  guitar: 300,
  honeybee: 140,
  "ringed-planet": 235,
  croissant: 335,
};

const team = (
  name: string,
  emblem: string,
  levelId: number,
  tierKey: string | undefined,
  rank: number | undefined,
  missionCompletedCount: number,
  /** A closed team asks for an invitation. */
  isPublic = true,
) => ({ name, emblem, levelId, tierKey, rank, missionCompletedCount, isPublic });

export const foundedTeams = [
  team("The Lucky Seven", "four-leaf-clover", 5, "challenger_2", 3, 48),
  team("Night Owls", "owl", 3, "apprentice_1", 12, 21),
  team("Spice Bazaar", "teapot", 4, "challenger_1", 1, 39),
  team("Legends & Lemonade", "crown", 9, "elite", 7, 214),
  team("Slow but Golden", "turtle", 2, undefined, undefined, 6),
  team("Northern Sparks", "comet", 6, "master_2", 5, 87),
  // These are filled by the crowd, from beginners to the old hands.
  team("First Spin Club", "pineapple", 1, "novice_2", 4, 2),
  team("Sunday Cherries", "honeybee", 1, "novice_2", 9, 3),
  team("Die Glückskekse", "croissant", 1, undefined, undefined, 1),
  team("Little Comets", "comet", 2, "novice_1", 2, 5),
  team("Cactus & Co", "cactus", 2, "novice_1", 11, 8),
  team("Οι Τυχεροί", "octopus", 2, "apprentice_2", 1, 9),
  team("Sail Away", "sailboat", 3, "apprentice_2", 6, 14),
  team("Les Croissants", "croissant", 3, "apprentice_1", 3, 17),
  team("Seven Bells", "trophy", 3, "apprentice_1", 8, 19, false),
  team("Rocking Reels", "guitar", 4, "challenger_2", 5, 27),
  team("Snow Patrol 77", "snowflake", 4, "challenger_2", 10, 31),
  team("Anadolu Aslanları", "lion", 4, "challenger_1", 4, 36),
  team("Orbit", "ringed-planet", 5, "master_2", 2, 44),
  team("Fortuna Bologna", "four-leaf-clover", 5, "master_2", 9, 52),
  team("Vesuvio", "volcano", 5, "master_1", 1, 58, false),
  team("Los Piñas", "pineapple", 6, "master_1", 7, 66),
  team("Crystal Clear", "crystal-ball", 6, "champion_2", 3, 79),
  team("Dragonii Norocoși", "volcano", 6, "champion_2", 6, 83),
  team("Lift-off", "rocket", 7, "champion_1", 2, 101),
  team("Queen of Hearts", "crown", 7, "champion_1", 8, 118, false),
  team("Deep Blue", "octopus", 7, "hero_2", 4, 131),
  team("Golden Oldies", "trophy", 8, "hero_2", 1, 160),
  team("Lion Kings", "lion", 8, "hero_1", 5, 177),
  team("The Infinite Spin", "ringed-planet", 9, "elite", 2, 203, false),
].map((team, index) => ({ id: index + 1, ...team }));

/** The teams of those who have a name in `people.ts`. */
export const KNOWN_TEAMS = 6;
