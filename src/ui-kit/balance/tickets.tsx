/*
 * Shows the current user's tickets in the format of credits. Unlike credits they are neither
 * counted up nor fitted to the width.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import type { LookOf } from "#styles/looks.ts";
import classes from "./tickets.module.css";

/** The player's own tickets. */
export function Tickets({ styleCSS }: { styleCSS: LookOf<typeof classes> }) {
  // Selects the bare number, so only a new number of tickets renders this again.
  const tickets = useAppSelector((state) => selectCurrentUser(state).tickets);
  return <div className={classes[styleCSS]}>{formatCredits(tickets)}</div>;
}
