/*
 * Writes the seen tooltips to local storage whenever one is hidden or marked unseen.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { tooltipHide, tooltipMarkUnseen } from "./tooltip-actions.ts";
import { selectTooltip } from "./tooltip-state.ts";

export const tooltipsPersistence = actionTable<RootState>((on) => {
  // The state must already have been through the reducer, or the type just hidden would be left
  // out of the saved list.
  on(tooltipHide, (state, { type, now }) => {
    saveSeen(state);
    if (type === "VIP_DOWNGRADE_WARNING") LocalStore.setNumber("VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT", now);
  });
  on(tooltipMarkUnseen, saveSeen);
});

function saveSeen(state: RootState) {
  LocalStore.setList("TOOLTIPS_SEEN", selectTooltip(state).get("seen").toArray());
}
