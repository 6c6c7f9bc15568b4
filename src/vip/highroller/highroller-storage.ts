/*
 * Keeps the wish to play the highest level in local storage from one visit to the next. It is read
 * back into the store after the settings, and written whenever the action that sets it is
 * dispatched.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { HighrollerBundlesSlice } from "./highroller-bundles-state.ts";

const { setShouldPlayHighestLevel } = HighrollerBundlesSlice.actions;

const SHOULD_PLAY_HIGHEST_HIGHROLLER_LEVEL = storedKey("SHOULD_PLAY_HIGHEST_HIGHROLLER_LEVEL", isBoolean);

export const highrollerStorage: FeatureStorage = {
  afterSettings(dispatch) {
    // A missing entry counts as false, and then nothing is dispatched: the slice keeps the value
    // it has.
    if (!LocalStore.getBoolean(SHOULD_PLAY_HIGHEST_HIGHROLLER_LEVEL, false)) return;
    dispatch(setShouldPlayHighestLevel({ shouldPlayHighestLevel: true }));
  },

  persist: actionTable((on) => {
    on(setShouldPlayHighestLevel, (_, { shouldPlayHighestLevel }) =>
      LocalStore.setBoolean(SHOULD_PLAY_HIGHEST_HIGHROLLER_LEVEL, shouldPlayHighestLevel),
    );
  }),
};
