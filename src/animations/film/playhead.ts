/** Runs through the frames of a film, and waits at some of them for the player. */

export interface Playhead {
  /** What shows now; before the first tick nothing does. */
  readonly frame: number;
  /** For how many ticks it has stood at this frame. */
  readonly waited: number;
  /** One frame further, however late: a slow device shows all of them. Tells whether it has come to a new one. */
  tick: () => boolean;
  /** Only a film that waits can be led on. */
  resume: () => void;
}

export function createPlayhead(halts: readonly number[]): Playhead {
  let frame = -1;
  let waited = 0;
  let isWaiting = false;
  return {
    get frame() {
      return frame;
    },
    get waited() {
      return waited;
    },
    tick() {
      if (isWaiting) {
        waited++;
        return false;
      }
      frame++;
      waited = 0;
      isWaiting = halts.includes(frame);
      return true;
    },
    resume() {
      isWaiting = false;
    },
  };
}
