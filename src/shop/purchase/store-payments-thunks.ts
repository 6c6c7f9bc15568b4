/** What the store does for a purchase. Its answer may get lost on the way: then it still knows what it has done. */
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import type { OwnedPurchase } from "#shop/providers/store-provider.ts";
import {
  PaymentRefusedError,
  PurchaseErrorCode,
  StoreError,
  UnclearPaymentError,
} from "./purchase-errors.ts";
import type { PaymentData, Product } from "./purchase-records.ts";

/** The store may have lost the reference. But it sells no second item of a kind that it still holds. */
export const isPaymentFor =
  ({ reference, identifier }: { reference: unknown; identifier: unknown }) =>
  ({ purchaseReference, productId }: OwnedPurchase) =>
    purchaseReference ? purchaseReference === reference : productId === identifier;

/** Rejects when nothing was paid, or when nobody can tell. */
export const payInStore =
  (product: Product, reference: string): AppThunk<Promise<PaymentData>> =>
  async (_, getState) => {
    const store = selectStore(getState());
    try {
      return await store.purchase(product, getState(), reference);
    } catch (error) {
      if (isDecided(error)) throw error;
      const owned = await store.restorePurchase().catch(() => {
        throw new UnclearPaymentError();
      });
      const payment = owned.find(isPaymentFor({ reference, identifier: product.identifier }));
      if (payment) return { ...payment, purchaseReference: reference };
      throw isSoldUnseen(error) ? new UnclearPaymentError() : error;
    }
  };

const isDecided = (error: unknown) =>
  isApiError(error) ||
  [UserCancelledError, PaymentRefusedError, UnclearPaymentError].some((type) => error instanceof type);

/** The store has said that it is bought, and doesn't show it. */
const isSoldUnseen = (error: unknown) =>
  error instanceof StoreError && error.code === PurchaseErrorCode.PurchaseIdentifierNotFound;

/** Lets the item be bought again. Rejects only when the store still holds it, or doesn't say. */
export const consumeInStore =
  (paymentData: PaymentData): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const store = selectStore(getState());
    try {
      await store.consume(paymentData);
    } catch (error) {
      const { productId: identifier, purchaseReference: reference } = paymentData;
      const owned = await store.restorePurchase();
      if (owned.some(isPaymentFor({ identifier, reference }))) throw error;
    }
  };
