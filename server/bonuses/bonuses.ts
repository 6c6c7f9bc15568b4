/** When bonuses come to the players, and how they are claimed: each once. */
import type { ApiBonus, BonusType } from "#bonuses/bonus-records.ts";
import type { bonusesApi, ClaimAnswer } from "#bonuses/bonuses-api.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { createPromotions } from "../lobby/promotions.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import { dropAvatars } from "../people/avatars.ts";
import { addExperience } from "../people/levels.ts";
import type { Player } from "../people/players.ts";
import { takeMonthlyBonus } from "../shop/vip.ts";
import { contents } from "./bonus-contents.ts";

const FOR_NEWCOMERS: readonly BonusType[] = ["welcome", "newcomer_lottery", "shop_timed"];
/** The first timed bonus doesn't keep the player waiting. */
const FIRST_WAIT_MS = 120_000;
const DAY_MS = 24 * 3_600_000;

export function createBonuses(
  tell: (player: Player, event: string, payload: object) => void,
  promotions: ReturnType<typeof createPromotions>,
) {
  let count = 0;

  const make = (player: Player, type: BonusType) =>
    promotions.improveFor(player, { ...contents[type](player), type } as ApiBonus);

  function add<Type extends BonusType>(player: Player, type: Type, changes?: Partial<ApiBonus<Type>>) {
    count += 1;
    const bonus = { ...make(player, type), ...changes, id: count, type } as ApiBonus & ApiBonus<Type>;
    player.bonuses.waiting.push(bonus);
    return bonus;
  }

  /** One for each calendar day on which the player comes, after the welcome. Yesterday's is gone. */
  function bringDailyBonus(player: Player) {
    const { bonuses } = player;
    const today = new Date().toDateString();
    if (bonuses.lastDay === today || bonuses.waiting.some(({ type }) => type === "welcome")) return;
    const isInARow = bonuses.lastDay === new Date(Date.now() - DAY_MS).toDateString();
    bonuses.loginStreak = isInARow ? bonuses.loginStreak + 1 : 1;
    bonuses.lastDay = today;
    bonuses.waiting = bonuses.waiting.filter(({ type }) => type !== "daily");
    return add(player, "daily");
  }

  function pay(player: Player, { credits, tickets = 0, levelXp }: ApiBonus) {
    const { user } = player;
    user.credits += credits;
    user.tickets += tickets;
    tell(player, "credits", { credits: user.credits });
    if (!levelXp) return;
    for (const { event, payload } of addExperience(player, levelXp)) tell(player, event, payload);
  }

  /** What the player waits for after a claim. */
  function addNext(player: Player, { type }: ApiBonus) {
    if (type === "timed" || type === "shop_timed") return add(player, type);
    if (type === "welcome") return bringDailyBonus(player);
  }

  return {
    /** Without this a player has only what is granted; promotions and mysteries are started on command, too. */
    comeByThemselves: true,

    /** For a player who hears of it by another event. */
    add,

    /** Who has never been here begins with what the welcome brings, and nothing else. */
    welcome(player: Player) {
      const { waiting, claimed } = player.bonuses;
      if (!this.comeByThemselves || [...waiting, ...claimed].some(({ type }) => type === "welcome")) return;
      player.user.credits = 0;
      for (const type of FOR_NEWCOMERS) add(player, type);
      add(player, "timed", { claimableAt: new Date(Date.now() + FIRST_WAIT_MS).toISOString() });
    },

    grant<Type extends BonusType>(player: Player, type: Type, changes?: Partial<ApiBonus<Type>>) {
      const bonus = add(player, type, changes);
      tell(player, "bonus", {});
      return bonus;
    },

    /** The timed bonus that waits is worth more by the film that the player has watched. */
    countVideoAd(player: Player) {
      const waiting = timedBonusOf(player);
      if (!waiting || waiting.videoAdWatched) return;
      const { credits, baseCredits = credits, videoAdCredits = 0 } = waiting;
      Object.assign(waiting, {
        credits: credits + videoAdCredits,
        baseCredits: baseCredits + videoAdCredits,
        videoAdWatched: true,
      });
    },

    /** The player has a new level, or other friends: the timed bonus that waits is worth what a new one would be. */
    recountTimedBonus(player: Player) {
      const waiting = timedBonusOf(player);
      if (!waiting) return;
      const { videoAdWatched, claimableAt, intervalSeconds } = waiting;
      Object.assign(waiting, make(player, "timed"), { id: waiting.id, claimableAt, intervalSeconds });
      if (videoAdWatched) this.countVideoAd(player);
    },

    /** The one in the shop may have waited since the first level. */
    recountShopBonus(player: Player) {
      const waiting = player.bonuses.waiting.find(({ type }) => type === "shop_timed");
      if (waiting) waiting.credits = make(player, "shop_timed").credits;
    },

    /** The app asks for it when it hears of the level. */
    rewardLevelUp(player: Player) {
      if (!this.comeByThemselves) return;
      add(player, "level_up", dropAvatars(player));
      this.recountTimedBonus(player);
      this.recountShopBonus(player);
    },

    waitingFor(player: Player) {
      if (this.comeByThemselves) {
        bringDailyBonus(player);
        const credits = takeMonthlyBonus(player);
        if (credits) add(player, "vip", { credits });
      }
      return player.bonuses.waiting;
    },

    claim(player: Player, bonusId: number): ClaimAnswer {
      const { bonuses } = player;
      const bonus = bonuses.waiting.find(({ id }) => id === bonusId);
      if (!bonus) {
        refuseClaimed(player, bonuses.claimed.find(({ id }) => id === bonusId) ?? refuse(404));
      }
      if (Date.parse(bonus.claimableAt ?? "") > Date.now()) refuse(422, "unprocessable_entity");
      bonuses.waiting = bonuses.waiting.filter((other) => other !== bonus);
      bonuses.claimed.push({ ...bonus, claimedAt: new Date().toISOString() });
      spendVouchers(player, bonus);
      pay(player, bonus);
      const { footerType } = bonus;
      return { user: balancesOf(player), footerType, nextBonus: addNext(player, bonus) };
    },
  };
}

