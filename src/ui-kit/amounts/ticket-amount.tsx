/*
 * Formats a value with formatCredits and shows it in a span, which takes the "default" class
 * unless a look is given.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import type { LookOf } from "#styles/looks.ts";
import classes from "./ticket-amount.module.css";

type TicketAmountProps = { value: number; styleCSS?: LookOf<typeof classes> };

export const TicketAmount = ({ value, styleCSS = "default" }: TicketAmountProps) => (
  <span className={classes[styleCSS]}>{formatCredits(value)}</span>
);
