/** The app begins again for a screen whose code it can't have any more: the server may have a new version. */
import { type InboundTask, wayTo } from "#chrome/inbound/inbound-records.ts";
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { canLoadPage } from "#core/start/begin-again.ts";
import { selectIsBootupComplete } from "#core/start/bootup-state.ts";
import { isAccountKept } from "#core/storage/account-values.ts";
import { TabStore } from "#core/storage/tab-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { SELF_COMING_OVERLAY_TYPES, SELF_COMING_POPUP_TYPES } from "#overlays/place-lists.ts";
import { findWayToShop } from "#overlays/reactions/purchase-reactions.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { overlayShow, type ShowAction } from "#overlays/ui-actions.ts";
import { entriesOf } from "#overlays/ui-stacks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";

const RENEWED_AT = "RENEWED_AT";
/** While an update is on its way, one server may have it and another not yet. */
const SHORTEST_RUN_MS = 60_000;
const LONGEST_SPIN_MS = 10_000;
const LOOK_MS = 100;

/** Leads back to what the given action shows, or else to what is open. Settles when the app goes on as it is. */
export const renewApp =
  (show?: ShowAction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNew = Math.abs(Date.now() - (TabStore.get(RENEWED_AT, isNumber) ?? 0)) < SHORTEST_RUN_MS;
    if (isNew || !isAccountKept() || !(await canLoadPage())) return;
    while (isPlayerBusy(getState(), show)) await wait(LOOK_MS);
    // A spin may end. Free games take too long to wait for.
    const isInFreeGames = () => selectGameWrapper(getState()).freeGamesState === "start";
    const isSpinning = () => selectGameStateName(getState()) === "Spinning";
    for (let ms = 0; ms < LONGEST_SPIN_MS && isSpinning() && !isInFreeGames(); ms += LOOK_MS) {
      // Under a screen the game stands still.
      GameWrapper.resumeRendering();
      await wait(LOOK_MS);
    }
    if (isSpinning() || isInFreeGames() || (show && isLeft(getState(), show))) return;
    const open = overlay(getState());
    const wish = show ?? (open && overlayShow(open));
    const wayBack = wish && findWayBack(getState(), wish);
    if (wayBack) dispatch(addInboundTask(wayBack));
    TabStore.set(RENEWED_AT, Date.now());
    await dispatch(appRestart());
  };

/** With what lies above the missing screen: a payment, a form. */
const isPlayerBusy = (state: RootState, show?: ShowAction) =>
  OpenDialogs.current() !== undefined || (overlayShow.match(show) && popup(state) !== undefined);

/** The player has closed the missing screen: whoever plays on isn't taken back to it. */
const isLeft = (state: RootState, { payload }: ShowAction) =>
  !entriesOf(selectUi(state)).some((entry) => entry === payload);

/** What comes by itself comes again, and these show what only this run has begun. */
const NOT_SHOWN_AGAIN: readonly string[] = [
  ...SELF_COMING_OVERLAY_TYPES,
  ...SELF_COMING_POPUP_TYPES,
  "game-outro",
  "google-connect",
  "screenshot-view-consumer",
];

function findWayBack(state: RootState, show: ShowAction): InboundTask | undefined {
  const { type, data } = show.payload;
  // The login page and the like are there before all others.
  if (!selectIsBootupComplete(state) || NOT_SHOWN_AGAIN.includes(type)) return undefined;
  if (type === "game-intro") return wayTo("in_app_link", `games/${data.gameId}`);
  if (type.startsWith("purchase-payment")) return findWayToShop(selectUi(state));
  // What they show is fetched on the way there.
  if (type.startsWith("team")) return wayTo("overlay", "team");
  // A screen closes with the data that it was opened with, also where these say nothing. Storages keep no such keys.
  const kept: unknown = JSON.parse(JSON.stringify(show, (_, value) => value ?? null));
  return { target: "screen", params: { show: kept } };
}
