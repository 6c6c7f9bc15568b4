import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./bonus-value.module.css";

export type BonusValueLook = LookOf<typeof classes>;

/** The large numbers on the buttons by which a bonus is claimed. */
export const BonusValue = ({
  bonusValueStyleCSS = "big",
  children,
}: {
  bonusValueStyleCSS?: BonusValueLook;
  children?: ReactNode;
}) => <span className={classes[bonusValueStyleCSS]}>{children}</span>;
