/*
 * Keeps the tutorial flag across visits, with reading and writing in one place. Before the first
 * screen the stored value goes into the state; afterwards `persist` sets it when the tutorial is
 * closed or a slot tour bonus arrives.
 */
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { uiSlotToursTutorialSeen, uiSlotToursTutorialSeenRestore } from "./slot-tours-actions.ts";

/**
 * Reading and writing share this key, and `isBoolean` states what kind of value belongs under it.
 */
const SLOT_TOURS_HAS_SEEN_TUTORIAL = storedKey("SLOT_TOURS_HAS_SEEN_TUTORIAL", isBoolean);

export const slotToursStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    // The fallback is false, so a player without a stored value gets the tutorial.
    const hasSeenTutorial = LocalStore.getBoolean(SLOT_TOURS_HAS_SEEN_TUTORIAL, false);
    dispatch(uiSlotToursTutorialSeenRestore({ hasSeenTutorial }));
  },

  persist: actionTable((on) => {
    on(uiSlotToursTutorialSeen, () => LocalStore.setBoolean(SLOT_TOURS_HAS_SEEN_TUTORIAL, true));
    on(bonusReceive, (_, { bonus }) => {
      // Whoever gets such a bonus has had a tour already, so the tutorial is not due any more.
      if (bonus.type === "slot_tour") LocalStore.setBoolean(SLOT_TOURS_HAS_SEEN_TUTORIAL, true);
    });
  }),
};
