/** A random number, seldom a whole one, from the first up to the second. */
export const randomBetween = (min: number, max: number) => min + Math.random() * (max - min);

/** Digits that the player types back to confirm; letters would be missing on some keyboards. */
export const generateCaptcha = () => `${Math.floor(randomBetween(1000, 10_000))}`;

/** 0.05 more is shown as 5 per cent. */
export const factorToPercent = (factor: number) => Math.round(factor * 100);
