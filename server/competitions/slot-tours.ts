/** Slot tours: for some tickets a player gets a round trip through several games, each with a goal. */
import type { TourGoalRecord, UserSlotTourRecord } from "#competitions/competition-records.ts";
import type { slotToursApi } from "#competitions/slot-tours/slot-tours-api.ts";
import { MIN_TOUR_COST } from "#core/constants.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import { catalogue } from "../lobby/game-catalogue.ts";
import type { GamePictureKind } from "../lobby/game-picture-files.ts";
import { type GameSession, grantSession } from "../lobby/game-sessions.ts";
import { pictureUrls } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { betLimitsOf } from "../people/levels.ts";
import type { Player } from "../people/players.ts";
import type { ServerSettings } from "../settings.ts";
import { isVoucherUsable } from "../shop/vouchers.ts";
import { type SlotTour, slotTours } from "./tour-list.ts";

/**
 * Five days are 432,000 seconds. endIn turns them into 432,000,000 milliseconds, which still fits
 * the 2,147,483,647 that setTimeout can wait; a longer delay would fire almost at once.
 */
const DURATION_SECONDS = 5 * 24 * 3600;
/**
 * The order matters: goalsFor deals the types out in turn, so a tour of five goals gets spin, bet,
 * win, spin, bet.
 */
const GOAL_TYPES = ["spin_more", "bet_more", "win_more"] as const;

type GoalType = TourGoalRecord["type"];

/** The tour that a player is on. */
export interface StartedTour {
  /**
   * Of this one trip, not of the tour in the list: findStarted compares it with the userTourId in
   * the path.
   */
  id: number;
  tour: SlotTour;
  /**
   * What was paid at the start. It scales both the goals and the bonus.
   */
  ticketCost: number;
  /** Milliseconds. */
  expiresAt: number;
  /**
   * count changes these objects in place, and a game session holds one of them, so they must not
   * be replaced by copies.
   */
  goals: TourGoalRecord[];
}

export function createSlotTours(
  tell: (player: Player, event: string, payload: object) => void,
  bonuses: ReturnType<typeof createBonuses>,
  settings: ServerSettings,
) {
  // Shared by all players: it numbers the trips and also moves the choice of games on from one
  // trip to the next.
  let count = 0;

  /** Each goal that is reached adds as much as the tour is worth without any. */
  const bonusOf = ({ user }: Player, { ticketCost, goals }: StartedTour) =>
    betLimitsOf(user.levelId, 0).maxBet *
    ticketCost *
    (1 + goals.filter(({ completed }) => completed).length);

  /** Whoever reaches all goals may spend more on the next tour. */
  function end(player: Player, tour: StartedTour) {
    const { user } = player;
    const completed = tour.goals.every((goal) => goal.completed);
    const limit = user.currentTicketsLimit ?? MIN_TOUR_COST;
    const steps = Object.values(settings.slotTour.maximumSpendableTicketSteps);
    // Takes the first step above the present limit, so the steps have to come in rising order.
    // With steps of 10, 20 and 30, a limit of 20 becomes 30, and one of 30 stays.
    if (completed) user.currentTicketsLimit = steps.find((step) => step > limit) ?? limit;
    // With a maxBet of 1,000, 10 tickets and two goals reached, this is 1,000 * 10 * (1 + 2) =
    // 30,000. A tour without any reached goal still pays 10,000.
    const credits = bonusOf(player, tour);
    // Lets the player begin another tour, and makes timers that still wait for this one do
    // nothing.
    player.slotTour = undefined;
    return bonuses.add(player, "slot_tour", {
      slotTourId: tour.tour.id,
      goals: tour.goals,
      completed,
      credits,
      currentTicketsLimit: user.currentTicketsLimit ?? undefined,
    });
  }

  /** The app hears of the end when the time is over. */
  function endIn(player: Player, seconds: number) {
    // The timer keeps this very object, so it can't end a later tour of the same player.
    const tour = player.slotTour;
    if (!tour) return;
    const expiresAt = Date.now() + 1000 * seconds;
    // Earlier timers aren't cleared. They find another time here than their own and give up: after
    // endIn with 10 and then 20 seconds, the first one wakes to a tour that expires 10 seconds
    // later.
    tour.expiresAt = expiresAt;
    const expire = () => {
      // Not by the clock: a timer may be a millisecond ahead of it.
      if (player.slotTour !== tour || tour.expiresAt !== expiresAt) return;
      // Ends the tour before the app is told, so that an app which asks at once finds no tour any
      // more. The bonus for the goals reached so far is still added.
      end(player, tour);
      tell(player, "slot_tour_cancelled", {});
    };
    // unref keeps a waiting tour from holding the process open.
    setTimeout(expire, 1000 * seconds).unref();
  }

  return {
    /** How much the goals ask for, beside what they ask of a player who has time. */
    goalSize: 1,

    // Has to be called on the object that createSlotTours returns, because it reads goalSize
    // through this. goalSize changes what the goals ask for, but not the bonus.
    begin(player: Player, tour: SlotTour, ticketCost: number) {
      const { user } = player;
      // Both checks come before the first change, so a refused player keeps the tickets.
      if (player.slotTour) refuse(422, "already_started");
      if (ticketCost > user.tickets) refuse(422, "not_enough_tickets");
      user.tickets -= ticketCost;
      count += 1;
      player.slotTour = {
        id: 700 + count,
        tour,
        ticketCost,
        expiresAt: 0,
        goals: goalsFor(player, tour, ticketCost * this.goalSize, count),
      };
      // Only now, since endIn does nothing for a player without a tour. It also replaces the 0 in
      // expiresAt.
      endIn(player, DURATION_SECONDS);
    },

    /** What happens in a game counts for the goal that it is played for. */
    count({ player, tourGoal: goal }: GameSession, amounts: Partial<Record<GoalType, number>>) {
      const tour = player.slotTour;
      // A session can outlast its tour. Its goal is then no longer among the goals of the current
      // one, and what happens in the game counts for nothing.
      if (!goal || goal.completed || !tour?.goals.includes(goal)) return;
      // Capped at the required amount, so that the comparison below can ask for equality: 90 of
      // 100 and 25 more make 100.
      goal.amountCollected = Math.min(goal.amountCollected + (amounts[goal.type] ?? 0), goal.amountRequired);
      goal.completed = goal.amountCollected === goal.amountRequired;
      // Only the call that completes the goal gets past this line; later ones stop at the first
      // check. So the app hears of each goal once.
      if (!goal.completed) return;
      const payload = { userSlotTourId: tour.id };
      tell(player, "slot_tour_goal_completed", payload);
      if (!tour.goals.every(({ completed }) => completed)) return;
      // The last goal is already marked as completed, so it counts for the bonus: three of three
      // goals pay four times the basic amount.
      end(player, tour);
      tell(player, "slot_tour_completed", payload);
    },

    bonusOf,
    end,
    endIn,
  };
}

