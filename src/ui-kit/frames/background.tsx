import type { ReactNode } from "react";
import background from "#styles/backgrounds/background.module.css";
import type { Looks } from "#styles/looks.ts";

type BackgroundProps = Looks<typeof background> & { children?: ReactNode };

/** The ground of a full-screen page or overlay, with everything on it. */
export const Background = ({ styleCSS = "green", styles = background, children }: BackgroundProps) => (
  <div className={styles[styleCSS]}>{children}</div>
);
