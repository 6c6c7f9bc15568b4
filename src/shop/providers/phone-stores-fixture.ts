/**
 * The stores of the phones, as strict as the real ones: an item is paid for once, isn't sold again before it has been
 * consumed, and is forgotten then. What they are asked they do, whatever becomes of the answer.
 */
import type { GooglePlayPurchase } from "#device/bridge.ts";

/** What becomes of an answer. With "refused" nothing was done. */
export type StoreFate = "refused" | "no answer" | "" | "{}" | "late";

export type StoreStep = "pay" | "consume";

const PRICE = 4_990_000;
const LATE_MS = 60;

/** `listen` gives who tells the app that runs now of a step: never, if it has been closed meanwhile. */
export function createPhoneStores(listen: () => (step: StoreStep) => Promise<unknown> | undefined) {
  let owned: GooglePlayPurchase[] = [];
  let paymentCount = 0;
  let ahead: { step: StoreStep; fate: StoreFate } | undefined;

  async function act(step: StoreStep, deed: () => void): Promise<StoreFate | undefined> {
    const tell = listen();
    const fate = ahead?.step === step ? ahead.fate : undefined;
    if (ahead?.step === step) ahead = undefined;
    if (fate !== "refused") deed();
    // The store's own screen takes a moment to go.
    await new Promise((resolve) => setTimeout(resolve, fate === "late" ? LATE_MS : 5));
    await tell(step);
    return fate;
  }

  function take(productId: string, accountId: string) {
    paymentCount += 1;
    const ids = { orderId: crypto.randomUUID(), purchaseToken: crypto.randomUUID() };
    const receipt = JSON.stringify({ productId, developerPayload: accountId || undefined, ...ids });
    owned.push({ productId, accountId, receipt, signature: "signed", ...ids });
    return receipt;
  }

  const isOwned = (product: string) => owned.some(({ productId }) => productId === product);
  let consumed: GooglePlayPurchase[] = [];
  const forget = (isMeant: (purchase: GooglePlayPurchase) => boolean) => {
    consumed = owned.filter(isMeant);
    owned = owned.filter((purchase) => !isMeant(purchase));
  };

  let isListClosed = false;
  /** What Google's plugin gives in place of the next lists. */
  let listedInstead: unknown[] = [];

  const googlePlay = {
    init: (onSuccess: () => void) => onSuccess(),
    getAvailableProducts: (ids: string[], _: unknown, onSuccess: (products: object[]) => void) =>
      onSuccess(
        ids.map((productId) => ({ productId, price_amount_micros: PRICE, price_currency_code: "EUR" })),
      ),
    getPurchases(onSuccess: (purchases: unknown) => void, onFailure: (reason: string) => void) {
      if (isListClosed) onFailure("SERVICE_DISCONNECTED");
      else onSuccess(listedInstead.length ? listedInstead.shift() : [...owned]);
    },
    async buy(
      onSuccess: () => void,
      onFailure: (reason: string) => void,
      productId: string,
      { applicationUsername }: { applicationUsername: string },
    ) {
      if (isOwned(productId)) return onFailure("ITEM_ALREADY_OWNED");
      const fate = await act("pay", () => take(productId, applicationUsername));
      if (fate === "refused") return onFailure("ITEM_UNAVAILABLE");
      if (fate === "no answer") return onFailure("SERVICE_DISCONNECTED");
      // It has no answer of its own: the app reads the list.
      if (fate === "") listedInstead = ["OK", "OK"];
      if (fate === "{}") listedInstead = [{}];
      onSuccess();
    },
    async consumePurchase(onSuccess: () => void, onFailure: (reason: string) => void, token: string) {
      const hadIt = owned.some(({ purchaseToken }) => purchaseToken === token);
      const fate = await act("consume", () => forget(({ purchaseToken }) => purchaseToken === token));
      if (fate === "refused") return onFailure("SERVICE_BUSY");
      if (fate === "no answer") return onFailure("SERVICE_DISCONNECTED");
      if (hadIt) onSuccess();
      else onFailure("ITEM_ALREADY_CONSUMED");
    },
  };

  /** Its answers are records, or nothing that can be read. */
  const answer = <Answer extends object>(fate: StoreFate | undefined, refusal: number, given: Answer) => {
    if (fate === "no answer") throw { errorCode: -1 };
    if (fate === "") return undefined;
    if (fate === "{}") return {};
    return fate === "refused" ? { returnCode: refusal } : given;
  };

  const huawei = {
    isEnvReady: async () => ({ returnCode: 0 }),
    obtainProductInfo: async ({ productList }: { productList: string[] }) => ({
      productInfoList: productList.map((productId) => ({ productId, microsPrice: PRICE, currency: "EUR" })),
    }),
    async createPurchaseIntent({ productId, developerPayload }: Record<string, string>) {
      if (isOwned(`${productId}`)) return { returnCode: 60051 };
      let inAppPurchaseData = "";
      const fate = await act("pay", () => {
        inAppPurchaseData = take(`${productId}`, `${developerPayload}`);
      });
      return answer(fate, -1, { returnCode: 0, inAppPurchaseData, inAppDataSignature: "signed" });
    },
    async consumeOwnedPurchase({ inAppPurchaseData }: { inAppPurchaseData: string }) {
      const hadIt = owned.some(({ receipt }) => receipt === inAppPurchaseData);
      const fate = await act("consume", () => forget(({ receipt }) => receipt === inAppPurchaseData));
      return answer(fate, 60005, { returnCode: hadIt ? 0 : 60053 });
    },
    obtainOwnedPurchases: async () => ({
      inAppPurchaseDataList: owned.map(({ receipt }) => receipt),
      inAppSignature: owned.map(({ signature }) => signature),
    }),
  };

  return {
    googlePlay,
    huawei,
    /** What becomes of the next answer to this step. */
    disturb(step: StoreStep, fate: StoreFate) {
      ahead = { step, fate };
    },
    /** Google's tells nobody what was bought. */
    closeList(isClosed: boolean) {
      isListClosed = isClosed;
    },
    /** What was consumed last is in the list again: it comes from another machine, which hasn't heard of that. */
    listAgain() {
      owned.push(...consumed);
    },
    /** The references that the app has given with its purchases are gone. */
    loseReferences() {
      for (const purchase of owned) purchase.accountId = "";
    },
    /** Beside the app. Without a reference, nobody knows for what. */
    take,
    paymentCount: () => paymentCount,
    ownedCount: () => owned.length,
  };
}
