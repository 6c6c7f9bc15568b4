/** The machine that all slot games are built around: what lies on its reels, and what that pays. */

/** Wild, star, hero, what lies to its left and right, and five small ones: the order on the sheet of pictures. */
export const SYMBOLS = "WSHLRAKQJT";

/** Each reel is a ring. */
const REELS = [
  "QHALJKAHRQLHJKTJRQATKQASTRJTLK",
  "KWHRLWRJKAJTLKTLQJHQTASJQKTARQ",
  "QWLJHTRWJLAJHQRTJALKTAQSKTAQRK",
  "KQRKAJTALTKQRJWHRATLKQJTHJASHW",
  "QJKHARHTQKRJKRJSQTKLTQATJALHAL",
];

/** What three, four and five of a kind pay for a line's part of the bet. All are even, so that wins are whole. */
export const PAYS: Record<string, readonly [number, number, number]> = {
  H: [36, 180, 900],
  L: [28, 100, 400],
  R: [20, 70, 240],
  A: [14, 40, 120],
  K: [12, 40, 120],
  Q: [8, 30, 80],
  J: [8, 24, 80],
  T: [8, 24, 80],
};

/** The row in which each line crosses each reel. */
export const LINES = [
  [1, 1, 1, 1, 1],
  [0, 0, 0, 0, 0],
  [2, 2, 2, 2, 2],
  [0, 1, 2, 1, 0],
  [2, 1, 0, 1, 2],
  [0, 0, 1, 2, 2],
  [2, 2, 1, 0, 0],
  [1, 0, 0, 0, 1],
  [1, 2, 2, 2, 1],
  [0, 1, 1, 1, 0],
] as const;

/** So many stars start, and during them prolong, the free games. */
export const STARS_FOR_FREE_GAMES = 3;
const FREE_GAMES = 10;
/** What the stars pay themselves, in bets. */
export const STARS_PAY = 2;

/** What makes a game's free games worth more than paid ones: by how often the wins count, or by wilds. */
const FIRST_FACTORS = { threefold: 3, wildReels: 1, climbing: 2 };
export type Feature = keyof typeof FIRST_FACTORS;
export const FEATURES = Object.keys(FIRST_FACTORS) as Feature[];

/** What a game shows: three symbols from above for each reel, such as ["QHA", "WHR", …]. */
export type Grid = readonly string[];

/** Before the first spin: something of everything, and no win. */
export const FIRST_GRID: Grid = ["HAL", "KWH", "HQR", "SHW", "RHT"];

export interface Win {
  /** Its place in `LINES`; the stars pay anywhere. */
  line?: number;
  symbol: string;
  count: number;
  credits: number;
}

export interface FreeGames {
  played: number;
  won: number;
  /** What they have won so far, with the spin that won them. */
  totalWin: number;
  /** Each win of the next one counts so many times. */
  factor: number;
}

export const areUnderWay = (freeGames?: FreeGames): freeGames is FreeGames =>
  !!freeGames && freeGames.played < freeGames.won;

/** Gives a whole number from 0 up to, but not including, the one that it is given. */
type Draw = (places: number) => number;

const spinReels = (draw: Draw): Grid =>
  REELS.map((reel) => {
    const stop = draw(reel.length);
    return (reel + reel).slice(stop, stop + 3);
  });

/** One spin, which is free while free games are under way. */
export function playSpin(bet: number, feature: Feature, before: FreeGames | undefined, draw: Draw) {
  const grid = spinReels(draw);
  const running = areUnderWay(before) ? before : undefined;
  const counted = running && feature === "wildReels" ? fillWildReels(grid) : grid;
  const factor = running?.factor ?? 1;
  const wins = winsOf(counted, bet).map((win) => ({ ...win, credits: factor * win.credits }));
  const win = wins.reduce((sum, { credits }) => sum + credits, 0);
  const more = starsIn(grid) < STARS_FOR_FREE_GAMES ? 0 : FREE_GAMES;
  const freeGames: FreeGames | undefined = running
    ? {
        played: running.played + 1,
        won: running.won + more,
        totalWin: running.totalWin + win,
        factor: feature === "climbing" && win ? factor + 1 : factor,
      }
    : more
      ? { played: 0, won: more, totalWin: win, factor: FIRST_FACTORS[feature] }
      : undefined;
  return { grid, wins, win, freeGames };
}

/** A wild stands for its whole reel. */
const fillWildReels = (grid: Grid): Grid => grid.map((reel) => (reel.includes("W") ? "WWW" : reel));

const starsIn = (grid: Grid) => grid.join("").split("S").length - 1;

export function winsOf(grid: Grid, bet: number): Win[] {
  const wins: Win[] = LINES.flatMap((rows, line) => {
    const symbols = rows.map((row, reel) => grid[reel]?.[row]);
    // No wild lies on the first reel, so the first symbol tells what the line is worth.
    const [symbol = ""] = symbols;
    const end = symbols.findIndex((other) => other !== symbol && other !== "W");
    const count = end < 0 ? symbols.length : end;
    const pay = PAYS[symbol]?.[count - 3];
    return pay ? [{ line, symbol, count, credits: (pay * bet) / LINES.length }] : [];
  });
  const stars = starsIn(grid);
  if (stars >= STARS_FOR_FREE_GAMES) wins.push({ symbol: "S", count: stars, credits: STARS_PAY * bet });
  return wins;
}
