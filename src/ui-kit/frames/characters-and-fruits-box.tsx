import type { ReactNode } from "react";
import classes from "./characters-and-fruits-box.module.css";
import { Fruits } from "./fruits.tsx";
import { GoldenFrame } from "./golden-frame.tsx";

/** Says kindly that there is nothing here yet. */
export const CharactersAndFruitsBox = ({ children }: { children?: ReactNode }) => (
  <GoldenFrame styleCSS="popups">
    <div className={classes["content-container"]}>
      <Fruits />
      {children}
    </div>
  </GoldenFrame>
);
