/*
 * Joins the player's mystery vouchers with the loaded mysteries and the player's progress, and
 * derives from that one list what can still be found, how many are new, and what belongs to a
 * game. The other selectors read activeMysteries, so they share its choice of one mystery for each
 * game.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { VoucherState } from "#shop/shop-records.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import type { MysteryRecord } from "./mysteries-records.ts";
import { selectMysteriesById, selectUserMysteriesByMysteryId } from "./mysteries-state.ts";

export interface ActiveMystery extends MysteryRecord {
  /** Milliseconds. */
  expiresAt: number;
  voucherId: number;
  wasVoucherSeen: boolean;
}

/** The mysteries that the player's vouchers hold and that aren't solved yet: one for each game. */
export const activeMysteries = createSelector(
  [VoucherSelectors.selectMysteryVouchers, selectMysteriesById, selectUserMysteriesByMysteryId],
  (vouchers, mysteries, userMysteries): ActiveMystery[] => {
    // The order matters for the next step: seen vouchers come first, and among equals the one that
    // ends sooner.
    const held = vouchers
      .flatMap(({ id, state, expiresAt, target }) => {
        const mystery = mysteries.get(target.id);
        // Without a part of the player's the search hasn't begun, which counts as open just like a
        // begun one.
        const progress = userMysteries.get(target.id)?.state ?? "started";
        // A voucher can be here before its mystery is loaded; it is left out until then.
        if (!mystery || progress !== "started") return [];
        return [{ ...mystery, expiresAt, voucherId: id, wasVoucherSeen: state !== VoucherState.ASSIGNED }];
      })
      .sort(
        (one, other) =>
          Number(other.wasVoucherSeen) - Number(one.wasVoucherSeen) || one.expiresAt - other.expiresAt,
      );
    // Keeps the first of each game in the order above. The sort by priority is stable, so
    // mysteries of equal priority stay in that order.
    return held
      .filter((mystery, index) => held.findIndex(({ gameId }) => gameId === mystery.gameId) === index)
      .sort((one, other) => other.priority - one.priority);
  },
);

/**
 * Counts after the choice for each game: a new voucher adds nothing while a seen one stands for
 * the same game.
 */
export const unseenMysteriesCount = createSelector(
  [activeMysteries],
  (mysteries) => mysteries.filter(({ wasVoucherSeen }) => !wasVoucherSeen).length,
);

/** The player's own part in the mystery of each game, once begun, by its id. */
export const userMysteriesPerGameId = createSelector(
  [activeMysteries, selectUserMysteriesByMysteryId],
  (mysteries, userMysteries) =>
    new Map(
      mysteries.flatMap(({ id, gameId }) => {
        const userMystery = userMysteries.get(id);
        return userMystery ? [[gameId, userMystery.id] as const] : [];
      }),
    ),
);

/**
 * Gives undefined when no open mystery belongs to the game being played.
 */
export const mysteryForTheCurrentGame = (state: RootState) => {
  const gameId = selectGamePlayGameId(state);
  return activeMysteries(state).find((mystery) => mystery.gameId === gameId);
};
