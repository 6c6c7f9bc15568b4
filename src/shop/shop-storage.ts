import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import {
  isList,
  isNumber,
  isOneOf,
  isOptional,
  isRecord,
  isRecordWith,
  isText,
  type Shape,
} from "#core/utils/shapes.ts";
import { incompletePurchases } from "./purchase/continuable-purchases-selectors.ts";
import {
  shopOpenPurchaseReceive,
  shopPurchaseCancelSuccess,
  shopPurchaseCardError,
  shopPurchaseCompleteSuccess,
  shopPurchaseConsumeSuccess,
  shopPurchaseCreateFailureStart,
  shopPurchaseCreateFailureSuccess,
  shopPurchaseInvalidPaymentDetailError,
  shopPurchaseProviderSuccess,
  shopPurchaseServerHandledError,
  shopPurchaseSuccess,
  shopPurchasesIncompleteRestore,
} from "./purchase/purchase-actions.ts";
import type { ContinuablePurchase } from "./purchase/purchase-records.ts";
import {
  shopProviderCurrencyReceive,
  shopProviderCurrencyReset,
  shopProviderCurrencyRestore,
} from "./shop-actions.ts";

/** The store's currency, when it differs from the game server's. */
const SHOP_PROVIDER_CURRENCY = deviceKey("SHOP_PROVIDER_CURRENCY", isText);

/** Each is looked at by itself: a damaged one must not take the others, which may be paid, with it. */
const SHOP_INCOMPLETE_PURCHASES = deviceKey("SHOP_INCOMPLETE_PURCHASES", isList<unknown>);

const isIncompletePurchase: Shape<ContinuablePurchase> = isRecordWith<ContinuablePurchase>({
  purchase: (purchase): purchase is ContinuablePurchase["purchase"] =>
    isRecordWith({ reference: isText })(purchase),
  type: isOneOf("INCOMPLETE"),
  state: isOneOf("INITIATED", "PROVIDER_SUCCESS", "CONSUME_SUCCESS", "CLIENT_FAILED"),
  paymentData: isOptional(isRecord),
  error: isOptional(isRecordWith({ message: isText, code: isNumber })),
});

const readIncompletePurchases = () =>
  LocalStore.getList(SHOP_INCOMPLETE_PURCHASES, []).filter(isIncompletePurchase);

export const shopStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const currency = LocalStore.getString(SHOP_PROVIDER_CURRENCY, undefined);
    if (currency) dispatch(shopProviderCurrencyRestore({ currency }));
    const incomplete = readIncompletePurchases();
    if (incomplete.length) dispatch(shopPurchasesIncompleteRestore({ incomplete }));
  },
  persist: actionTable((on) => {
    on(shopProviderCurrencyReceive, (_, { currency }) =>
      LocalStore.setString(SHOP_PROVIDER_CURRENCY, currency),
    );
    on(shopProviderCurrencyReset, () => LocalStore.removeKey(SHOP_PROVIDER_CURRENCY));
    // Whoever closes the app between two steps finds the purchase again at the next start.
    on(
      [
        shopOpenPurchaseReceive,
        shopPurchaseProviderSuccess,
        shopPurchaseConsumeSuccess,
        shopPurchaseCompleteSuccess,
        shopPurchaseSuccess,
        shopPurchaseCancelSuccess,
        shopPurchaseCardError,
        shopPurchaseInvalidPaymentDetailError,
        shopPurchaseServerHandledError,
        shopPurchaseCreateFailureStart,
        shopPurchaseCreateFailureSuccess,
      ],
      (state, step) => {
        const reference = "purchase" in step ? step.purchase.reference : step.purchaseReference;
        const isMeant = ({ purchase }: ContinuablePurchase) => purchase.reference === reference;
        // Another window of the browser may have kept some, too.
        const others = readIncompletePurchases().filter((purchase) => !isMeant(purchase));
        LocalStore.setList(SHOP_INCOMPLETE_PURCHASES, [
          ...others,
          ...incompletePurchases(state).filter(isMeant),
        ]);
      },
    );
  }),
};
