import { ApiClient } from "#core/api/api-client.ts";
import { mapApiSpinOff } from "#core/data/competition-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { updateRemindersLater } from "#device/notifications/update-reminders-later.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { spinOffReceive, spinOffReset } from "./spin-off-actions.ts";
import { selectSpinOff } from "./spin-off-selectors.ts";

/** A spin-off whose state isn't known is none. */
const refreshSpinOff = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const [current] = (await ApiClient.fetchSpinOffs()).spinOffs;
    if (!current) return void dispatch(spinOffReset());
    const { display } = selectSystem(getState());
    const spinOff = mapApiSpinOff(current, display?.imageFactor, selectSpinOff(getState()));
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: spinOff.gameIds }));
    dispatch(spinOffReceive({ spinOff }));
    dispatch(updateRemindersLater());
  } catch {
    dispatch(spinOffReset());
  }
};

export const SpinOffThunks = { refreshSpinOff };
