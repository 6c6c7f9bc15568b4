import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { fetchBonusPromotions } from "./bonus-promotions-thunks.ts";

/** Gives whether the server has answered. If not, what the app knew before counts. */
const refresh = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // The others keep quiet about a lost line.
  const [promotions] = await Promise.allSettled([
    dispatch(fetchBonusPromotions()),
    dispatch(ArcadeRoomThunks.refreshArcadeRooms()),
    dispatch(loadAvailabilities()),
    dispatch(UserVouchers.fetchUserVouchers()),
  ]);
  return promotions.status === "fulfilled";
};

/** Puts the game before the player's eyes in which a bonus is hidden. */
const showMysteryGame =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!(await dispatch(GameHighlight.findGame(gameId)))) return;
    await dispatch(GameHighlight.show({ gameId, gameStartOrigin: "mystery", gameMode: "mystery" }));
  };

export const EventsThunks = { refresh, showMysteryGame };
