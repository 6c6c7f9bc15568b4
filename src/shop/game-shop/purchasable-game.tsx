/*
 * Puts title, preview and price area together for one game and dispatches its purchase. The sorted
 * prices decide what is shown: the first is the one to pay, and if there are more, the last goes
 * on the label.
 */
import { shallowEqual } from "react-redux";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { type GameRecord, isUnlockableByLevel } from "#lobby/state/game-records.ts";
import { Price } from "../coinpacks/price.tsx";
import { GameShop } from "../variants/game-shop-thunks.ts";
import { getSortedPricesForPurchasableGame } from "./game-price-selectors.ts";
import { DefaultContent, PriceLabel, UnlockByLevel } from "./price-area.tsx";
import classes from "./purchasable-game.module.css";
import { PurchasableGamePreview } from "./purchasable-game-preview.tsx";
import { PurchasableGameTitle } from "./purchasable-game-title.tsx";

/** What the game is, what it shows, and what it costs: less than usual, if it is on sale. */
export function PurchasableGame({ game }: { game: GameRecord }) {
  const dispatch = useAppDispatch();
  // The selector builds a new array at each call, so comparing by identity would rerender at every
  // store change. Entries are compared field by field instead, with the price objects inside by
  // identity.
  const prices = useAppSelector(
    (state) => getSortedPricesForPurchasableGame(state, game),
    (before, after) =>
      before.length === after.length && before.every((each, i) => shallowEqual(each, after[i])),
  );
  // Undefined if there are no prices. The price is then left out, and the points are the game's
  // own, or 0.
  const [toPay] = prices;
  // With a reduced 4.99 before the regular 7.99, the player pays 4.99 in red and the label shows
  // 7.99. A single price gets no label.
  const regular = prices.length > 1 ? prices.at(-1) : undefined;
  const hasLevel = isUnlockableByLevel(game);
  const PriceArea = hasLevel ? UnlockByLevel : DefaultContent;
  return (
    <div className={classes.column}>
      <PurchasableGameTitle game={game} />
      <PurchasableGamePreview game={game} />
      <PriceArea
        vipPoints={toPay ? toPay.vipPoints : (game.vipPoints ?? 0)}
        onPurchase={() => dispatch(GameShop.purchase(game.id, toPay?.discountId))}
        priceLabel={regular && <PriceLabel price={regular.price} isSmall={hasLevel} />}
        price={toPay && <Price price={toPay.price} styleCSS={regular ? "red" : "default"} />}
      />
    </div>
  );
}
