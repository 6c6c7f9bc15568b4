/*
 * Keeps the preferences on the device in both directions: read into the state before the first
 * screen, and written back on each toggle. Both ways share one key.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isBoolean, isOptional, isRecordWith } from "#core/utils/shapes.ts";
import { PreferencesSlice, type PreferencesState } from "./preferences-state.ts";

/** Earlier versions of the app knew fewer of them. */
const PREFERENCES = deviceKey(
  "PREFERENCES",
  isRecordWith<Partial<PreferencesState>>({
    soundEffects: isOptional(isBoolean),
    vibration: isOptional(isBoolean),
    gamble: isOptional(isBoolean),
    bigWinAnimation: isOptional(isBoolean),
  }),
);

export const preferencesStorage: FeatureStorage = {
  // Merged over the defaults: a stored record with just `vibration: false` leaves the other three
  // on, and nothing stored changes nothing.
  beforeFirstScreen: (dispatch) =>
    void dispatch(PreferencesSlice.actions.restore(LocalStore.getObject(PREFERENCES, {}))),

  persist: actionTable((on) => {
    on(PreferencesSlice.actions.toggle, (state) =>
      LocalStore.setObject(PREFERENCES, state.get("preferences")),
    );
  }),
};