/** Those that have led to the present. One that comes later finds it collected. */
function spendVouchers({ vouchers }: Player, bonus: ApiBonus) {
  if (bonus.type !== "recipe") return;
  for (const voucher of vouchers) {
    const { type, id } = voucher.target;
    if (type === VoucherTarget.BONUS_RECIPE && id === bonus.bonusRecipeId) voucher.state = VoucherState.USED;
  }
}

const timedBonusOf = (player: Player) =>
  player.bonuses.waiting.find((bonus): bonus is ApiBonus<"timed"> => bonus.type === "timed");

const balancesOf = ({ user: { credits, tickets } }: Player) => ({ credits, tickets });

export function refuseClaimed(player: Player, bonus: ApiBonus): never {
  refuse(422, "already_claimed", { bonus, balances: balancesOf(player) });
}

export const bonusOperations: Operations = {
  "GET v2/bonuses": ({ world, player }): AnswerOf<typeof bonusesApi.fetchBonuses> => ({
    bonuses: world.bonuses.waitingFor(player),
    user: balancesOf(player),
    nextDailyBonusAt: new Date(new Date().setHours(24, 0, 0, 0)).toISOString(),
  }),

  "POST v2/bonuses/:bonusId/claim": ({ world, player, params }): AnswerOf<typeof bonusesApi.claimBonus> =>
    world.bonuses.claim(player, Number(params.bonusId)),

  /** For signing in, each way once. */
  "POST v2/bonuses/award"({ world, player, body }): AnswerOf<typeof bonusesApi.awardConnectBonus> {
    const profile = player.profiles.find(({ type }) => body.type === `${type}_profile_connect`);
    if (!profile || profile.type === "facebook") refuse(422, "profile_required");
    const type = `${profile.type}_profile_connect` as const;
    const { waiting, claimed } = player.bonuses;
    if (claimed.some((bonus) => bonus.type === type)) return { bonus: null };
    return { bonus: waiting.find((bonus) => bonus.type === type) ?? world.bonuses.grant(player, type) };
  },
};
