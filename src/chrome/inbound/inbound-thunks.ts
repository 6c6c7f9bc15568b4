import type { AppThunk } from "#core/store/root-state.ts";
import { inboundTaskAdd } from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";

/** Queues a task; an equal one that waits already stands for both. */
export const addInboundTask =
  ({
    target,
    value,
    params = null,
  }: Pick<InboundTask, "target" | "value"> & Partial<InboundTask>): AppThunk =>
  (dispatch) => {
    dispatch(inboundTaskAdd({ task: { target, value, params } }));
  };
