import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";

type DirectionArrowProps<Sheet> = {
  /** Looks that build on the directions of `direction-arrow.module.css`. */
  styles: Sheet;
  styleCSS: LookOf<Sheet>;
  children: ReactNode;
};

/** An arrow that points at the element it is drawn in, and what there is to say about that element. */
export const DirectionArrow = <Sheet extends Record<LookOf<Sheet>, string>>({
  styles,
  styleCSS,
  children,
}: DirectionArrowProps<Sheet>) => (
  <div className={styles[styleCSS]}>
    <div>{children}</div>
  </div>
);
