/*
 * Draws a server picture and other content in one box: the look styles the outer box, the
 * remaining props go unchanged to the cached image in an inner box, and the children come after
 * it.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./cached-background.module.css";
import { CachedImage, type CachedImageProps } from "./cached-image.tsx";

type CachedBackgroundProps = CachedImageProps & {
  /**
   * `picture` is left out because that class belongs to the inner box and isn't a look.
   */
  styleCSS?: Exclude<LookOf<typeof classes>, "picture">;
  children?: ReactNode;
};

/** A picture of the server, under other content. */
export const CachedBackground = ({ styleCSS = "default", children, ...image }: CachedBackgroundProps) => (
  <div className={classes[styleCSS]}>
    <div className={classes.picture}>
      <CachedImage {...image} />
    </div>
    {children}
  </div>
);
