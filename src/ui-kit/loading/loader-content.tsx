import classes from "#styles/icons/loader-content.module.css";
import type { Looks } from "#styles/looks.ts";

/** The spinner of every wait. A paragraph right after the one of a page is its caption. */
export const LoaderContent = ({ styleCSS = "loader-page", styles = classes }: Looks<typeof classes>) => (
  <div className={styles[styleCSS]} />
);
