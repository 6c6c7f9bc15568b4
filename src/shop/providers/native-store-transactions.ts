import { isRecordWith, isText } from "#core/utils/shapes.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import type { StoreTransaction } from "#shop/purchase/purchase-records.ts";

declare global {
  interface Window {
    /** The plugin of the device's store looks for it on the page. */
    inAppPurchaseUpdatedTransactionCallback?: (transaction: unknown) => void;
  }
}

const isTransaction = isRecordWith<StoreTransaction>({
  productId: isText,
  transactionIdentifier: isText,
  encReceipt: isText,
});

type Listen = (onPayment: (transaction: StoreTransaction) => void) => void;

const listen: Listen = (onPayment) => {
  window.inAppPurchaseUpdatedTransactionCallback = (transaction) => {
    if (isTransaction(transaction)) onPayment(transaction);
  };
};
const ignore: Listen = () => {};

/** Hears of payments that were begun outside the app, or allowed later by somebody else. */
export const listenToStore = selectByPlatform(listen, ignore, ignore);
