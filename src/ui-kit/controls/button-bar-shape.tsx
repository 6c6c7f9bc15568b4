import type { ReactNode } from "react";
import classes from "./button-bar-shape.module.css";

export type ButtonBarType = "big" | "medium";

type ButtonBarShapeProps = { buttonType?: ButtonBarType; children?: ReactNode };

/** The red bar under a screen's main button. */
export const ButtonBarShape = ({ buttonType = "big", children }: ButtonBarShapeProps) => (
  <div className={classes[`shape-${buttonType}`]}>{children}</div>
);
