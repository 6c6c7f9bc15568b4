import type { ReactNode, Ref } from "react";
import classes from "#styles/cards/game-spacer.module.css";

type GameSpacerProps = { ref?: Ref<HTMLDivElement>; children: ReactNode };

/** The room around one card of the lobby. */
export const GameSpacer = ({ ref, children }: GameSpacerProps) => (
  <div ref={ref} className={classes.container}>
    {children}
  </div>
);
