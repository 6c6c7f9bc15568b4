import type { ReactNode } from "react";
import classes from "#styles/labels/label.module.css";
import type { TooltipAlignment } from "./tooltip-records.ts";

type LabelProps = {
  styleCSS: TooltipAlignment;
  /** A sheet that builds on the bubble's; it has at least that look. */
  styles?: Partial<typeof classes>;
  children: ReactNode;
};

/** The bubble of a tooltip. */
export const Label = ({ styleCSS, styles = classes, children }: LabelProps) => (
  <div className={styles[styleCSS]}>{styleCSS === "center" ? <div>{children}</div> : children}</div>
);
