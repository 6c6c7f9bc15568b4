/** Google Play, through the billing plugin of the device's shell. */
import { ApiClient } from "#core/api/api-client.ts";
import { isRecord, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import {
  type BillingPlugin,
  devicePlugins,
  type GooglePlayProduct,
  type GooglePlayPurchase,
} from "#device/bridge.ts";
import { GooglePlayStoreError, PurchaseErrorCode, StoreError } from "#shop/purchase/purchase-errors.ts";
import type { OwnedPurchase, StoreProvider } from "./store-provider.ts";

declare global {
  interface Window {
    /** Tells of the store's own app, which may be too old. */
    GooglePlayInfo?: { getVersion(): Promise<string> };
  }
}

/**
 * Turns true as initialize begins, before the plugin has answered. restorePurchase reads it, to
 * start the plugin itself when nobody has begun that.
 */
let isInitialized = false;

/** By the order's id: the plugin may tell that a purchase is consumed in either of two ways. */
const consumptions = new Map<unknown, () => void>();

/**
 * Looked up anew for each call. The callers run it inside a promise's executor or an async method,
 * so a missing plugin becomes a rejection and not a synchronous throw.
 */
const billing = (): BillingPlugin => {
  const plugin = devicePlugins().billing;
  if (!plugin) throw new Error("The billing plugin is missing");
  return plugin;
};

/**
 * Gives the error back instead of throwing it, so callers write "throw await". The version is an
 * extra: if it is missing or getVersion rejects, a plain StoreError carries the same message and
 * code.
 */
async function storeError(message: string, code: number) {
  try {
    const version = await window.GooglePlayInfo?.getVersion();
    if (version !== undefined) return new GooglePlayStoreError(message, code, version);
  } catch {}
  return new StoreError(message, code);
}

type Call<Answer> = (
  plugin: BillingPlugin,
  onSuccess: (answer: Answer) => void,
  onFailure: (failure: unknown, code?: number) => void,
) => void;

/** The plugin's failures come as a text with a code, or as a record, which the shop understands. */
const ask = <Answer = void>(call: Call<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    // A text becomes an error with the plugin's code, or -1 when it gave none. Anything else is
    // passed on untouched, with its own fields.
    call(billing(), resolve, async (failure, code = -1) =>
      reject(isText(failure) ? await storeError(failure, code) : failure),
    );
  });

/**
 * Runs at initialize and again before prices are fetched. Both starts hand over a handler that
 * reads the shared map, so it doesn't matter which of them the plugin keeps.
 */
const startPlugin = () =>
  ask((plugin, onSuccess, onFailure) =>
    plugin.init(onSuccess, onFailure, {
      // Ends the waiting consume of that order. An order that nobody waits for finds no entry, and
      // the optional call does nothing.
      onPurchaseConsumed: ({ orderId }) => consumptions.get(orderId)?.(),
      showLog: false,
    }),
  );

/**
 * The plugin may give a text where a list belongs. A second "OK" from readPurchases ends here as
 * "Products are not an array: OK".
 */
async function expectList<Item>(answer: Item[] | string): Promise<Item[]> {
  if (Array.isArray(answer)) return answer;
  throw await storeError(`Products are not an array${tell(answer)}`, -1);
}

/**
 * Turning a record into text can itself throw, for instance on a cycle. The reason is then put
 * into the message, so that the first failure is still reported.
 */
function tell(answer: unknown) {
  try {
    return `: ${isText(answer) ? answer : toText(answer)}`;
  } catch (reason) {
    return ` - parsing failed: ${reason}`;
  }
}

/** Without the proofs of payment, which belong into no report. */
const toText = (record: unknown) =>
  JSON.stringify(record, (key, value) =>
    ["receipt", "signature", "purchaseToken"].includes(key) ? undefined : value,
  );

async function readPurchases() {
  const read = () =>
    ask<GooglePlayPurchase[] | string>((plugin, onSuccess, onFailure) =>
      plugin.getPurchases(onSuccess, onFailure),
    );
  // Asked twice at most: the second answer goes to expectList whatever it is.
  const answer = await read();
  // Now and then the plugin only says that all is well. The next time it gives the list.
  return expectList(answer === "OK" ? await read() : answer);
}

