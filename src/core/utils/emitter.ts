/** A typed event emitter: `new Emitter<{ ERROR: [error: Error]; RESIZE: [] }>()`. */
export class Emitter<Events extends Record<keyof Events, unknown[]>> {
  private readonly listeners: { [Name in keyof Events]?: Set<(...values: Events[Name]) => void> } = {};

  on = <Name extends keyof Events>(name: Name, listener: (...values: Events[Name]) => void) => {
    this.listeners[name] = (this.listeners[name] ?? new Set()).add(listener);
  };

  off = <Name extends keyof Events>(name: Name, listener: (...values: Events[Name]) => void) => {
    this.listeners[name]?.delete(listener);
  };

  once = <Name extends keyof Events>(name: Name, listener: (...values: Events[Name]) => void) => {
    const first = (...values: Events[Name]) => {
      this.off(name, first);
      listener(...values);
    };
    this.on(name, first);
  };

  /** Calls the listeners that are there now; one added or removed meanwhile does not disturb the round. */
  emit = <Name extends keyof Events>(name: Name, ...values: Events[Name]) => {
    for (const listener of [...(this.listeners[name] ?? [])]) listener(...values);
  };
}
