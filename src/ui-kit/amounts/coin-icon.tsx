/*
 * Wraps an amount in a span; the coin is no element of its own but comes with the chosen class.
 */
import type { ReactNode } from "react";
import classes from "#styles/icons/coin-icon.module.css";
import type { LookOf } from "#styles/looks.ts";

export type CoinLook = LookOf<typeof classes>;

/** Puts a coin before its content. */
export const CoinIcon = ({ styleCSS, children }: { styleCSS: CoinLook; children?: ReactNode }) => (
  <span className={classes[styleCSS]}>{children}</span>
);
