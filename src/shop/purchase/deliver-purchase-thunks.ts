/** Brings the player what the game server has delivered, and all that the purchase has changed. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { runAnnouncements } from "#bonuses/announcements/run-announcements-thunks.ts";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { UserGameThunks } from "#lobby/state/user-game-thunks.ts";
import { UserGamesSlice } from "#lobby/state/user-games-state.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import type { CompletedPurchase } from "#shop/providers/store-provider.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { mapApiPurchase } from "../shop-records.ts";
import { updateVoucher } from "./open-purchase-thunks.ts";
import { shopPurchaseSuccess } from "./purchase-actions.ts";
import type { PurchaseOrigin } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";

interface Before {
  origin?: PurchaseOrigin;
  vipStatus?: VipStatusKey;
}

export const deliverPurchase =
  ({ purchase, user }: CompletedPurchase, { origin, vipStatus }: Before): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateVoucher(purchase));
    const gameId = findBoughtGame(purchase);
    // Whatever becomes of the answers below: nobody shall pay for it again.
    if (gameId)
      dispatch(UserGamesSlice.actions.deprecatedUnlockedGamesReceive({ unlockedGameIds: [gameId] }));
    await Promise.allSettled(changedBy(gameId, getState()).map((fetch) => dispatch(fetch)));
    // It is told after the game, or in its shop: then all this is done again.
    if (isWatchingReels(getState())) return PurchasesUnderWay.drop(purchase.reference);
    dispatch(
      shopPurchaseSuccess({
        purchase: mapApiPurchase(purchase),
        origin,
        user,
        vipLevelChanged: !!vipStatus && VipSelectors.levelsGainedSince(getState(), vipStatus) > 0,
        // What a guest has bought is lost with the device.
        footerType: isGuestAccount(getState()) ? "LOGIN_REMINDER" : undefined,
      }),
    );
  };

/** Nobody waits for a purchase there. Whoever does looks at a popup that asks for patience. */
const isWatchingReels = (state: RootState) => isGameEmbedded(state) && !overlay(state) && !popup(state);

const findBoughtGame = ({ gameId, purchasableType }: CompletedPurchase["purchase"]) =>
  purchasableType === "game" || purchasableType === "game_discount" ? gameId : undefined;

/** Those that are open for good, whatever the player's level. */
const fetchPurchasedGames = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(UserGamesSlice.actions.deprecatedUnlockedGamesReceive(await ApiClient.fetchUnlockedGames()));
};

function changedBy(gameId: number | null | undefined, state: RootState) {
  return [
    ...(gameId ? [fetchPurchasedGames(), UserGameThunks.fetchUserGame(gameId)] : []),
    ...(BonusSelectors.vip(state) ? [BonusClaims.fetch()] : []),
    VipThunks.fetchLevelsAndStatus(),
    runAnnouncements("fetchAllTypes"),
    BonusClaims.reconfigureTimedBonus({ shouldShowLoader: true }),
  ];
}
