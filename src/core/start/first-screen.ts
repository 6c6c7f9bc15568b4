/** What the first screen can do without waits until it is there: the line and the processor are free then. */
let settle = () => {};
const arrival = new Promise<void>((resolve) => {
  settle = resolve;
});

export const FirstScreen = {
  /** Settles when the player sees it, and at once from then on. */
  isThere: () => arrival,
  arrive: () => settle(),
};
