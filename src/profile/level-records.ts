/** What the player's level allows and costs, and what the next one brings. */
import { type Complete, pluck } from "#core/utils/app-utils.ts";

/** The bets of a level in each of the three high-roller levels: `highrollerLevel2MaxBet` and so on. */
export type HighrollerBets = {
  [Bet in `highrollerLevel${1 | 2 | 3}${"DefaultBet" | "MaxBet" | "MinBet"}`]: number;
};

export interface LevelRecord extends HighrollerBets {
  id: number;
  /** Experience gathered in this level. */
  levelXp: number;
  minBet: number;
  maxBet: number;
  consentBonusCredits?: number;
  emailConnectBonusCredits?: number;
  googleConnectBonusCredits?: number;
  appleConnectBonusCredits?: number;
  /** Experience that completes this level. */
  xp: number;
  defaultBet: number;
  teamCreationCosts?: number;
  leaguePointsDivisor?: number;
  next: NextLevelRecord;
}

/** Where a level keeps its bets, by high-roller level; 0 is usual play. */
export const BET_FIELDS = [
  { minBet: "minBet", maxBet: "maxBet", defaultBet: "defaultBet" },
  {
    minBet: "highrollerLevel1MinBet",
    maxBet: "highrollerLevel1MaxBet",
    defaultBet: "highrollerLevel1DefaultBet",
  },
  {
    minBet: "highrollerLevel2MinBet",
    maxBet: "highrollerLevel2MaxBet",
    defaultBet: "highrollerLevel2DefaultBet",
  },
  {
    minBet: "highrollerLevel3MinBet",
    maxBet: "highrollerLevel3MaxBet",
    defaultBet: "highrollerLevel3DefaultBet",
  },
] as const;

export interface NextLevelRecord extends HighrollerBets {
  levelUpBonusCredits: number;
  maxBet: number;
  milestoneBonusCredits?: number | null;
  levelUpBonusTickets: number;
}

export interface ApiLevel {
  level: Omit<LevelRecord, "id" | "levelXp" | "xp" | "next"> & {
    index: number;
    /** Missing at the highest level. */
    next?: NextLevelRecord | null;
  };
  experience: { levelXp: number; levelXpThreshold: number };
}

export const mapApiLevel = ({ level, experience }: ApiLevel): Complete<LevelRecord> => ({
  id: level.index,
  levelXp: experience.levelXp,
  xp: experience.levelXpThreshold,
  ...pluck(level, [
    "minBet",
    "maxBet",
    "consentBonusCredits",
    "emailConnectBonusCredits",
    "googleConnectBonusCredits",
    "appleConnectBonusCredits",
    "defaultBet",
    "teamCreationCosts",
    "leaguePointsDivisor",
  ]),
  ...pluckHighrollerBets(level),
  next: level.next
    ? {
        ...pluck(level.next, [
          "levelUpBonusCredits",
          "maxBet",
          "milestoneBonusCredits",
          "levelUpBonusTickets",
        ]),
        ...pluckHighrollerBets(level.next),
      }
    : {
        levelUpBonusCredits: 0,
        maxBet: level.maxBet,
        levelUpBonusTickets: 0,
        ...pluckHighrollerBets(level),
      },
});

const pluckHighrollerBets = (bets: HighrollerBets): HighrollerBets =>
  pluck(bets, [
    "highrollerLevel1DefaultBet",
    "highrollerLevel1MaxBet",
    "highrollerLevel1MinBet",
    "highrollerLevel2DefaultBet",
    "highrollerLevel2MaxBet",
    "highrollerLevel2MinBet",
    "highrollerLevel3DefaultBet",
    "highrollerLevel3MaxBet",
    "highrollerLevel3MinBet",
  ]);
