import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { CompletedPurchase, OwnedPurchase } from "#shop/providers/store-provider.ts";
import type { ApiPurchase } from "../shop-records.ts";
import type { PurchasableType, PurchaseOrigin, StoreTransaction } from "./purchase-records.ts";

export interface PurchaseOpening {
  deviceId: number | undefined;
  origin: PurchaseOrigin;
  purchasableType: PurchasableType;
  purchasableId: number;
  /** The store's price, which the player has seen. */
  displayedAmount: number;
  currency: string;
  displayedCredits: number | undefined;
  locale: string | undefined;
  /** Of a coin pack: its place in the shop, from 1. */
  productPosition: number | undefined;
  shopPromotionId: number | undefined;
  userVoucherId: number | undefined;
}

type DeviceId = number | undefined;

export const purchasesApi = {
  openPurchase: (opening: PurchaseOpening) =>
    sendRequest("POST", path`v2/purchases`, opening, { purchase: isRecordOf<ApiPurchase> }),

  /** The server delivers what was paid. Asked again, it gives the same answer and delivers nothing more. */
  completePurchase: ({
    purchaseReference,
    ...proof
  }: {
    purchaseReference: string;
    deviceId: DeviceId;
    receipt?: unknown;
    signature?: unknown;
  }) =>
    sendUntilHeard<CompletedPurchase>("POST", path`v2/purchases/${purchaseReference}/complete`, proof, {
      purchase: isRecordOf,
      user: isRecordOf,
    }),

  /** After the payment page has sent the player back with these parameters. */
  completeRedirectPurchase: (parameters: Partial<Record<string, string>>, deviceId: DeviceId) =>
    sendUntilHeard<CompletedPurchase>(
      "POST",
      path`v2/redirect_purchases`,
      { parameters, deviceId },
      { purchase: isRecordOf, user: isRecordOf },
    ),

  cancelPurchase: (purchaseReference: string) =>
    sendRequest("POST", path`v2/purchases/${purchaseReference}/cancel`),

  setPurchaseToFailed: (purchaseReference: string, message: string, code: number, deviceId: DeviceId) =>
    sendRequest("POST", path`v2/purchases/${purchaseReference}/fail`, { message, code, deviceId }),

  /** Those that the server holds as paid and has not delivered yet. */
  fetchConfirmedPurchases: () =>
    sendRequest("GET", path`v2/purchases/confirmed`, {}, { purchases: isList<ApiPurchase> }),

  fetchPurchaseByReference: (purchaseReference: string) =>
    sendRequest("GET", path`v2/purchases/${purchaseReference}`, {}, { purchase: isRecordOf<ApiPurchase> }),

  /** Games that are open for good. */
  fetchUnlockedGames: () =>
    sendRequest("GET", path`v2/unlocked_games`, {}, { unlockedGameIds: isList<number> }),

  /** Tells people of a payment that belongs to no purchase. */
  createPurchaseDispute: (deviceId: DeviceId, payment: OwnedPurchase | StoreTransaction) =>
    sendRequest("POST", path`v2/purchase_disputes`, { deviceId, payment }),

  createGooglePlayPointsPurchase: (
    { productId, receipt, signature }: Pick<OwnedPurchase, "productId" | "receipt" | "signature">,
    deviceId: DeviceId,
  ) =>
    sendRequest(
      "POST",
      path`v2/google_play_points_purchases`,
      {
        productId,
        receipt,
        signature,
        deviceId,
      },
      { purchase: isRecordOf<ApiPurchase> },
    ),
};
