/** Learns which bundles there are for high rollers, and how far the player has come in them. */
import { ApiClient } from "#core/api/api-client.ts";
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import {
  HighrollerBundlesSlice,
  selectAreHighrollerBundlesLoaded,
  selectHighrollerBundles,
} from "./highroller-bundles-state.ts";

const LONGEST_WAIT_MS = 3000;

/** The first ones come with a certain level. */
const mayHaveBundles = (state: RootState) =>
  isHighrollerBundlesFeatureEnabled(state) &&
  selectCurrentUserLevel(state) >= (selectSettings(state).highroller.minimumUserLevel ?? 0);

/** Whoever asks while the answer is on its way waits for the same one. */
export const fetchUserHighrollerData = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  mayHaveBundles(getState()) ? dispatch(receiveData()) : Promise.resolve();

const receiveData = (): AppThunk<Promise<void>> =>
  asOneWish("fetch bundles", async (dispatch) => {
    const { highrollerBundles: bundles, userHighrollerBundles: userBundles } =
      await ApiClient.fetchHighrollerBundles();
    dispatch(HighrollerBundlesSlice.actions.receive({ bundles, userBundles }));
    if (!bundles.length) return;
    const { introduceBundlesIfNeeded } = await import("./introduce-bundles-thunks.ts");
    dispatch(introduceBundlesIfNeeded());
  });

/** A new level may bring the first bundles. */
export const fetchUserHighrollerDataIfNeeded = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectHighrollerBundles(getState()).size === 0) await dispatch(fetchUserHighrollerData());
};

/** Before the app knows them, it can't tell whether a game has to ask for the level. It doesn't keep the player long. */
export const waitForHighrollerData = (): AppThunk<Promise<void>> => async (dispatch) => {
  await Promise.race([dispatch(fetchUserHighrollerData()).catch(() => {}), wait(LONGEST_WAIT_MS)]);
};

export const isHighrollerDataMissing = (state: RootState) =>
  mayHaveBundles(state) && !selectAreHighrollerBundlesLoaded(state);
