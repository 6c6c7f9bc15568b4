/*
 * Restores the seen tooltips before the first screen and saves them again when one is hidden or
 * marked unseen.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import { tooltipHide, tooltipMarkUnseen, tooltipRestore } from "./tooltip-actions.ts";
import { selectTooltip } from "./tooltip-state.ts";

/**
 * Any texts will do, and not just known tooltip types: the state keeps types that this version
 * doesn't have.
 */
const TOOLTIPS_SEEN = storedKey("TOOLTIPS_SEEN", isListOf(isText));

export const tooltipsStorage: FeatureStorage = {
  beforeFirstScreen: (dispatch) =>
    void dispatch(tooltipRestore({ seen: LocalStore.getList(TOOLTIPS_SEEN, []) })),

  persist: actionTable((on) => {
    on([tooltipHide, tooltipMarkUnseen], saveSeen);
  }),
};

/**
 * Replaces the whole stored list, so a type marked unseen disappears from it too.
 */
function saveSeen(state: RootState) {
  LocalStore.setList(TOOLTIPS_SEEN, selectTooltip(state).get("seen").toArray());
}
