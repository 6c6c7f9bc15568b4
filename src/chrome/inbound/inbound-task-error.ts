import type { InboundTask } from "./inbound-records.ts";

/** Nobody here knows the task's target, or what its value stands for. */
export class InboundTaskError extends Error {
  override readonly name = "InboundTaskError";

  constructor(readonly task: InboundTask) {
    // The value may be a code that is good for money.
    super(`No way to the ${task.target} that was asked for`);
  }
}
