import type { ReactNode } from "react";
import classes from "#styles/cards/game-spacer.module.css";

/** The room around one card of the lobby. */
export const GameSpacer = ({ children }: { children: ReactNode }) => (
  <div className={classes.container}>{children}</div>
);
