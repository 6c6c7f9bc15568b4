/** Offers the player to complete what was paid and has not been delivered. */
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import type { PopupEntry } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import { continuablePurchases } from "./continuable-purchases-selectors.ts";
import { isGooglePlayPurchase } from "./product-kinds.ts";
import { shopContinuablePurchaseShow } from "./purchase-actions.ts";
import { isHotDealShopType, type PurchaseOrigin, type ShopType } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";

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
    const shop = getState().get("shop");
    // Meanwhile it may have been taken up, delivered, or offered by another shop.
    const isDue =
      shop.get("continuablePurchases").has(purchaseReference) && !PurchasesUnderWay.has(purchaseReference);
    if (!isDue || selectUi(getState()).get("popups").some(isOfferOf(purchaseReference))) return;
    // The greeting for what the store has given can't be closed. Once it has failed, it is a purchase like any other.
    const isNew = !shop.get("seenContinuablePurchases").has(purchaseReference);
    dispatch(
      isNew && isGooglePlayPurchase(identifier)
        ? UiActions.showPopup("purchase-google-play", { purchaseReference })
        : UiActions.showPopup("purchase-continuable", {
            purchaseReference,
            typeOrOrigin,
            hasFailed: false,
            errorMessage: undefined,
          }),
    );
    dispatch(shopContinuablePurchaseShow({ purchaseReference }));
  };

const isOfferOf =
  (purchaseReference: string) =>
  ({ type, data }: PopupEntry) =>
    (type === "purchase-google-play" || (type === "purchase-continuable" && !data.hasFailed)) &&
    data.purchaseReference === purchaseReference;
