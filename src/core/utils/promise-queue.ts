/** Runs asynchronous tasks a few at a time, first come first served. */
import { UserCancelledError } from "./user-cancelled-error.ts";

interface Job {
  key: string | number;
  run(): Promise<void>;
  cancel(): void;
}

export class PromiseQueue {
  private readonly limit: number;
  private waiting: Job[] = [];
  private readonly running = new Set<Job>();

  constructor(limit: number) {
    this.limit = limit;
  }

  /** Settles as the task does, or rejects with a `UserCancelledError` when the key is dequeued before. */
  enqueue<Result>(key: string | number, task: () => Promise<Result>): Promise<Result> {
    return new Promise((resolve, reject) => {
      this.waiting.push({
        key,
        run: async () => {
          try {
            resolve(await task());
          } catch (error) {
            reject(error);
          }
        },
        cancel: () => reject(new UserCancelledError()),
      });
      this.startNext();
    });
  }

  /** A waiting task never starts. A running one can't be stopped from here: it keeps its place until it settles. */
  dequeue(key: string | number) {
    for (const job of [...this.waiting, ...this.running]) {
      if (job.key === key) job.cancel();
    }
    this.waiting = this.waiting.filter((job) => job.key !== key);
  }

  private startNext() {
    if (this.running.size >= this.limit) return;
    const job = this.waiting.shift();
    if (!job) return;
    this.running.add(job);
    job.run().then(() => {
      this.running.delete(job);
      this.startNext();
    });
  }
}
