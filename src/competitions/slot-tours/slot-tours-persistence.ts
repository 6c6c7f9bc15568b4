/*
 * Writes to local storage that the tutorial has been seen, either when the player closes it or
 * when a slot tour bonus arrives.
 */
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { uiSlotToursTutorialSeen } from "./slot-tours-actions.ts";

export const slotToursPersistence = actionTable<RootState>((on) => {
  on(uiSlotToursTutorialSeen, () => LocalStore.setBoolean("SLOT_TOURS_HAS_SEEN_TUTORIAL", true));
  on(bonusReceive, (_, { bonus }) => {
    // Bonuses of other types say nothing about slot tours and must leave the flag alone.
    if (bonus.type === "slot_tour") LocalStore.setBoolean("SLOT_TOURS_HAS_SEEN_TUTORIAL", true);
  });
});
