/** The purchases on their way, by reference: each is kept until the player sees that it has come, or it has failed for good. */
import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { onShowChange, overlayHide } from "#overlays/ui-actions.ts";
import {
  shopConfirmedPurchasesReceive,
  shopOpenPurchaseReceive,
  shopPurchaseCancelSuccess,
  shopPurchaseCardError,
  shopPurchaseConsumeSuccess,
  shopPurchaseCreateFailureStart,
  shopPurchaseCreateFailureSuccess,
  shopPurchaseInvalidPaymentDetailError,
  shopPurchasePending,
  shopPurchaseProviderSuccess,
  shopPurchaseServerHandledError,
  shopPurchaseSuccess,
  shopPurchasesIncompleteRestore,
  shopRestoredPurchaseReceive,
} from "./purchase-actions.ts";
import type { ContinuablePurchase } from "./purchase-records.ts";

export type ContinuablePurchases = Map<string, ContinuablePurchase>;

export const continuablePurchasesReducer = immutableReducer<ContinuablePurchases>(Map(), (on) => {
  on(shopOpenPurchaseReceive, (purchases, opened) =>
    put(purchases, { ...opened, type: "INCOMPLETE", state: "INITIATED" }),
  );
  on(shopPurchaseProviderSuccess, (purchases, { purchaseReference, paymentData }) =>
    move(purchases, purchaseReference, { state: "PROVIDER_SUCCESS", paymentData }),
  );
  on(shopPurchaseConsumeSuccess, (purchases, { purchaseReference }) =>
    move(purchases, purchaseReference, { state: "CONSUME_SUCCESS" }),
  );
  on(shopPurchasePending, (purchases, { purchaseReference = "" }) =>
    // By then the player may have risen by another one.
    move(purchases, purchaseReference, { state: "PENDING", vipStatus: undefined }),
  );
  on(shopPurchaseCreateFailureStart, (purchases, { purchaseReference, error }) =>
    move(purchases, purchaseReference, { state: "CLIENT_FAILED", error }),
  );

  on(shopPurchasesIncompleteRestore, (purchases, { incomplete }) => incomplete.reduce(put, purchases));
  // What was begun here stays so: the next list may get lost, and the device goes on keeping it.
  on(shopConfirmedPurchasesReceive, (purchases, { purchases: confirmed }) =>
    confirmed.reduce((all, purchase) => {
      const type = all.get(purchase.reference)?.type ?? "SERVER_OPEN";
      return put(all, { purchase, type, state: "PROVIDER_SUCCESS" });
    }, purchases),
  );
  on(shopRestoredPurchaseReceive, (purchases, { purchase, paymentData }) =>
    put(purchases, { purchase, type: "RESTORED", paymentData }),
  );

  on(
    [
      shopPurchaseCardError,
      shopPurchaseInvalidPaymentDetailError,
      shopPurchaseServerHandledError,
      shopPurchaseCancelSuccess,
    ],
    (purchases, { purchaseReference = "" }) => purchases.delete(purchaseReference),
  );
  // Before the thanks are drawn, the app may be closed or begin again: then the next start gives them.
  on(shopPurchaseSuccess, (purchases, { purchase: { reference } }) =>
    move(purchases, reference, { state: "DELIVERED" }),
  );
  on(onShowChange, (purchases, { popup }) =>
    popup?.type === "purchase-success" ? purchases.delete(popup.data.purchase.reference) : purchases,
  );
  // Its breaking stands for them, and waits for the player.
  on(overlayHide, (purchases, { type }) =>
    type === "piggy-bank" ? purchases.filterNot(isPaidOutPiggyBank) : purchases,
  );
  // It may have been taken up again while its failure was on the way to the server.
  on(shopPurchaseCreateFailureSuccess, (purchases, { purchaseReference }) =>
    purchases.get(purchaseReference)?.state === "CLIENT_FAILED"
      ? purchases.delete(purchaseReference)
      : purchases,
  );
});

const isPaidOutPiggyBank = ({ purchase, state }: ContinuablePurchase) =>
  purchase.purchasableType === "piggy_bank" && state === "DELIVERED";

/** What else was known of the purchase, as its proof of payment, stays. */
const put = (purchases: ContinuablePurchases, change: ContinuablePurchase) =>
  purchases.update(change.purchase.reference, (purchase) => ({ ...purchase, ...change }));

const move = (
  purchases: ContinuablePurchases,
  reference: string,
  step: Partial<ContinuablePurchase>,
): ContinuablePurchases => {
  const purchase = purchases.get(reference);
  return purchase ? purchases.set(reference, { ...purchase, ...step }) : purchases;
};
