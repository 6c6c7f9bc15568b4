import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import classes from "./default-image.module.css";

/** Stands for a game that the app doesn't know. */
export const DefaultImage = () => (
  <GoldenFrame>
    <div className={classes["default-image"]} />
  </GoldenFrame>
);
