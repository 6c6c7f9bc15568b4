/** Why a purchase or a shop can fail, beside the refusals of the game server and a player who turns back. */
import { isApiError, isServerOut } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";

/** These are about the player's session, or about the server as a whole. */
const NOT_ABOUT_PURCHASES: readonly (ServerErrorType | undefined)[] = [
  "maintenance",
  "overload",
  "terms_and_conditions_required",
  "unauthorized",
  "user_blocked",
];
const ABOUT_SESSIONS = [401, 403];

/**
 * The game server's own word on the purchase. After any other failure nobody knows what it has made of it: it may have
 * delivered, or never have seen the proof of payment. Then the same question can be asked again.
 */
export const isRefusal = (error: unknown) => {
  if (!isApiError(error) || isServerOut(error)) return false;
  const { status, serverInfo } = error;
  const isAboutPurchase = !ABOUT_SESSIONS.includes(status) && !NOT_ABOUT_PURCHASES.includes(serverInfo.type);
  return isAboutPurchase && !serverInfo.retryLater;
};

/** The game server's words for what has ended without a payment. */
export const UNPAID = /^((purchase_)?refused|unprocessable_purchase)$/;

const CURRENCY_ERRORS: readonly (ServerErrorType | undefined)[] = [
  "currency_not_supported",
  "currency_invalid",
  "currency_unavailable",
];

/** The game server takes no payments in the store's currency. */
export const isCurrencyError = (error: unknown) =>
  isApiError(error) && CURRENCY_ERRORS.includes(error.serverInfo.type);

/** So begins the message then. */
export const UNAVAILABLE_CURRENCY = "Unavailable currency";

/** The store's own failure. */
export class StoreError extends Error {
  override name = "StoreError";
  readonly code: number;

  constructor(message: string, code: number) {
    super(message);
    this.code = code;
  }
}

export class GooglePlayStoreError extends StoreError {
  override name = "GooglePlayStoreError";
  /** Of the store's own app. */
  readonly version: string;

  constructor(message: string, code: number, version: string) {
    super(message, code);
    this.version = version;
  }
}

export const PurchaseErrorCode = {
  /** The store has taken the order and doesn't list what was bought. */
  PurchaseIdentifierNotFound: 10301,
} as const;

/** The money may have been taken: who could tell doesn't answer. */
export class UnclearPaymentError extends Error {
  override name = "UnclearPaymentError";
}

/** The bank has turned the player's card down, and the game server knows. */
export class PaymentRefusedError extends Error {
  override name = "PaymentRefusedError";
}

/** The store asks for another currency than the one in which the special deal was priced. */
export class CurrencyMismatchError extends Error {
  override name = "CurrencyMismatchError";
}

/** The purchase would bring less than the shop has shown. Nothing is paid. */
export class OfferOverError extends Error {
  override name = "OfferOverError";
}

/** Purchases need an e-mail profile first. */
export class AccountRequiredError extends Error {
  override name = "AccountRequiredError";
}

/** The purchase would pass the player's limit. */
export class PurchaseLimitExceededError extends Error {
  override name = "PurchaseLimitExceededError";
}

/** The programme of the partner apps must know the player first, and could not be reached. */
export class MirnInitializationError extends Error {
  override name = "MirnInitializationError";
}

/** The player has been told of it already. */
export class KnownHandledError extends Error {
  override name = "KnownHandledError";
  readonly code?: number | string;

  constructor(message?: string, code?: number | string) {
    super(message);
    this.code = code;
  }
}
