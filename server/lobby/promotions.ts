/** Promotions: for some hours, one kind of bonus pays more or comes sooner. */
import { BonusCalculations } from "#bonuses/bonus-calculations.ts";
import type { ApiBonus, BonusType } from "#bonuses/bonus-records.ts";
import type { bonusPromotionsApi } from "#bonuses/events/bonus-promotions-api.ts";
import { BonusPromotionType } from "#bonuses/promotion-records.ts";
import { type ApiAvailability, AvailabilityTarget } from "#shop/shop-records.ts";
import { hasReached } from "../first-levels.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import type { PicturedGame } from "./game-catalogue.ts";
import { pictureUrls } from "./games.ts";

/**
 * Promotions come as runs, from two sources: those that `start` adds by hand, and those that
 * `nextRunOf` works out from the clock for each entry of the table. `runsFor` joins both for a
 * player, and everything else builds on it: the list of promotions, the availabilities with their
 * times, and `improveFor`, which raises or shortens a bonus while a fitting run goes on. The app
 * can match an availability to its promotion because both carry the id of the run.
 */
const { calculateCredits, calculateReductionMinutes } = BonusCalculations;
const { CREDITS, INTERVAL_REDUCTION } = BonusPromotionType;

const HOUR_MS = 3_600_000;
/**
 * Rounds are counted from the epoch, so they begin at 0, 8 and 16 o'clock UTC.
 */
const ROUND_MS = 8 * HOUR_MS;

interface Promotion extends PicturedGame {
  /**
   * By this, `start` finds the promotion.
   */
  key: string;
  bonusType: BonusType;
  type: BonusPromotionType;
  percentage: number;
  /** In each round of eight hours. */
  hours: { from: number; to: number };
}

const more = { type: CREDITS, percentage: 50 };
const sooner = { type: INTERVAL_REDUCTION, percentage: 50 };

/**
 * The ids must stay below 10, since `nextRunOf` puts them in the last digit of a run's id. The two
 * promotions for the timed bonus share a round without overlapping, the first until hour 5 and the
 * second from there; `improveFor` would apply only one of them anyway.
 */
export const promotions: readonly Promotion[] = [
  {
    id: 1,
    key: "timed_credits",
    bonusType: "timed",
    ...more,
    hours: { from: 0, to: 5 },
    title: "Time Bonus Fever",
    place: "fair",
    hue: 285,
    cast: "alarm-clock money-bag coin",
  },
  {
    id: 2,
    key: "timed_interval",
    bonusType: "timed",
    ...sooner,
    hours: { from: 5, to: 8 },
    title: "Time Bonus Express",
    place: "road",
    hue: 200,
    cast: "locomotive alarm-clock coin",
  },
  {
    id: 3,
    key: "level_up_credits",
    bonusType: "level_up",
    ...more,
    hours: { from: 2, to: 8 },
    title: "Level-Up Party",
    place: "disco",
    hue: 330,
    cast: "party-popper glowing-star balloon",
  },
  {
    id: 4,
    key: "team_mission_credits",
    bonusType: "team_mission",
    ...more,
    hours: { from: 0, to: 3 },
    title: "Team Mission Boost",
    place: "stage",
    hue: 220,
    cast: "trophy megaphone sports-medal",
  },
];

/** Each time that a promotion comes, it is another one for the app. */
interface Run {
  id: number;
  promotion: Promotion;
  /** Milliseconds. */
  startingAt: number;
  /**
   * No longer part of the run.
   */
  endingAt: number;
}

/** The one that goes on now, or else the next. */
function nextRunOf(promotion: Promotion): Run {
  const [from, to] = [promotion.hours.from * HOUR_MS, promotion.hours.to * HOUR_MS];
  // Counts the ends that have passed, so that a round is over for a promotion as soon as its own
  // hours are. With `to` at 5 hours, hour 803 gives floor(798 / 8) + 1 = 100, the run going on
  // from 800 to 805. Hour 805 gives floor(800 / 8) + 1 = 101, the next one from 808.
  const round = Math.floor((Date.now() - to) / ROUND_MS) + 1;
  const startOfRound = round * ROUND_MS;
  // The id depends only on the round and the promotion, so each request during a run gets the same
  // one: round 100 of promotion 1 is 1001.
  return {
    id: 10 * round + promotion.id,
    promotion,
    startingAt: startOfRound + from,
    endingAt: startOfRound + to,
  };
}

