/** The teams that are there from the start, and the pictures among which all choose. */
import { TEAM_LEAGUE_TIER_ORDER } from "#teams/team-contest-records.ts";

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

const pictures = Object.keys(emblems);

const team = (
  name: string,
  emblem: string,
  levelId: number,
  /** Where it plays in the league, if it does. */
  tierKey: string | undefined,
  missionCompletedCount: number,
  /** A closed team asks for an invitation. */
  isPublic = true,
) => ({ name, emblem, levelId, tierKey, missionCompletedCount, isPublic });

const namedTeams = [
  team("The Lucky Seven", "four-leaf-clover", 5, "challenger_2", 48),
  team("Night Owls", "owl", 3, "apprentice_1", 21),
  team("Spice Bazaar", "teapot", 4, "challenger_1", 39),
  team("Legends & Lemonade", "crown", 9, "elite", 214),
  team("Slow but Golden", "turtle", 2, undefined, 6),
  team("Northern Sparks", "comet", 6, "master_2", 87),
  // These are filled by the crowd, from beginners to the old hands.
  team("First Spin Club", "pineapple", 1, "novice_2", 2),
  team("Sunday Cherries", "honeybee", 1, "novice_2", 3),
  team("Die Glückskekse", "croissant", 1, undefined, 1),
  team("Little Comets", "comet", 2, "novice_1", 5),
  team("Cactus & Co", "cactus", 2, "novice_1", 8),
  team("Οι Τυχεροί", "octopus", 2, "apprentice_2", 9),
  team("Sail Away", "sailboat", 3, "apprentice_2", 14),
  team("Les Croissants", "croissant", 3, "apprentice_1", 17),
  team("Seven Bells", "trophy", 3, "apprentice_1", 19, false),
  team("Rocking Reels", "guitar", 4, "challenger_2", 27),
  team("Snow Patrol 77", "snowflake", 4, "challenger_2", 31),
  team("Anadolu Aslanları", "lion", 4, "challenger_1", 36),
  team("Orbit", "ringed-planet", 5, "master_2", 44),
  team("Fortuna Bologna", "four-leaf-clover", 5, "master_2", 52),
  team("Vesuvio", "volcano", 5, "master_1", 58, false),
  team("Los Piñas", "pineapple", 6, "master_1", 66),
  team("Crystal Clear", "crystal-ball", 6, "champion_2", 79),
  team("Dragonii Norocoși", "volcano", 6, "champion_2", 83),
  team("Lift-off", "rocket", 7, "champion_1", 101),
  team("Queen of Hearts", "crown", 7, "champion_1", 118, false),
  team("Deep Blue", "octopus", 7, "hero_2", 131),
  team("Golden Oldies", "trophy", 8, "hero_2", 160),
  team("Lion Kings", "lion", 8, "hero_1", 177),
  team("The Infinite Spin", "ringed-planet", 9, "elite", 203, false),
];

/** So many play for each rung of the league. */
export const DIVISION_SIZE = 12;

const epithets = "Red Lucky Silent Golden Brave Tiny Cosmic Wild Velvet Northern Happy Electric Royal".split(
  " ",
);
const animals = "Foxes Falcons Dolphins Hamsters Tigers Ravens Llamas Badgers Geckos Wolves Herons".split(
  " ",
);

/** The others of the league: a name is an epithet and an animal, and no two are the same. */
const rivals = TEAM_LEAGUE_TIER_ORDER.flatMap((tierKey, rung) => {
  const missing = DIVISION_SIZE - namedTeams.filter((team) => team.tierKey === tierKey).length;
  return Array.from({ length: missing }, (_, place) => {
    const levelId = Math.ceil((2 * (TEAM_LEAGUE_TIER_ORDER.length - rung)) / 3);
    const name = `${epithets[rung]} ${animals[place]}`;
    const emblem = pictures[(5 * rung + 3 * place) % pictures.length] ?? "owl";
    return team(name, emblem, levelId, tierKey, levelId ** 2 * 2 + place, place % 3 > 0);
  });
});

export const foundedTeams = [...namedTeams, ...rivals].map((team, index) => ({ id: index + 1, ...team }));

/** The teams of those who have a name in `people.ts`. */
export const KNOWN_TEAMS = 6;