async function initialize() {
  isInitialized = true;
  await startPlugin();
}

const toOwnedPurchase = (purchase: GooglePlayPurchase): OwnedPurchase => {
  const { productId, receipt, signature, orderId, purchaseToken, accountId, developerPayload } = purchase;
  // With || an empty text counts as missing, too. An account id of "1" wins over a payload of "2";
  // with an empty account id the reference is "2", and with neither it is undefined.
  const purchaseReference = accountId || developerPayload || undefined;
  return { productId, receipt, signature, orderId, purchaseToken, purchaseReference };
};

export const googlePlayStore: StoreProvider = {
  initialize,

  async fetchPrices(products) {
    await startPlugin();
    const identifiers = products.map(({ identifier }) => identifier);
    const answer = await ask<GooglePlayProduct[] | string>((plugin, onSuccess, onFailure) =>
      plugin.getAvailableProducts(identifiers, [], onSuccess, onFailure),
    );
    // The price may come as text: "4990000" becomes 4.99. Zero, an unreadable number or a missing
    // currency drops the product from the result instead of listing it at no price.
    return Object.fromEntries(
      (await expectList(answer)).flatMap(
        ({ productId, price_amount_micros: micros, price_currency_code: currency }) =>
          Number(micros) && currency ? [[productId, { amount: Number(micros) / 1_000_000, currency }]] : [],
      ),
    );
  },

  // The answer to buy carries no proof of payment, so the list of purchases is read afterwards and
  // searched for the product. A payment can therefore have been taken although this rejects, if
  // the list fails or lacks the product.
  async purchase({ identifier }, _, purchaseReference) {
    await new Promise<void>((resolve, reject) => {
      // The promise's reject takes one argument, so a code beside the text is not passed on: ("no
      // line", 2) ends as a StoreError with -1.
      billing().buy(resolve, reject, identifier, { applicationUsername: purchaseReference });
    }).catch(explainRefusal);
    const purchases = await readPurchases();
    const bought = purchases.find(({ productId }) => productId === identifier);
    // The reference of this purchase replaces whatever the list holds, as the store may have kept
    // none.
    if (bought) return { ...toOwnedPurchase(bought), purchaseReference };
    const identifiers = purchases.map(({ productId }) => productId).join(",");
    throw await storeError(
      `No purchased product found with identifier '${identifier}'. Identifiers: [${identifiers}]`,
      PurchaseErrorCode.PurchaseIdentifierNotFound,
    );
  },

  async consume({ orderId, purchaseToken }) {
    try {
      await new Promise<void>((resolve, reject) => {
        // Entered before the plugin is asked, so that a consumption told at once finds it. The
        // callback and the event may both come; the promise takes the first and ignores the other.
        consumptions.set(orderId, resolve);
        billing().consumePurchase(resolve, reject, `${purchaseToken}`);
      });
    } catch (failure) {
      // An item that is already consumed is what was wanted, so this counts as success. Other
      // failures are thrown on as store errors.
      if (failure !== "ITEM_ALREADY_CONSUMED") throw await storeError(messageOf(failure), -1);
    } finally {
      // Runs after success and failure alike, so the map holds just the orders that are being
      // waited for.
      consumptions.delete(orderId);
    }
  },

  completePurchase: ({ purchaseReference, deviceId, paymentData: { receipt, signature } }) =>
    ApiClient.completePurchase({ purchaseReference, deviceId, receipt, signature }),

  async restorePurchase() {
    if (!isInitialized) await initialize();
    return (await readPurchases()).map(toOwnedPurchase);
  },
};

/**
 * Never fulfils, so purchase goes on to the list only after a successful buy. The code word is
 * searched within the text, because it can have a prefix, as in "BILLING: USER_CANCELED".
 */
async function explainRefusal(failure: unknown): Promise<never> {
  const message = messageOf(failure);
  if (message.includes("USER_CANCELED")) throw new UserCancelledError(message);
  throw await storeError(message, -1);
}

/**
 * Records go through toText, which leaves the proofs of payment out of the message.
 */
function messageOf(failure: unknown) {
  if (failure instanceof Error) return failure.message;
  return isRecord(failure) ? toText(failure) : `${failure}`;
}
