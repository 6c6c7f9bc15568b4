import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { checkAndHandleVoucherError } from "#shop/vouchers/voucher-error-thunks.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { fetchBonuses } from "../bonuses-thunks.ts";
import { activeMysteries } from "./mysteries-selectors.ts";
import { MysteriesSlice } from "./mysteries-state.ts";

const { mysteryReceive, userMysteryReceive, mysteryComplete } = MysteriesSlice.actions;

/** A voucher has come that holds this mystery. */
const fetchMysteryForVoucher =
  (mysteryId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { mystery, userMystery } = await ApiClient.fetchMystery(mysteryId);
    // First the player's part: the mystery may be solved.
    if (userMystery) dispatch(userMysteryReceive({ mysteryId, userMystery }));
    dispatch(mysteryReceive({ mystery }));
  };

/** The server lets nobody look for a bonus in that game any more: the player's search may have ended elsewhere. */
const refreshMysteryOf =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const mystery = activeMysteries(getState()).find((active) => active.gameId === gameId);
    if (mystery) await dispatch(fetchMysteryForVoucher(mystery.id)).catch(() => {});
  };

/** Gives whether the player can look for the bonus in the mystery's game now. If not, the player learns why. */
const startMysteryFromVoucher =
  (mysteryId: number, voucherId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      const { userMystery } = await ApiClient.startMystery(mysteryId, voucherId);
      dispatch(userMysteryReceive({ mysteryId, userMystery }));
      return true;
    } catch (error) {
      dispatch(checkAndHandleVoucherError(error));
      // One that is over has gone, and the player knows why.
      if (selectVouchersById(getState()).has(voucherId)) dispatch(UiActions.showPopup("unexpected-error"));
      return false;
    }
  };

/** The player has found the bonus, which waits with the others now. */
const completeMystery =
  (mysteryId: number): AppThunk =>
  (dispatch) => {
    dispatch(mysteryComplete({ mysteryId }));
    dispatch(fetchBonuses());
  };

export const MysteryThunks = {
  fetchMysteryForVoucher,
  refreshMysteryOf,
  startMysteryFromVoucher,
  completeMystery,
};
