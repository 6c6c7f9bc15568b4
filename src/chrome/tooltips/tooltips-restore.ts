/*
 * Puts the stored list of seen tooltips into the state before the first screen, or an empty list
 * if none is stored.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { tooltipRestore } from "./tooltip-actions.ts";

export const tooltipsRestore: Restore = {
  beforeFirstScreen: (dispatch) =>
    void dispatch(tooltipRestore({ seen: LocalStore.getList("TOOLTIPS_SEEN", []) })),
};
