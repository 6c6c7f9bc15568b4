import { selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import {
  inboundTaskProcessError,
  inboundTaskProcessStart,
  inboundTaskProcessSuccess,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectQueuedInboundTasks } from "./inbound-state.ts";

/**
 * Runs what waits for these targets, once the app is ready for it; `evenBeforeBootup` doesn't wait for that. Rejects for
 * a failed task only with `rethrow`.
 */
export const processInboundTasks =
  (targets: readonly string[], rethrow = false, evenBeforeBootup = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!evenBeforeBootup && !selectIsBootupComplete(getState())) return;
    const tasks = selectQueuedInboundTasks(getState()).filter(({ target }) => targets.includes(target));
    const runs = tasks.map((task) => dispatch(processTask(task)));
    await (rethrow ? Promise.all(runs) : Promise.allSettled(runs));
  };

const processTask =
  (task: InboundTask): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(inboundTaskProcessStart({ task }));
    try {
      const { openInboundTarget } = await import("./inbound-target-thunks.ts");
      dispatch(openInboundTarget(task));
    } catch (error) {
      dispatch(inboundTaskProcessError({ task }));
      throw error;
    }
    dispatch(inboundTaskProcessSuccess({ task }));
  };
