import type { ReactNode } from "react";
import { GameCard } from "#lobby/cards/game-card.tsx";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { MissionGameBackgroundHeader } from "#ui-kit/frames/mission-game-background-header.tsx";
import classes from "./mission-header.module.css";

interface MissionHeaderProps {
  game?: GameRecord;
  /** A tap on the game. Without it the card can't be touched. */
  onAction?: () => void;
  /** What stands at the end of the row. */
  aside?: ReactNode;
  children: ReactNode;
}

/** The mission's game, and beside it what is to be said of the mission. */
export const MissionHeader = ({ game, onAction, aside, children }: MissionHeaderProps) => (
  <MissionGameBackgroundHeader game={game}>
    <div className={classes.game}>
      <GameCard gameId={game?.id} onAction={onAction} shouldShowBetaLabel />
    </div>
    <div className={classes.words}>{children}</div>
    {aside}
  </MissionGameBackgroundHeader>
);
