import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./word-art.module.css";

type WordArtProps = { styleCSS: LookOf<typeof classes>; children: ReactNode };

/** A title as if painted, in the middle of its container and as large as the text around it. */
export const WordArt = ({ styleCSS, children }: WordArtProps) => (
  <div className={classes[styleCSS]}>
    <div aria-hidden>{children}</div>
    <div>{children}</div>
  </div>
);
