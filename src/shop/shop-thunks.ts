/** The ways into the shop from elsewhere in the app. */
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  ShopLevelNotificationSlice,
  selectShouldShowShopLevelNotification,
} from "./shop-level-notification-state.ts";

/** Offers one game. Its price follows while the screen opens. */
const showGame =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], shouldFetchPrice: true }));
    dispatch(highlightGameHide());
    dispatch(UiActions.showOverlay("shop-game", { gameId }));
  };

/** With a word on what the player's new level has brought, the first time after it. */
const showCoinpacks = (): AppThunk => (dispatch, getState) => {
  if (selectShouldShowShopLevelNotification(getState())) {
    dispatch(ShopLevelNotificationSlice.actions.markShopLevelSeen());
    dispatch(TooltipActions.show("SHOP_NEW_LEVEL"));
  }
  dispatch(UiActions.showOverlay("shop"));
};

export const ShopThunks = { showGame, showCoinpacks };
