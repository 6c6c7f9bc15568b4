/*
 * An empty span drawn by its class, which is `success-badge` unless the caller names another.
 */
import type { Looks } from "#styles/looks.ts";
import classes from "./success-badge.module.css";

export const SuccessBadge = ({ styleCSS = "success-badge", styles = classes }: Looks<typeof classes>) => (
  <span className={styles[styleCSS]} />
);
