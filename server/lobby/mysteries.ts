/** Mysteries: a bonus that is hidden in a game for some hours. Whoever looks for it there finds it with a win. */
import type { mysteriesApi } from "#bonuses/mysteries/mysteries-api.ts";
import type { MysteryRecord, UserMysteryRecord } from "#bonuses/mysteries/mysteries-records.ts";
import { type ApiUserVoucher, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import { hasReached } from "../first-levels.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { giveVoucher, isVoucherUsable } from "../shop/vouchers.ts";
import { pickGameForAll } from "./game-catalogue.ts";
import { type GameSession, grantSession } from "./game-sessions.ts";

const DURATION_SECONDS = 3 * 3600;
const WINS_UNTIL_FOUND = 3;

export interface HiddenBonus {
  mystery: MysteryRecord;
  voucher: ApiUserVoucher;
  /** Once the player looks for it. */
  userMystery?: UserMysteryRecord;
  wins: number;
}

export function createMysteries(
  tell: (player: Player, event: string, payload: object) => void,
  bonuses: ReturnType<typeof createBonuses>,
) {
  let count = 0;

  return {
    hide(player: Player, gameId: number, seconds = DURATION_SECONDS) {
      count += 1;
      const mystery = { id: count, gameId, priority: count };
      const voucher = giveVoucher(player, VoucherTarget.MYSTERY, mystery.id, seconds);
      player.mysteries.push({ mystery, voucher, wins: 0 });
    },

    /** The next one is hidden when the time of the last one is over, whether or not it was found. */
    hideNext(player: Player) {
      const last = player.mysteries.at(-1);
      const isRunning = last && Date.parse(last.voucher.expiresAt) > Date.now();
      if (!bonuses.comeByThemselves || !hasReached(player, "events") || isRunning) return;
      this.hide(player, pickGameForAll(player.mysteries.length));
    },

    /** With each win of a game in which a player looks for one. */
    search({ player, userMysteryId }: GameSession) {
      const hidden = player.mysteries.find(({ userMystery }) => userMystery?.id === userMysteryId);
      if (hidden?.userMystery?.state !== "started") return;
      hidden.wins += 1;
      if (!isVoucherUsable(hidden.voucher)) {
        hidden.userMystery.state = "failed";
      } else if (hidden.wins === WINS_UNTIL_FOUND) {
        const { id } = hidden.mystery;
        hidden.userMystery.state = "completed";
        hidden.voucher.state = VoucherState.USED;
        bonuses.add(player, "mystery", { mysteryId: id });
        tell(player, "mystery_completed", { id });
      }
    },
  };
}

const findHidden = ({ player, params }: Call) =>
  player.mysteries.find(({ mystery }) => mystery.id === Number(params.mysteryId)) ?? refuse(404);

export const mysteryOperations: Operations = {
  "GET v2/mysteries/:mysteryId"(call): AnswerOf<typeof mysteriesApi.fetchMystery> {
    const { mystery, userMystery } = findHidden(call);
    return { mystery, userMystery };
  },

  /** Who asks again, because the answer was lost, gets the same. */
  "POST v2/mysteries/:mysteryId/user_mysteries"(call): AnswerOf<typeof mysteriesApi.startMystery> {
    const hidden = findHidden(call);
    if (!isVoucherUsable(hidden.voucher)) refuse(403, "not_redeemable", { userVoucher: hidden.voucher });
    hidden.userMystery ??= { id: 1000 + hidden.mystery.id, state: "started" };
    return { userMystery: hidden.userMystery };
  },

  "POST v2/user_mysteries/:userMysteryId/sessions"(call) {
    const userMysteryId = Number(call.params.userMysteryId);
    const isStarted = call.player.mysteries.some(
      ({ userMystery }) => userMystery?.id === userMysteryId && userMystery.state === "started",
    );
    return isStarted ? grantSession(call, { userMysteryId }) : refuse(404);
  },
};
