/*
 * Brings the stored tutorial flag into the state before the first screen, so that the way into the
 * slot tours knows whether to show the tutorial.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { uiSlotToursTutorialSeenRestore } from "./slot-tours-actions.ts";

export const slotToursRestore: Restore = {
  beforeFirstScreen(dispatch) {
    // With nothing stored, the tutorial counts as unseen.
    const hasSeenTutorial = LocalStore.getBoolean("SLOT_TOURS_HAS_SEEN_TUTORIAL", false);
    dispatch(uiSlotToursTutorialSeenRestore({ hasSeenTutorial }));
  },
};
