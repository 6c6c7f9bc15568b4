import type { AppThunk } from "#core/store/root-state.ts";
import { inboundTaskAdd, inboundTasksRemoveMultiple } from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectPersistedInboundTasks } from "./inbound-state.ts";
import { restoreInboundTasks } from "./inbound-storage.ts";

/** Queues a task; an equal one that waits already stands for both. */
export const addInboundTask =
  ({
    target,
    value,
    params = null,
  }: Pick<InboundTask, "target" | "value"> & Partial<InboundTask>): AppThunk =>
  (dispatch) => {
    dispatch(restoreInboundTasks());
    dispatch(inboundTaskAdd({ task: { target, value, params } }));
  };

/** Of the messages for certain accounts. A gift that only waits for the server is the player's own, and stays. */
export const removeInboundTasksOfTarget =
  (target: string): AppThunk =>
  (dispatch, getState) => {
    dispatch(restoreInboundTasks());
    const tasks = selectPersistedInboundTasks(getState()).filter(
      (task) => task.target === target && task.params?.supportIds,
    );
    dispatch(inboundTasksRemoveMultiple({ tasks }));
  };
