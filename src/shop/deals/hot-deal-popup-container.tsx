/*
 * Connects the deal popup to the store: the shop type decides which coin pack, price and status
 * are read, and the popup's buttons become dispatched actions. Opening it initializes the shop,
 * and so does the retry button. The popup gets an offer once both the pack and its price are
 * there.
 */
import { useEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { selectShopHotDealCoinpack, selectShopStatus } from "../shop-state.ts";
import { DealShops, type DealShopType } from "./deal-shops-thunks.ts";
import { HotDealPopup } from "./hot-deal-popup.tsx";
import { selectVipUpgradeCoinpack } from "./vip-upgrade-selectors.ts";

type HotDealPopupContainerProps = PopupProps<"shop-hot-deal"> | PopupProps<"shop-vip-upgrade">;

/** The hot deal, on any of its occasions, or what takes the player to the next VIP level. */
export default function HotDealPopupContainer(popup: HotDealPopupContainerProps) {
  const dispatch = useAppDispatch();
  // The route may leave the shop type out. Status, purchase and initialization then all use the
  // plain hot deal.
  const { shopType = "HOT_DEAL" } = popup;
  const status = useAppSelector((state) => selectShopStatus(state, shopType));
  const deal = useAppSelector(
    shopType === "VIP_UPGRADE" ? selectVipUpgradeCoinpack : selectShopHotDealCoinpack,
  );
  const price = useAppSelector((state) => deal && state.get("shop").get("prices").get(deal.identifier));
  useDealShop(shopType, deal !== undefined);

  // Hides with the shop type as the route gave it, not with the default filled in: a hot deal
  // opened without one is hidden with empty parameters.
  const close = () =>
    dispatch(
      popup.popupType === "shop-vip-upgrade"
        ? UiActions.hidePopup("shop-vip-upgrade", { shopType: popup.shopType })
        : UiActions.hidePopup("shop-hot-deal", popup.shopType ? { shopType: popup.shopType } : {}),
    );
  return (
    <HotDealPopup
      shopType={shopType}
      initializationStatus={status}
      offer={deal && price && { deal, price }}
      onAction={() => deal && dispatch(DealShops.purchase(shopType, deal))}
      onRetry={() => dispatch(DealShops.initialize(shopType))}
      onActionCloseBtn={close}
    />
  );
}

/** A promotion or a new level takes the coin packs away: from then on they are sold in another way. */
function useDealShop(shopType: DealShopType, hasDeal: boolean) {
  const dispatch = useAppDispatch();
  // A ref, because remembering the last answer must not cause another render.
  const hadDeal = useRef(false);
  useEffect(() => void dispatch(DealShops.initialize(shopType)), [dispatch, shopType]);
  useEffect(() => {
    // Only the step from a deal to none starts the shop again. A first render without a deal does
    // nothing here, since the effect above already initializes the shop.
    if (hadDeal.current && !hasDeal) dispatch(DealShops.initialize(shopType));
    hadDeal.current = hasDeal;
  }, [hasDeal, dispatch, shopType]);
}
