import type { ChangeEvent, ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./radio-click.module.css";
import { TouchLabel } from "./touch-label.tsx";

type RadioClickProps = {
  /** The event's target carries it, and so tells which entry was chosen. */
  id: string;
  checked?: boolean;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  styleCSS?: LookOf<typeof classes>;
  children?: ReactNode;
};

/** An entry of a list from which the player chooses one. */
export const RadioClick = ({
  id,
  checked = false,
  onChange,
  styleCSS = "default",
  children,
}: RadioClickProps) => (
  <TouchLabel className={classes[styleCSS]}>
    <input type="radio" id={id} checked={checked} onChange={onChange} />
    <span />
    {children}
  </TouchLabel>
);
