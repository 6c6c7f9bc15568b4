/** The store of Huawei's phones. */
import { ApiClient } from "#core/api/api-client.ts";
import { isNumber, isRecord, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { StoreError } from "#shop/purchase/purchase-errors.ts";
import type { StoreProvider } from "./store-provider.ts";

/** Every product can be bought again once it is consumed. */
const CONSUMABLE = 0;

const STATE_SUCCESS = 0;
const STATE_CANCEL = 60000;
/**
 * The key -1 needs brackets, since a negative number can't stand as a plain property name. These
 * codes come as the returnCode of an answer that was fulfilled.
 */
const orderFailures: Record<number, string> = { [-1]: "ORDER_STATE_FAILED", 60051: "ORDER_PRODUCT_OWNED" };
/**
 * These come as the errorCode of a rejected call, so explainRefusal looks them up, and not the
 * check of the returnCode.
 */
const callFailures: Record<number, string> = { 722: "ERR_CAN_NOT_LOG_IN", 723: "ERR_INTENT_DATA_EMPTY" };

/** The texts are JSON, signed as they are. */
interface HuaweiPurchases {
  isEnvReady(isSandbox: boolean): Promise<{ returnCode: number }>;
  obtainProductInfo(request: { priceType: number; productList: string[] }): Promise<{
    productInfoList: { productId: string; microsPrice: number; currency: string }[];
  }>;
  createPurchaseIntent(request: { priceType: number; productId: string; developerPayload: string }): Promise<{
    returnCode: number;
    inAppPurchaseData: string;
    inAppDataSignature: string;
  }>;
  consumeOwnedPurchase(request: {
    inAppPurchaseData: unknown;
    developerChallenge: string;
  }): Promise<{ returnCode: number }>;
  obtainOwnedPurchases(request: { priceType: number }): Promise<{
    /**
     * Both lists may be missing or null. They belong together by position: the signature at an
     * index is that of the data at the same index.
     */
    inAppPurchaseDataList?: string[] | null;
    inAppSignature?: string[] | null;
  }>;
}

declare global {
  interface Window {
    HMSInAppPurchases?: HuaweiPurchases;
  }
}

/**
 * With || an empty setting falls back as well, where ?? would keep the empty text.
 */
const CHALLENGE = import.meta.env.VITE_HUAWEI_CONSUMPTION_CHALLENGE || "quillora-consume-purchase";

/**
 * Read from the window at each call, as the plugin may appear after this module has loaded. In the
 * async methods below, the throw becomes a rejection.
 */
function plugin() {
  if (!window.HMSInAppPurchases) throw new Error("HMSInAppPurchases environment not ready");
  return window.HMSInAppPurchases;
}

/** What the store keeps with the payment; nothing of a text that can't be read. */
function readPurchaseData(text: string) {
  let data: unknown;
  try {
    data = JSON.parse(text);
  } catch {}
  // Unreadable text leaves data undefined, and JSON such as a bare number is no record. Both take
  // the empty record, so the two fields come out undefined and the callers choose their own
  // fallback.
  const { productId, developerPayload } = isRecord(data) ? data : {};
  return {
    productId: isText(productId) ? productId : undefined,
    purchaseReference: isText(developerPayload) ? developerPayload : undefined,
  };
}

export const huaweiStore: StoreProvider = {
  async initialize() {
    const { returnCode } = await plugin().isEnvReady(false);
    if (returnCode !== STATE_SUCCESS) throw new Error("HMSInAppPurchases environment not ready");
  },

  async fetchPrices(products) {
    const { productInfoList } = await plugin().obtainProductInfo({
      priceType: CONSUMABLE,
      productList: products.map(({ identifier }) => identifier),
    });
    // Prices come in millionths of the currency's unit: 4990000 becomes 4.99.
    return Object.fromEntries(
      productInfoList.map(({ productId, microsPrice, currency }) => [
        productId,
        { amount: microsPrice / 1_000_000, currency },
      ]),
    );
  },

  // There are two ways to fail: the call rejects and explainRefusal translates it, or it is
  // fulfilled with a returnCode other than success. Both have to be handled before the receipt is
  // read.
  async purchase({ identifier }, _, reference) {
    const order = { priceType: CONSUMABLE, productId: identifier, developerPayload: reference };
    const answer = await plugin().createPurchaseIntent(order).catch(explainRefusal);
    const { returnCode, inAppPurchaseData: receipt, inAppDataSignature: signature } = answer;
    // Must come before the general check, which would otherwise report the player's turning back
    // as a store failure.
    if (returnCode === STATE_CANCEL) throw new UserCancelledError();
    if (returnCode !== STATE_SUCCESS) {
      // Code 60051 gives "ORDER_PRODUCT_OWNED". A code outside the table, such as 5, gives "No
      // Message" and keeps its number.
      throw new StoreError(orderFailures[returnCode] ?? "No Message", returnCode);
    }
    // The defaults step in for undefined fields, so data that can't be read still yields the
    // product and the reference that were asked for.
    const { productId = identifier, purchaseReference = reference } = readPurchaseData(receipt);
    return { receipt, signature, productId, purchaseReference };
  },

  async consume({ receipt }) {
    // The receipt is handed back as the text the store gave, from purchase or restorePurchase,
    // without being parsed and written again.
    const request = { inAppPurchaseData: receipt, developerChallenge: CHALLENGE };
    const { returnCode } = await plugin().consumeOwnedPurchase(request);
    if (returnCode !== STATE_SUCCESS) throw new StoreError("CONSUME_FAILED", returnCode);
  },

  completePurchase: ({ purchaseReference, deviceId, paymentData: { receipt, signature } }) =>
    ApiClient.completePurchase({ purchaseReference, deviceId, receipt, signature }),

  async restorePurchase() {
    const owned = await plugin().obtainOwnedPurchases({ priceType: CONSUMABLE });
    // A receipt that can't be read is kept in the list with an empty productId, and a missing
    // signature becomes an empty text. Nothing that the store holds is dropped here.
    return (owned.inAppPurchaseDataList ?? []).map((receipt, index) => {
      const { productId = "", purchaseReference } = readPurchaseData(receipt);
      return { productId, purchaseReference, receipt, signature: owned.inAppSignature?.[index] ?? "" };
    });
  },
};

/**
 * A numeric errorCode becomes a StoreError: 723 is named by the table, 9 becomes "Huawei Shop
 * Error". Without one the failure is thrown on as it is, such as an Error from elsewhere.
 */
function explainRefusal(failure: unknown): never {
  const code = isRecord(failure) ? failure.errorCode : undefined;
  throw isNumber(code) ? new StoreError(callFailures[code] ?? "Huawei Shop Error", code) : failure;
}