/** Another choice of games for each tour. */
function goalsFor({ user }: Player, { goalCount }: SlotTour, size: number, turn: number): TourGoalRecord[] {
  // Only games that the player's level opens and that have been launched by now, without those
  // that need WebGL or that devices refuse.
  const games = catalogue.filter(
    ({ minLevelId, needsWebgl, isRefusedByDevices, launchDate }) =>
      minLevelId <= user.levelId && !needsWebgl && !isRefusedByDevices && Date.parse(launchDate) < Date.now(),
  );
  const { maxBet } = betLimitsOf(user.levelId, 0);
  // With a maxBet of 1,000 and a size of 10: 40 spins, 10,000 to bet or 6,000 to win. A goalSize
  // below 1 can give fractions, which are rounded up, so a small positive size still asks for at
  // least 1.
  const amounts: Record<GoalType, number> = {
    spin_more: Math.ceil(4 * size),
    bet_more: Math.ceil(maxBet * size),
    win_more: Math.ceil(0.6 * maxBet * size),
  };
  // Each goal moves on by two games and each trip by three: trip 1 takes places 3, 5 and 7, trip 2
  // takes 6, 8 and 10. The remainder wraps around, so a short list can repeat a game. When no game
  // fits, the place is NaN and game 1 steps in.
  return Array.from({ length: goalCount }, (_, index) => {
    const type = GOAL_TYPES[index % GOAL_TYPES.length] ?? "spin_more";
    return {
      number: index + 1,
      gameId: games[(3 * turn + 2 * index) % games.length]?.id ?? 1,
      type,
      amountCollected: 0,
      amountRequired: amounts[type],
      completed: false,
    };
  });
}

const findTour = ({ params }: Call) =>
  slotTours.find(({ id }) => id === Number(params.slotTourId)) ?? refuse(404);

/**
 * A tour that has ended, or another trip's number, gives a 404.
 */
const findStarted = ({ player, params }: Call) =>
  player.slotTour?.id === Number(params.userTourId) ? player.slotTour : refuse(404);

