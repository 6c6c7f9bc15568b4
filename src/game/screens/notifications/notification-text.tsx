/*
 * Renders a text and what follows it, in a look that turns to its "-long" form when the text
 * alone, without the children, exceeds 30 characters.
 */
import type { ReactNode } from "react";
import classes from "./notification-text.module.css";

/** Longer texts need a third line. */
const TWO_LINES = 30;

type NotificationTextProps = {
  text: string;
  styleCSS?: "plain" | "centred" | "strong";
  /** Follows the text. */
  children?: ReactNode;
};

export const NotificationText = ({ text, styleCSS = "plain", children }: NotificationTextProps) => (
  <div className={classes[text.length > TWO_LINES ? (`${styleCSS}-long` as const) : styleCSS]}>
    {text} {children}
  </div>
);
