/** Holds reports to a service back until it may have them, and drops them as soon as it may not. */
export class ReportGate {
  private waiting: (() => void)[] | undefined = [];
  private isOpen = false;

  pass = (report: () => void) => {
    if (this.isOpen) report();
    else this.waiting?.push(report);
  };

  /** What has waited goes first, in its order. */
  open() {
    const waiting = this.waiting ?? [];
    this.waiting = undefined;
    this.isOpen = true;
    for (const report of waiting) report();
  }

  close() {
    this.waiting = undefined;
    this.isOpen = false;
  }

  /** After a no has become a yes: the service will hear of what comes from now on. */
  hold() {
    this.waiting ??= [];
  }
}