function startedTourOf({ world, player }: Call): UserSlotTourRecord | undefined {
  const started = player.slotTour;
  return (
    started && {
      id: started.id,
      slotTourId: started.tour.id,
      expiresAt: new Date(started.expiresAt).toISOString(),
      currentBonusAmount: world.slotTours.bonusOf(player, started),
      goals: started.goals,
    }
  );
}

/**
 * Both ways to start a tour come through here, so the level is checked in one place. The tickets
 * in the answer are read after the payment.
 */
function begin(
  call: Call,
  tour: SlotTour,
  ticketCost: number,
): AnswerOf<typeof slotToursApi.startStandardTour> {
  const { world, player } = call;
  const { user } = player;
  if (user.levelId < world.settings.slotTour.minimumUserLevel) refuse(403, "insufficient_min_level");
  world.slotTours.begin(player, tour, ticketCost);
  return {
    user: { tickets: user.tickets, credits: user.credits },
    userSlotTour: startedTourOf(call) ?? refuse(500),
  };
}

export const slotTourOperations: Operations = {
  "GET v2/slot_tours/:slotTourId"(call): AnswerOf<typeof slotToursApi.fetchTourById> {
    // A tour without a price counts as 0, and spreading that 0 at the end of the answer adds no
    // skyscraper image.
    const { id, title, description, goalCount, colour, ticketCost = 0 } = findTour(call);
    const picture = (name: string, kind: GamePictureKind) =>
      pictureUrls(name, `${call.origin}/pictures/tours/${id}/${kind}`);
    return {
      slotTour: {
        id,
        title,
        description,
        mapLayout: `standard_${goalCount}`,
        sidebarColor: colour,
        ticketCost,
        ...picture("logo", "emblem"),
        ...picture("background", "shop"),
        ...picture("tourCard", "square"),
        ...picture("map", `map${goalCount}`),
        ...picture("infoBackground", "shop"),
        ...(ticketCost && picture("skyscraperImage", "slide")),
      },
    };
  },

  "GET v2/user_slot_tours/current": (call): AnswerOf<typeof slotToursApi.fetchCurrentTour> => ({
    userSlotTour: startedTourOf(call),
  }),

  "POST v2/user_slot_tours"(call): AnswerOf<typeof slotToursApi.startStandardTour> {
    const ticketCost = Number(call.body.ticketCost);
    const limit = call.player.user.currentTicketsLimit ?? MIN_TOUR_COST;
    // Put as a negation so that NaN, from a missing or unreadable cost, is refused too.
    if (!(ticketCost >= MIN_TOUR_COST && ticketCost <= limit)) refuse(422, "unprocessable_entity");
    // Leaves the tours of three, four and five goals, in this order. Below 10 tickets the first is
    // chosen, from 10 the second, from 20 on the third.
    const classic = slotTours.filter((tour) => !tour.ticketCost);
    // The more tickets, the longer the way.
    const tour = classic[Math.min(Math.floor(ticketCost / 10), classic.length - 1)] ?? refuse(404);
    return begin(call, tour, ticketCost);
  },

  "POST v2/slot_tours/:slotTourId/user_slot_tours"(call): AnswerOf<typeof slotToursApi.startSpecialTour> {
    const { player, body } = call;
    const tour = findTour(call);
    const userVoucher =
      player.vouchers.find(
        ({ id, target }) =>
          id === body.userVoucherId && target.type === VoucherTarget.SLOT_TOUR && target.id === tour.id,
      ) ?? refuse(404);
    if (!isVoucherUsable(userVoucher)) refuse(403, "not_redeemable", { userVoucher });
    const answer = begin(call, tour, tour.ticketCost ?? 0);
    // Only after begin has gone through: a refusal for the level, the tickets or a running tour
    // leaves the voucher as it was.
    userVoucher.state = VoucherState.USED;
    return answer;
  },

  "POST v2/user_slot_tours/:userTourId/end"(call): AnswerOf<typeof slotToursApi.endTour> {
    return { bonus: call.world.slotTours.end(call.player, findStarted(call)) };
  },

  "POST v2/user_slot_tours/:userTourId/goals/:goalNumber"(call) {
    const goals = findStarted(call).goals;
    const tourGoal = goals.find(({ number }) => number === Number(call.params.goalNumber)) ?? refuse(404);
    if (tourGoal.completed) refuse(422, "goal_completed");
    if (tourGoal.gameId !== call.body.gameId) refuse(422, "unprocessable_entity");
    // Hands over the goal object itself, because count recognises it by identity.
    return grantSession(call, { tourGoal });
  },
};
