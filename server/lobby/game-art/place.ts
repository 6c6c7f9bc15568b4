/** What a place is drawn by: its size, the colour of its game, and chance. */
export interface Place {
  width: number;
  height: number;
  hue: number;
  seed: number;
}

/** Where land or water begins. */
export const horizonOf = ({ height }: Place) => 0.58 * height;
