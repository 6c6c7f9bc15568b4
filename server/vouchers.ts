/** Vouchers: each opens one offer for the player who has it. */
import { type ApiUserVoucher, VoucherState, VoucherTarget } from "#core/data/shop-records.ts";
import type { shopApi } from "#shop/shop-api.ts";
import { hasUsedRecipe } from "./bonus-recipes.ts";
import { type AnswerOf, type Operations, refuse } from "./operation.ts";
import type { Player } from "./players.ts";

const WEEK_MS = 7 * 24 * 3_600_000;

/** What needn't be shown to the player first begins by itself, as soon as the app has the voucher. */
export function giveVoucher({ vouchers }: Player, type: VoucherTarget, targetId: number) {
  vouchers.push({
    id: vouchers.length + 1,
    voucherId: targetId,
    state: type === VoucherTarget.BONUS_RECIPE ? VoucherState.SEEN : VoucherState.ASSIGNED,
    expiresAt: new Date(Date.now() + WEEK_MS).toISOString(),
    target: { type, id: targetId },
  });
}

const isSpent = (player: Player, { target }: ApiUserVoucher) =>
  target.type === VoucherTarget.BONUS_RECIPE && hasUsedRecipe(player, target.id);

export const voucherOperations: Operations = {
  "GET v2/user_vouchers": ({ player }): AnswerOf<typeof shopApi.fetchUserVouchers> => ({
    userVouchers: player.vouchers.map((voucher) =>
      isSpent(player, voucher) ? { ...voucher, state: VoucherState.USED } : voucher,
    ),
  }),

  "POST v2/user_vouchers/:voucherId/seen"({ player, params }): AnswerOf<typeof shopApi.setVoucherSeen> {
    const userVoucher = player.vouchers.find(({ id }) => id === Number(params.voucherId)) ?? refuse(404);
    if (userVoucher.state === VoucherState.ASSIGNED) userVoucher.state = VoucherState.SEEN;
    return { userVoucher };
  },
};
