/** Offers the player to complete what was paid and has not been delivered. */
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { continuablePurchases } from "./continuable-purchases-selectors.ts";
import { isGooglePlayPurchase } from "./product-kinds.ts";
import { shopContinuablePurchaseShow } from "./purchase-actions.ts";
import { isHotDealShopType, type PurchaseOrigin, type ShopType } from "./purchase-records.ts";

/** The shops offer them whenever they open; the deals, which come by themselves, only what is new in this run. */
export const offerContinuablePurchases =
  (shopType?: ShopType): AppThunk =>
  (dispatch, getState) => {
    const seen = getState().get("shop").get("seenContinuablePurchases");
    const isShop = shopType !== undefined && !isHotDealShopType(shopType);
    for (const { purchase } of continuablePurchases(getState())) {
      if (isShop || !seen.has(purchase.reference)) dispatch(offerPurchase(purchase, shopType));
    }
  };

/** Nothing when it is open already, or delivered. */
export const offerPurchase =
  (purchase: PurchaseRecord, typeOrOrigin?: ShopType | PurchaseOrigin): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { reference: purchaseReference, gameId, identifier } = purchase;
    if (gameId) {
      // With its price: the shop of that game may be open.
      await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], shouldFetchPrice: true }));
    }
    const { shop, ui } = { shop: getState().get("shop"), ui: getState().get("ui") };
    // Meanwhile it may have been delivered, or offered by another shop.
    const isOpen = ui
      .get("popups")
      .some(
        ({ type, data }) =>
          type === "purchase-continuable" && data.purchaseReference === purchaseReference && !data.hasFailed,
      );
    if (isOpen || !shop.get("continuablePurchases").has(purchaseReference)) return;
    dispatch(
      isGooglePlayPurchase(identifier)
        ? UiActions.showPopup("purchase-google-play", { purchaseReference })
        : UiActions.showPopup("purchase-continuable", {
            ...{ purchaseReference, typeOrOrigin },
            ...{ hasFailed: false, errorMessage: undefined },
          }),
    );
    dispatch(shopContinuablePurchaseShow({ purchaseReference }));
  };
