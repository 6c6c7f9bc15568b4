/** The ways into the shop from elsewhere in the app, and out of it again. */
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameOutroThunks } from "#game/outro/game-outro-thunks.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { overlayHide } from "#overlays/ui-actions.ts";
import { forOverlay } from "#overlays/ui-entries.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  ShopLevelNotificationSlice,
  selectShouldShowShopLevelNotification,
} from "./shop-level-notification-state.ts";
import { ShopPromotionSlice } from "./shop-promotion-state.ts";
import type { PurchaseRecord } from "./shop-records.ts";

/** With a word on what the player's new level has brought, the first time after it. */
const showCoinpacks = (): AppThunk => (dispatch, getState) => {
  if (selectShouldShowShopLevelNotification(getState())) {
    dispatch(ShopLevelNotificationSlice.actions.markShopLevelSeen());
    dispatch(TooltipActions.show("SHOP_NEW_LEVEL"));
  }
  dispatch(UiActions.showOverlay("shop"));
};

/** The promotion has been seen, too: the top bar shows the app's own logo again. */
const hideCoinpacks = (): AppThunk => (dispatch) => {
  dispatch(ShopPromotionSlice.actions.markSeen());
  dispatch(GameOutroThunks.resetPromotionUnseenCount());
  dispatch(UiActions.hideOverlay("shop"));
};

/** Offers one game. Its price follows while the screen opens. */
const showGame =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], shouldFetchPrice: true }));
    dispatch(highlightGameHide());
    dispatch(UiActions.showOverlay("shop-game", { gameId }));
  };

/** A game that was bought is pointed out. It waits in the lobby in any case. */
const acknowledgePurchaseSuccess =
  (purchase: PurchaseRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(UiActions.hidePopup("purchase-success", { purchase }));
    if (!purchase.gameId) return;
    const code = await import("#lobby/highlight/game-highlight-thunks.ts").catch(() => undefined);
    if (code) {
      await dispatch(code.GameHighlight.show({ gameId: purchase.gameId, gameStartOrigin: "gamePurchase" }));
    }
  };

/** Taken up on the way out of a game. */
const openInGameOutro =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(showCoinpacks());
    dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  };

const openFromOverlay = forOverlay(
  (overlay): AppThunk =>
    (dispatch) => {
      dispatch(overlayHide(overlay));
      dispatch(showCoinpacks());
    },
);

/** While the piggy bank broke, a new VIP level had to wait. */
const hidePiggyBankOverlay = (): AppThunk => (dispatch, getState) => {
  const { showVipLevelUp } = getState().get("uiShop").get("piggyBank");
  if (showVipLevelUp) dispatch(UiActions.showPopup("vip-level-up"));
  dispatch(UiActions.hideOverlay("piggy-bank"));
};

/** For a player who couldn't see it break: words tell what was in it. */
const tellOfBrokenPiggyBank = (): AppThunk => (dispatch, getState) => {
  const { payout } = getState().get("uiShop").get("piggyBank");
  if (payout) dispatch(UiActions.showPopup("purchase-success", { purchase: payout }));
  dispatch(hidePiggyBankOverlay());
};

export const ShopOverlayActions = {
  showCoinpacks,
  hideCoinpacks,
  showGame,
  acknowledgePurchaseSuccess,
  openInGameOutro,
  openFromOverlay,
  hidePiggyBankOverlay,
  tellOfBrokenPiggyBank,
};
