/** Runs only the last of several actions that come shortly after each other. */
export class Debouncer {
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly delayMs: number) {}

  /** Drops the action that still waits and runs this one once nothing has come for the whole delay. */
  debounce = (action: () => void) => {
    clearTimeout(this.timer);
    this.timer = setTimeout(action, this.delayMs);
  };
}
