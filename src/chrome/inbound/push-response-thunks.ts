/*
 * Turns an opened push message into a queued task and at once tries to run what waits for its
 * target.
 */
import type { AppThunk } from "#core/store/root-state.ts";
import type { PushResponse } from "#device/push/push-records.ts";
import { extractInboundTarget } from "./inbound-target.ts";
import { addInboundTask } from "./inbound-thunks.ts";
import { processInboundTasks } from "./process-inbound-tasks-thunks.ts";

/** Leads the player to what an opened message speaks of. */
export const handlePushResponse =
  (response: PushResponse): AppThunk =>
  (dispatch) => {
    const { target, value } = extractInboundTarget(response);
    // The inbox alone can do without a value.
    if (!target || (value === undefined && target !== "inbox")) return;
    const { type, supportIds } = response;
    dispatch(addInboundTask({ target, value, params: { source: type, origin: type, supportIds } }));
    // Does nothing before bootup is complete; the task then stays in the queue.
    dispatch(processInboundTasks([target]));
  };
