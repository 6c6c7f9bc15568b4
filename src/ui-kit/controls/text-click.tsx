/*
 * Wraps its children in a touch target that is a span with the button role, so that the words can
 * flow with their surroundings.
 */
import type { ReactNode } from "react";
import classes from "./text-click.module.css";
import { TouchClick } from "./touch-click.tsx";

type TextClickProps = { onAction?: () => void; children?: ReactNode };

/** A link within a text. */
export const TextClick = ({ onAction, children }: TextClickProps) => (
  <span className={classes.text}>
    <TouchClick nodeName="span" onAction={onAction}>
      <span className={classes.words}>{children}</span>
    </TouchClick>
  </span>
);
