import type { ReactNode } from "react";
import type { Looks } from "#styles/looks.ts";
import classes from "./badge-star.module.css";

type BadgeStarProps = Looks<typeof classes> & {
  /** The words themselves, such as "+50% extra". */
  badgeTextKey?: ReactNode;
};

/** The discount of an offer. */
export const BadgeStar = ({ styleCSS = "red", styles = classes, badgeTextKey }: BadgeStarProps) => (
  <div className={styles[styleCSS]}>
    <span>{badgeTextKey}</span>
  </div>
);
