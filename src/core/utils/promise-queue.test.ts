/*
 * Checks a queue with room for one task: the order of starts, a failure in between, and
 * cancelling. Tasks end only when a test says so, so `started` shows what the queue has let
 * through by then.
 */
import { expect, it } from "vitest";
import { PromiseQueue } from "./promise-queue.ts";
import { UserCancelledError } from "./user-cancelled-error.ts";

/** Tasks that note their start and end when the test says so. */
function taskBook() {
  const started: string[] = [];
  const ends: Record<string, () => void> = {};
  // The name is noted when the queue runs the task, not when it is enqueued.
  const task = (name: string) => () => {
    started.push(name);
    return new Promise<string>((resolve) => {
      ends[name] = () => resolve(name);
    });
  };
  return { started, end: (name: string) => ends[name]?.(), task };
}

it("runs one task after the other, also after one that failed", async () => {
  const { started, end, task } = taskBook();
  const queue = new PromiseQueue(1);
  const first = queue.enqueue("a", task("a"));
  const failing = queue.enqueue("b", () => Promise.reject(new Error("disk full")));
  const last = queue.enqueue("c", task("c"));
  expect(started).toEqual(["a"]);
  end("a");
  await expect(first).resolves.toBe("a");
  await expect(failing).rejects.toThrow("disk full");
  // "b" isn't noted, as its task doesn't come from the book. "c" shows that the rejection has
  // freed the place.
  expect(started).toEqual(["a", "c"]);
  end("c");
  await expect(last).resolves.toBe("c");
});

it("drops a cancelled task that waits, and lets a running one end before the next", async () => {
  const { started, end, task } = taskBook();
  const queue = new PromiseQueue(1);
  const running = queue.enqueue(1, task("running"));
  const waiting = queue.enqueue(2, task("waiting"));
  const next = queue.enqueue(3, task("next"));
  queue.dequeue(2);
  queue.dequeue(1);
  await expect(running).rejects.toBeInstanceOf(UserCancelledError);
  await expect(waiting).rejects.toBeInstanceOf(UserCancelledError);
  expect(started).toEqual(["running"]);
  end("running");
  // Two turns of microtasks: the first ends the job, the second starts the next one. After a
  // single turn "next" wouldn't have begun.
  await Promise.resolve().then(() => {});
  expect(started).toEqual(["running", "next"]);
  end("next");
  await next;
});
