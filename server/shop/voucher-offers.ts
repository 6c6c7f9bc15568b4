/** How vouchers reach players who ask for them: by a code, or because they are there for everybody. */
import type { shopApi } from "#shop/shop-api.ts";
import { type ApiUserVoucher, AvailabilityTarget, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { createTurns } from "../turns.ts";
import type { World } from "../world.ts";
import { giveVoucher, isVoucherUsable } from "./vouchers.ts";

/**
 * Two deals share a type, so only type and id together name one. The codes COINS, TICKETS and BOTH
 * below lead to the same three.
 */
const specialDeals = [
  { type: VoucherTarget.SPECIAL_DEAL_COINPACK, id: 1 },
  { type: VoucherTarget.SPECIAL_DEAL_TICKET, id: 2 },
  { type: VoucherTarget.SPECIAL_DEAL_COINPACK, id: 3 },
];

/** In turn, each for some hours. */
export const createDealsForAll = (comeByThemselves: () => boolean) =>
  createTurns({
    offers: specialDeals,
    hours: 8,
    targetType: AvailabilityTarget.VOUCHER,
    firstAvailabilityId: 5_000_000,
    comeByThemselves,
  });

type Redeem = (player: Player, world: World) => ApiUserVoucher | undefined;

/**
 * Makes a function that gives the voucher once a player redeems the code. The changes go into the
 * object that `giveVoucher` has put into the player's list, so they show there too, and they win
 * over its defaults: FORFRIENDS ends as NOT_TARGETED although a BONUS_RECIPE starts as SEEN.
 */
const give =
  (type: VoucherTarget, id: number, changes?: Partial<ApiUserVoucher>): Redeem =>
  (player) =>
    Object.assign(giveVoucher(player, type, id), changes);

const codes: Record<string, Redeem> = {
  COINS: give(VoucherTarget.SPECIAL_DEAL_COINPACK, 1),
  TICKETS: give(VoucherTarget.SPECIAL_DEAL_TICKET, 2),
  BOTH: give(VoucherTarget.SPECIAL_DEAL_COINPACK, 3),
  STORY: give(VoucherTarget.BONUS_RECIPE, 2),
  TOUR: give(VoucherTarget.SLOT_TOUR, 5, { maxUsageCount: 500, usageCount: 20 }),
  HIDDEN(player, { mysteries }) {
    mysteries.hide(player, 2);
    // Counts on `hide` having put its voucher at the end of the list. With an empty list this is
    // undefined, and the code is refused like an unknown one.
    return player.vouchers.at(-1);
  },
  TOOLATE: give(VoucherTarget.SPECIAL_DEAL_COINPACK, 1, { state: VoucherState.EXPIRED }),
  FORFRIENDS: give(VoucherTarget.BONUS_RECIPE, 2, { state: VoucherState.NOT_TARGETED }),
  /** The app doesn't know yet what this one is for. */
  TOMORROW: give(VoucherTarget.MYSTERY, 0, { target: { type: "Parade", id: 1 } }),
};

export const voucherOfferOperations: Operations = {
  /** Who has used the code before hears what has become of its voucher. */
  "POST v2/user_vouchers"({ world, player, body }): AnswerOf<typeof shopApi.createUserVoucherFromCode> {
    const code = `${body.bonusCode}`.toUpperCase();
    // A code gives its voucher once per player; later requests get the same object. An unknown
    // code is refused here, before the next line could remember it.
    const userVoucher = player.redeemedCodes.get(code) ?? codes[code]?.(player, world) ?? refuse(404);
    player.redeemedCodes.set(code, userVoucher);
    // Called for its side effect: it sets a voucher whose time is over to EXPIRED before the
    // answer goes out.
    isVoucherUsable(userVoucher);
    return { userVoucher };
  },

  "POST v2/vouchers/:voucherId/user_vouchers"({
    world,
    player,
    params,
  }): AnswerOf<typeof shopApi.createUserVoucherFromId> {
    const voucherId = Number(params.voucherId);
    // The id in the request is that of the turn, not of the deal: `offer.id` is what the voucher
    // will open.
    const { offer, endingAt } =
      world.dealsForAll.currentFor(player).find(({ id }) => id === voucherId) ?? refuse(404);
    // Whoever asks again during the same turn gets the voucher from before, even a used one, and
    // no second.
    const known = player.vouchers.find((voucher) => voucher.voucherId === voucherId);
    // The voucher ends with its deal: with 90 minutes left it gets 5400 seconds instead of the
    // usual week.
    const seconds = (endingAt - Date.now()) / 1000;
    return { userVoucher: known ?? giveVoucher(player, offer.type, offer.id, seconds, voucherId) };
  },
};
