import classes from "./coin-image.module.css";

/** The larger the pack, the higher its pile: from 1 to 7. */
export const CoinImage = ({ step }: { step: number }) => (
  <div className={classes[`coin-pack-${step}` as keyof typeof classes]} />
);
