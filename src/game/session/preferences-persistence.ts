/*
 * Writes the whole set of preferences to local storage whenever one is toggled.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { PreferencesSlice } from "./preferences-state.ts";

export const preferencesPersistence = actionTable<RootState>((on) => {
  // Restoring isn't listened to, as its values come from the storage.
  on(PreferencesSlice.actions.toggle, (state) =>
    LocalStore.setObject("PREFERENCES", state.get("preferences")),
  );
});
