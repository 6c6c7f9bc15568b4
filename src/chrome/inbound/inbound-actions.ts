import { createAction } from "@reduxjs/toolkit";
import type { InboundTask } from "./inbound-records.ts";

/** Puts what the last run has left back into the queue. */
export const inboundTasksRestore = createAction<{ tasks: readonly InboundTask[] }>("INBOUND_TASKS_RESTORE");
export const inboundTaskAdd = createAction<{ task: InboundTask }>("INBOUND_TASK_ADD");
export const inboundTaskProcessStart = createAction<{ task: InboundTask }>("INBOUND_TASK_PROCESS_START");
export const inboundTaskProcessSuccess = createAction<{ task: InboundTask }>("INBOUND_TASK_PROCESS_SUCCESS");
/** The task waits for another try. */
export const inboundTaskProcessError = createAction<{ task: InboundTask }>("INBOUND_TASK_PROCESS_ERROR");
export const inboundTasksRemoveMultiple = createAction<{ tasks: readonly InboundTask[] }>(
  "INBOUND_TASKS_REMOVE_MULTIPLE",
);
