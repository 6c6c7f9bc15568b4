/** The app begins again with the server's new version, for a screen whose code the running one can't have any more. */
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { isOutdated } from "#core/start/begin-again.ts";
import { TabStore } from "#core/storage/tab-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { overlayShow, type ShowAction } from "#overlays/ui-actions.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { findWayBackToScreen } from "./way-back-to-screen.ts";

const RENEWED_AT = "RENEWED_AT";
/** While an update is on its way, one server may have it and another not yet. */
const SHORTEST_RUN_MS = 60_000;
const LONGEST_SPIN_MS = 10_000;
const LOOK_MS = 100;

/** Leads back to what the given action shows, or to what is open. Settles when the app goes on as it is. */
export const renewApp =
  (show?: ShowAction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNew = Math.abs(Date.now() - (TabStore.get(RENEWED_AT, isNumber) ?? 0)) < SHORTEST_RUN_MS;
    if (isNew || !(await isOutdated())) return;
    while (isPlayerBusy(getState(), show)) await wait(LOOK_MS);
    if (!(await doReelsRest(getState))) return;
    const open = overlay(getState());
    const wish = show ?? (open && overlayShow(open));
    const wayBack = wish && findWayBackToScreen(getState(), wish);
    if (wayBack) dispatch(addInboundTask(wayBack));
    TabStore.set(RENEWED_AT, Date.now());
    await dispatch(appRestart());
  };

/** With what lies above the missing screen: a payment, a form. */
const isPlayerBusy = (state: RootState, show?: ShowAction) =>
  OpenDialogs.current() !== undefined || (overlayShow.match(show) && popup(state) !== undefined);

/** A spin may end. Free games take too long to wait for. */
async function doReelsRest(getState: () => RootState) {
  const isInFreeGames = () => selectGameWrapper(getState()).freeGamesState === "start";
  const isSpinning = () => selectGameStateName(getState()) === "Spinning";
  for (let ms = 0; ms < LONGEST_SPIN_MS && isSpinning() && !isInFreeGames(); ms += LOOK_MS) {
    // Under a screen the game stands still.
    GameWrapper.resumeRendering();
    await wait(LOOK_MS);
  }
  return !isSpinning() && !isInFreeGames();
}
