import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { MysteriesSlice } from "./mysteries-state.ts";

/** Once it settles, the player can look for the bonus in the mystery's game. */
const startMysteryFromVoucher =
  (mysteryId: number, voucherId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { userMystery } = await ApiClient.startMystery(mysteryId, voucherId);
    dispatch(MysteriesSlice.actions.userMysteryReceive({ mysteryId, userMystery }));
  };

export const MysteryThunks = { startMysteryFromVoucher };
