/*
 * Shows an id in a span, with the class for brackets only on request; without an id the span stays
 * empty.
 */
import classes from "./support-id.module.css";

interface SupportIdProps {
  id?: string;
  shouldUseBrackets?: boolean;
}

/** What the player tells the support. */
export const SupportId = ({ id, shouldUseBrackets = false }: SupportIdProps) => (
  <span className={classes[shouldUseBrackets ? "with-brackets" : "user-select"]}>{id}</span>
);
