import { Map } from "immutable";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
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
import type { ContinuablePurchases } from "./purchase/continuable-purchases-state.ts";
import { shopPurchasesIncompleteRestore } from "./purchase/purchase-actions.ts";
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
  state: (state): state is ContinuablePurchase["state"] => isText(state),
  paymentData: isOptional(isRecord),
  error: isOptional(isRecordWith({ message: isText, code: isNumber })),
  vipStatus: isOptional(isText),
});

const readIncompletePurchases = () =>
  LocalStore.getList(SHOP_INCOMPLETE_PURCHASES, []).filter(isIncompletePurchase);

const persistCurrency = actionTable<RootState>((on) => {
  on(shopProviderCurrencyReceive, (_, { currency }) =>
    LocalStore.setString(SHOP_PROVIDER_CURRENCY, currency),
  );
  on(shopProviderCurrencyReset, () => LocalStore.removeKey(SHOP_PROVIDER_CURRENCY));
});

/** As this run has left them on the device. */
let kept: ContinuablePurchases = Map();

/** Whoever closes the app between two steps finds the purchase again at the next start. */
function persistPurchases(purchases: ContinuablePurchases) {
  if (purchases === kept) return;
  const hasChanged = ({ purchase: { reference } }: ContinuablePurchase) =>
    purchases.get(reference) !== kept.get(reference);
  // Another window of the browser may have kept some, too, and given the thanks for one that is delivered here.
  const stored = readIncompletePurchases();
  const isThankedFor = ({ purchase: { reference }, state }: ContinuablePurchase) =>
    state === "DELIVERED" && !stored.some(({ purchase }) => purchase.reference === reference);
  const others = stored.filter((purchase) => !hasChanged(purchase));
  const changed = [...purchases.values()]
    .filter(({ type }) => type === "INCOMPLETE")
    .filter((purchase) => hasChanged(purchase) && !isThankedFor(purchase));
  LocalStore.setList(SHOP_INCOMPLETE_PURCHASES, [...others, ...changed]);
  kept = purchases;
}

export const shopStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const currency = LocalStore.getString(SHOP_PROVIDER_CURRENCY, undefined);
    if (currency) dispatch(shopProviderCurrencyRestore({ currency }));
    const incomplete = readIncompletePurchases();
    if (incomplete.length) dispatch(shopPurchasesIncompleteRestore({ incomplete }));
  },
  persist(state, action) {
    persistCurrency(state, action);
    persistPurchases(state.get("shop").get("continuablePurchases"));
  },
};
