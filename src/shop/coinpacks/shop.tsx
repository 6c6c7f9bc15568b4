/*
 * Runs the coin shop from opening to closing. On mount it asks for the packs, then follows the
 * COINPACKS status in the store: a loader, the list of packs, or an error box whose button starts
 * the same request again. useRefill watches for shelves that become empty later, and brings the
 * loader back while new packs are fetched.
 */
import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { ShopOverlayActions } from "../shop-overlay-thunks.ts";
import { selectShopPromotion } from "../shop-promotion-state.ts";
import { selectShopStatus } from "../shop-state.ts";
import { CoinpacksShop } from "../variants/coinpacks-shop-thunks.ts";
import classes from "./shop.module.css";
import { ShopCoinpackList } from "./shop-coinpack-list.tsx";
import { ShopErrorBox } from "./shop-error-box.tsx";
import { ShopTitle } from "./shop-title.tsx";

/** The shop that sells coins. */
export default function Shop({ isInEnterTransition }: OverlayProps<"shop">) {
  const dispatch = useAppDispatch();
  const status = useAppSelector((state) => selectShopStatus(state, "COINPACKS"));
  const colour = useAppSelector(selectShopPromotion)?.shopBackgroundColor;
  useEffect(() => {
    dispatch(CoinpacksShop.initializeCoinpacksShop());
  }, [dispatch]);
  const isRefilling = useRefill();

  // Loading wins over the other views. READY alone is not enough: during the enter transition or a
  // refill the list stays away, and the title is not told that the shop is ready.
  const isLoading = isInEnterTransition || isRefilling || status === "INITIALIZING";
  const isReady = status === "READY" && !isLoading;
  return (
    <Background>
      {colour && status !== "ERROR" && (
        <div className={classes["promotion-colour"]} style={{ backgroundColor: colour }} />
      )}
      <TitleBar
        styleCSS="yellow"
        currencyType="tickets-and-credits"
        closeStyleCSS="close-shop-coinpacks"
        onClose={() => dispatch(ShopOverlayActions.hideCoinpacks())}
      >
        <ShopTitle isReady={isReady} />
      </TitleBar>
      {isLoading && <LoaderContent />}
      {isReady && <ShopCoinpackList />}
      {!isLoading && status === "ERROR" && (
        <ShopErrorBox onAction={() => dispatch(CoinpacksShop.initializeCoinpacksShop())} />
      )}
    </Background>
  );
}

/**
 * A purchase, another promotion or a new level takes the coin packs away: from then on they are sold in another way.
 * Gives whether the new ones are on their way.
 */
function useRefill() {
  const dispatch = useAppDispatch();
  const [isRefilling, setIsRefilling] = useState(false);
  // Empty shelves count just in READY. While the packs are first loaded, or after a failure, there
  // is nothing to refill.
  const isSoldOut = useAppSelector(
    (state) => selectShopStatus(state, "COINPACKS") === "READY" && !state.get("shop").get("coinpacks").size,
  );
  // Runs when isSoldOut changes, so an answer without packs doesn't set off one fetch after
  // another as long as it stays true. Through finally the loader also ends when the refresh fails.
  useEffect(() => {
    if (!isSoldOut) return;
    setIsRefilling(true);
    dispatch(CoinpacksShop.refreshCoinpacks()).finally(() => setIsRefilling(false));
  }, [isSoldOut, dispatch]);
  return isRefilling;
}
