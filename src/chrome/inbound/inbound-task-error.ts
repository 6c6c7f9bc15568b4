import type { InboundTask } from "./inbound-records.ts";

/** Nobody here knows the task's target, or what its value stands for. */
export class InboundTaskError extends Error {
  override readonly name = "InboundTaskError";

  constructor(readonly task: InboundTask) {
    super(`No way to ${task.target} ${task.value}`);
  }
}
