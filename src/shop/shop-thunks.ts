/** The ways into the shop from elsewhere in the app. */
import type { AppThunk } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** Offers one game. Its price follows while the screen opens. */
const showGame =
  (gameId: number): AppThunk =>
  (dispatch) => {
    dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], shouldFetchPrice: true }));
    dispatch(highlightGameHide());
    dispatch(UiActions.showOverlay("shop-game", { gameId }));
  };

const showCoinpacks = () => UiActions.showOverlay("shop");

export const ShopThunks = { showGame, showCoinpacks };
