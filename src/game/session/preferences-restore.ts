/*
 * Loads the stored preferences into the state before the first screen; with none stored, the
 * defaults stay.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { PreferencesSlice } from "./preferences-state.ts";

export const preferencesRestore: Restore = {
  beforeFirstScreen(dispatch) {
    dispatch(PreferencesSlice.actions.restore(LocalStore.getObject("PREFERENCES", undefined) ?? {}));
  },
};
