import type { ReactNode } from "react";
import classes from "./checkbox-with-label.module.css";
import { ToggleClick, type ToggleClickProps } from "./toggle-click.tsx";
import { TouchLabel } from "./touch-label.tsx";

/** A tick box whose words tick it too. */
export const CheckboxWithLabel = ({ children, ...toggle }: ToggleClickProps & { children?: ReactNode }) => (
  <span className={classes.container}>
    <ToggleClick {...toggle} />
    <TouchLabel htmlFor={toggle.id}>{children}</TouchLabel>
  </span>
);
