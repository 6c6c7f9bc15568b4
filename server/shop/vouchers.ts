/** Vouchers: each opens one offer for the player who has it. */
import type { shopApi } from "#shop/shop-api.ts";
import { type ApiUserVoucher, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";

const WEEK_SECONDS = 7 * 24 * 3600;
/** Of vouchers that are for one player alone. */
const FIRST_OWN_VOUCHER_ID = 9_000_000;

/** What needn't be shown to the player first begins by itself, as soon as the app has the voucher. */
export function giveVoucher(
  { vouchers }: Player,
  type: VoucherTarget,
  targetId: number,
  seconds = WEEK_SECONDS,
  voucherId = FIRST_OWN_VOUCHER_ID + vouchers.length,
) {
  const voucher: ApiUserVoucher = {
    id: vouchers.length + 1,
    voucherId,
    state: type === VoucherTarget.BONUS_RECIPE ? VoucherState.SEEN : VoucherState.ASSIGNED,
    expiresAt: new Date(Date.now() + 1000 * seconds).toISOString(),
    target: { type, id: targetId },
  };
  vouchers.push(voucher);
  return voucher;
}

const USABLE: readonly VoucherState[] = [VoucherState.ASSIGNED, VoucherState.SEEN];

/** The voucher as it stands now. */
function refresh(voucher: ApiUserVoucher) {
  const isOver = Date.parse(voucher.expiresAt) <= Date.now();
  if (isOver && USABLE.includes(voucher.state)) voucher.state = VoucherState.EXPIRED;
  return voucher;
}

export const isVoucherUsable = (voucher: ApiUserVoucher) => USABLE.includes(refresh(voucher).state);

export const voucherOperations: Operations = {
  "GET v2/user_vouchers"({ world, player }): AnswerOf<typeof shopApi.fetchUserVouchers> {
    world.mysteries.hideNext(player);
    return { userVouchers: player.vouchers.map(refresh) };
  },

  "POST v2/user_vouchers/:voucherId/seen"({ player, params }): AnswerOf<typeof shopApi.setVoucherSeen> {
    const userVoucher = player.vouchers.find(({ id }) => id === Number(params.voucherId)) ?? refuse(404);
    if (refresh(userVoucher).state === VoucherState.ASSIGNED) userVoucher.state = VoucherState.SEEN;
    return { userVoucher };
  },
};