export function createPromotions(comeByThemselves: () => boolean) {
  // Shared by all players.
  const started: Run[] = [];

  return {
    // For all players, whatever their level. An unknown key is refused with 404 before anything is
    // added.
    start(key: string, seconds = 3600) {
      const promotion = promotions.find((each) => each.key === key) ?? refuse(404);
      const startingAt = Date.now();
      started.push({
        id: started.length + 1,
        promotion,
        startingAt,
        endingAt: startingAt + 1000 * seconds,
      });
    },

    // Those started by hand stand first, which gives them precedence in `improveFor`. The regular
    // ones may still lie ahead, so whoever needs one that goes on now has to compare the times.
    runsFor(player: Player): Run[] {
      const isMet = comeByThemselves() && hasReached(player, "events");
      return [...started, ...(isMet ? promotions.map(nextRunOf) : [])];
    },

    availabilitiesFor(player: Player): ApiAvailability[] {
      return this.runsFor(player).map(({ id, startingAt, endingAt }) => ({
        id: 1_000_000 + id,
        startingAt: new Date(startingAt).toISOString(),
        endingAt: new Date(endingAt).toISOString(),
        targetId: id,
        targetType: AvailabilityTarget.BONUS_PROMOTION,
      }));
    },

    /** What the player gets of a bonus that comes now. */
    improveFor(player: Player, bonus: ApiBonus): ApiBonus {
      const now = Date.now();
      // The first fitting run wins; percentages of several runs don't add up.
      const run = this.runsFor(player).find(
        ({ promotion, startingAt, endingAt }) =>
          promotion.bonusType === bonus.type && startingAt <= now && now < endingAt,
      );
      return run ? improve(bonus, run.promotion) : bonus;
    },
  };
}

/**
 * Answers with a changed copy and leaves the given bonus as it is.
 */
function improve(bonus: ApiBonus, { type, percentage }: Promotion): ApiBonus {
  // The calculation works in minutes and the bonus in seconds: 3600 seconds go in as 60, and the
  // result is turned back. The time to claim has to be set anew from now, or it would still follow
  // the old interval.
  if (bonus.type === "timed" && type === INTERVAL_REDUCTION) {
    const intervalSeconds = 60 * calculateReductionMinutes(bonus.intervalSeconds / 60, percentage);
    const claimableAt = new Date(Date.now() + 1000 * intervalSeconds).toISOString();
    return { ...bonus, intervalSeconds, claimableAt };
  }
  // Only the part for the level grows, the rest of the sum stays. If 1000 of 1200 credits are for
  // the level and become 1500, the sum is 1200 + 1500 - 1000 = 1700, and 1000 is kept as the base.
  if (bonus.type === "level_up") {
    const levelCredits = calculateCredits(bonus.levelCredits, percentage);
    const credits = bonus.credits + levelCredits - bonus.levelCredits;
    return { ...bonus, credits, levelCredits, levelBaseCredits: bonus.levelCredits };
  }
  // A timed bonus that gets here has a promotion for credits, as the shorter interval was dealt
  // with above.
  if (bonus.type !== "timed" && bonus.type !== "team_mission") return bonus;
  return { ...bonus, credits: calculateCredits(bonus.credits, percentage), baseCredits: bonus.credits };
}

export const promotionOperations: Operations = {
  "GET v2/bonus_promotions": ({
    world,
    player,
    origin,
  }): AnswerOf<typeof bonusPromotionsApi.fetchBonusPromotions> => ({
    bonusPromotions: world.promotions.runsFor(player).map(({ id, promotion }) => ({
      id,
      key: promotion.key,
      state: "active",
      priority: 100 - promotion.id,
      bonusType: promotion.bonusType,
      type: promotion.type,
      percentage: promotion.percentage,
      ...pictureUrls("image", `${origin}/pictures/promotions/${promotion.id}/event`),
    })),
  }),
};
