/*
 * Dims the picture of a game that can't be played yet and lays one mark over it. A discounted game
 * gets the sale sticker, which leaves out the level even if one would open the game; otherwise
 * `Condition` chooses between the lock with its level star and the plain for-sale mark.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { gameIdsOnSale } from "#shop/game-shop/game-discount-selectors.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { isUnlockableByLevel } from "../state/game-records.ts";
import { selectGameListEntryById } from "../state/game-state.ts";
import { RightSide } from "./badges/right-side.tsx";
import { GameCardDecoration } from "./decorations/game-card-decoration.tsx";
import classes from "./purchase-marker.module.css";

/** The game isn't open yet: it is for sale, and most games also open at some level. */
export function PurchaseMarker({ gameId }: { gameId: number }) {
  const isOnSale = useAppSelector((state) => gameIdsOnSale(state).includes(gameId));
  return (
    <>
      <div className={classes.veil} />
      {isOnSale ? <GameCardDecoration styleCSS="sale-sticker" /> : <Condition gameId={gameId} />}
    </>
  );
}

function Condition({ gameId }: { gameId: number }) {
  const listEntry = useAppSelector(selectGameListEntryById(gameId));
  // Without a list entry this stays undefined: the for-sale mark appears, and `minLevelId` is read
  // only from an entry that exists.
  const opensAtLevel = listEntry && isUnlockableByLevel(listEntry);
  return (
    <RightSide>
      <div className={classes[opensAtLevel ? "locked" : "for-sale"]} />
      {opensAtLevel && (
        <div className={classes.level}>
          <LevelStar levelId={listEntry.minLevelId} styleCSS="small" />
        </div>
      )}
    </RightSide>
  );
}
