/** Single games, at their own price or cheaper for a while. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { activeGameDiscounts } from "../game-shop/game-discount-selectors.ts";
import { fetchMissingDiscounts } from "../game-shop/game-discount-thunks.ts";
import type { FetchProducts } from "../purchase/initialize-shop-thunks.ts";
import type { Product } from "../purchase/purchase-records.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { buy } from "./buy-thunks.ts";

/** Nothing for a game that isn't sold, and until its price has come. */
function findProduct(state: RootState, gameId: number): Product | undefined {
  // An unknown game gives an empty object, and so no product. An amount of 0 counts as no price
  // yet.
  const { identifier, amount, currency } = selectGameById(gameId)(state) ?? {};
  return identifier && amount
    ? { id: gameId, gameId, identifier, amount, currency: currency ?? undefined }
    : undefined;
}

/** The game itself, then what makes it cheaper. */
const fetchProducts =
  (gameId: number): FetchProducts =>
  () =>
  async (dispatch, getState) => {
    // Either the product itself, when the price is known, or the running fetch. Promise.all takes
    // both, so a known price costs no request, and the discounts load alongside.
    const priceComes =
      findProduct(getState(), gameId) ||
      dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], shouldFetchPrice: true }));
    await Promise.all([priceComes, dispatch(fetchMissingDiscounts())]);
    // Looked up again, because the fetch delivers the price through the state and not as its
    // result.
    const product = findProduct(getState(), gameId);
    // Without this the setup would go on with no game to sell.
    if (!product) throw new Error(`Game ${gameId} has no price`);
    return [product, ...activeGameDiscounts(getState()).filter((discount) => discount.gameId === gameId)];
  };

/** Without a game: that of the last time. */
const initialize =
  (gameId?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Only a missing id falls back to the last game. If no game shop was ever started, there is
    // nothing to set up.
    const wantedId = gameId ?? getState().get("shop").get("latestInitializingGameId");
    if (wantedId === undefined) return;
    await dispatch(
      StorePurchaseFlow.initialize(fetchProducts(wantedId), { shopType: "GAME", gameId: wantedId }),
    );
  };

const purchase =
  (gameId: number, discountId?: number): AppThunk =>
  (dispatch, getState) => {
    const { gameDiscounts } = getState().get("shop").get("games");
    // Found by its own id, so the caller decides which discount applies when a game has several.
    const discount = discountId === undefined ? undefined : gameDiscounts.get(discountId);
    const product = discount ?? findProduct(getState(), gameId);
    if (!product) return;
    // A failed purchase sets up the shop of this very game, even if another has been opened
    // meanwhile.
    dispatch(
      buy({ product, origin: "shop-game", hasGameDiscount: discount !== undefined }, () =>
        initialize(gameId),
      ),
    );
  };

export const GameShop = { initialize, purchase };
