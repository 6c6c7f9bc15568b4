/** A size of the tablet layout, for what a component places itself. As in the sheets, phones show it at half. */
export const layoutPixels = (pixels: number) => `${pixels / 32}rem`;
