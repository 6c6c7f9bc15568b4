import { GameCard } from "#lobby/cards/game-card.tsx";
import classes from "./opened-package.module.css";

/** The new game comes out of its package. */
export const OpenedPackage = ({ gameId }: { gameId: number }) => (
  <div className={classes["opened-package-with-game"]}>
    <div className={classes["game-card-container"]}>
      <GameCard gameId={gameId} shouldUsePx />
    </div>
    <div className={classes["red-opened-package"]} />
  </div>
);
