/** Who had to register for something comes back to it. */
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { processInboundTasks } from "#chrome/inbound/process-inbound-tasks-thunks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { WayBack } from "./way-back.ts";

/** All that it shows, up to the thanks, has it in its name. */
const isRegistering = (state: RootState) =>
  overlayTypesAsList(state).some((type) => type.includes("-connect")) ||
  popupTypesAsList(state).includes("user-switch-success");

/** The screen from which the player has registered is still open below, or that of something else by now. */
const isThere = ({ target, value }: InboundTask, state: RootState) =>
  target === "popup"
    ? popupTypesAsList(state).some((type) => type === value)
    : target !== "team_link" && !overlayTypesAsList(state).isEmpty();

/** Does nothing before the player is registered, and has read the thanks for it. */
export const followWayBack = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const task = isRegistering(state) ? undefined : WayBack.take();
  if (!task || isThere(task, state)) return;
  dispatch(addInboundTask(task));
  dispatch(processInboundTasks([task.target]));
};
