/** The part of the app that buys, as a start of the app brings it up. */

import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { mapApiCurrentUser } from "#core/data/player-records.ts";
import type { CoinpackRecord } from "#core/data/shop-records.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { shopCoinpacksReceive } from "#shop/shop-actions.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import type { StoreTransaction } from "./purchase-records.ts";
import { StorePurchaseFlow } from "./store-purchase-flow.ts";

export async function openApp(deviceIdentifier: string, coinpack: CoinpackRecord, middleware: AppMiddleware) {
  const { dispatch, getState } = createAppStore([middleware, persistenceMiddleware]);
  dispatch(restoreStoredState("beforeFirstScreen"));
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier, platform: "android", properties, locale: "en" } as const;
  const answer = await ApiClient.loginWithDeviceIdentifier(login);
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  dispatch(currentUserReceive(mapApiCurrentUser(answer)));
  await dispatch(StorePurchaseFlow.restoreIncompletePurchases());
  await dispatch(StorePurchaseFlow.handleGooglePlayPurchases());

  const fetchProducts = () => async () => {
    dispatch(shopCoinpacksReceive({ coinpacks: [coinpack] }));
    return [coinpack];
  };
  const popups = () => selectUi(getState()).get("popups").toArray();
  return {
    popups,
    openShop: () => dispatch(StorePurchaseFlow.initialize(fetchProducts, { shopType: "COINPACKS" })),
    buy: () => dispatch(StorePurchaseFlow.purchase({ product: coinpack, origin: "shop-coinpack" })),
    /** The purchases that the player is offered to complete. */
    offered: () =>
      popups().flatMap(({ type, data }) =>
        type === "purchase-continuable" && !data.hasFailed ? (data.purchaseReference ?? []) : [],
      ),
    closePopups() {
      for (const popup of popups()) dispatch(popupHide(popup));
    },
    complete: (reference: string) => dispatch(StorePurchaseFlow.resumeContinuablePurchase(reference)),
    question: OpenDialogs.current,
    comeBack: () => dispatch(StorePurchaseFlow.handleGooglePlayPurchases()),
    reportTransaction: (transaction: StoreTransaction) =>
      dispatch(StorePurchaseFlow.handleStoreTransaction(transaction)),
  };
}
