/** The looks of a sheet that a caller may choose. Keys that begin with `ps-` are only built upon. */
export type LookOf<Sheet> = Exclude<keyof Sheet, `ps-${string}`>;

/** The props by which a caller chooses how a component looks. `Sheet` is the component's own class map. */
export type Looks<Sheet> = {
  /** A key of the sheet. */
  styleCSS?: LookOf<Sheet>;
  /** Another sheet in place of the component's: one that builds on it, or has the same keys. */
  styles?: Partial<Sheet>;
};
