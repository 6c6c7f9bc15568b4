/** The props by which a caller chooses how a component looks. `Sheet` is the component's own class map. */
export type Looks<Sheet> = {
  /** A key of the sheet. */
  styleCSS?: keyof Sheet;
  /** Another sheet in place of the component's: one that builds on it, or has the same keys. */
  styles?: Partial<Sheet>;
};
