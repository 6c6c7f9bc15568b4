/** The measures of the screen, and what follows from them. */
import { DisplayFactor, type DisplayRecord } from "#core/system/system-records.ts";

/** The same limits by which the style sheets choose their layout and their pictures. */
const TABLET_MIN_WIDTH = 960;
const TABLET_MIN_HEIGHT = 550;
const DENSE_PIXEL_RATIO = 1.4;

export function getDisplayProperties(): DisplayRecord {
  const { innerWidth: width, innerHeight: height, devicePixelRatio } = window;
  const hasTabletLayout = width >= TABLET_MIN_WIDTH && height >= TABLET_MIN_HEIGHT;
  const isDense = hasTabletLayout && devicePixelRatio >= DENSE_PIXEL_RATIO;
  return {
    width,
    height,
    hasTabletLayout,
    imageFactor: isDense ? DisplayFactor.High : DisplayFactor.Standard,
  };
}

/** A turned phone or a closed keyboard leaves the page pushed aside; it belongs in the window's corner. */
export const updateViewport = () => window.scrollTo(0, 0);
