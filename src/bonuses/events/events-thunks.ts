import type { AppThunk } from "#core/store/root-state.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { loadAvailabilities } from "#shop/availabilities-thunks.ts";
import { UserVouchers } from "#shop/user-vouchers-thunks.ts";
import { fetchBonusPromotions } from "./bonus-promotions-thunks.ts";

/** Settles when the app knows what goes on now. Without an answer, what it knew before counts. */
const refresh = (): AppThunk<Promise<unknown>> => (dispatch) =>
  Promise.allSettled([
    dispatch(loadAvailabilities()),
    dispatch(fetchBonusPromotions()),
    dispatch(UserVouchers.fetchUserVouchers()),
  ]);

/** Puts the game before the player's eyes in which a bonus is hidden. */
const showMysteryGame =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(GameHighlight.show({ gameId, gameStartOrigin: "mystery", gameMode: "mystery" }));
    const isOffered = GameSelectors.allGameIds(getState()).includes(gameId);
    if (!isOffered) dispatch(UiActions.showPopup("game-unavailable"));
  };

export const EventsThunks = { refresh, showMysteryGame };
