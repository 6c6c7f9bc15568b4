import type { AppThunk } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { preventDefaultAppResume, resetPreventDefaultAppResume } from "./system-actions.ts";

/** Leaves the window time to close. */
const RETURN_MS = 1000;

/** For what the device shows over the app: a sign-in, a film. The app comes back with the same player, however long it takes. */
export const withinDeviceWindow =
  <Result>(open: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    dispatch(preventDefaultAppResume());
    try {
      return await dispatch(open);
    } finally {
      wait(RETURN_MS).then(() => dispatch(resetPreventDefaultAppResume()));
    }
  };
