// What a recipe tells of its picture. Sizes are tablet pixels; phones show every picture at half of them.

import type { ReactNode } from "react";

export interface Picture {
  width: number;
  /** Of the whole picture: all rows of states, all frames of a strip. */
  height: number;
  draw: () => ReactNode;
  /** One large file serves every screen: for backgrounds, rays and film strips. */
  oneFile?: true;
  /** Light, mist and paper have no sharp edges: half the pixels do. */
  soft?: true;
  /** Of the compression, up to 100, where the usual one is more than the eye needs. */
  quality?: number;
}

export const picture = (width: number, height: number, draw: () => ReactNode): Picture => ({
  width,
  height,
  draw,
});
