/*
 * Shows a bought game as a card beside its title and points. The card gets only the id, while the
 * title is looked up in the store's state.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { PurchaseRecord } from "../../shop-records.ts";
import classes from "./game-purchase-content.module.css";
import { PurchasedVipPoints } from "./purchased-vip-points.tsx";

type GamePurchaseContentProps = { gameId: number } & Pick<PurchaseRecord, "vipPoints">;

/** The game that was bought, and the VIP points that come with it. */
export function GamePurchaseContent({ gameId, vipPoints }: GamePurchaseContentProps) {
  // The state may not hold the game. The title then stays empty, and the points are shown all the
  // same.
  const game = useAppSelector(selectGameById(gameId));
  return (
    <div className={classes.game}>
      <div className={classes.card}>
        <GameCard gameId={gameId} />
      </div>
      <div>
        <div className={classes.title}>{game?.title}</div>
        <PurchasedVipPoints vipPoints={vipPoints} />
      </div>
    </div>
  );
}
