import { isApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { isCurrencyError, OfferOverError } from "../purchase/purchase-errors.ts";

/** The offer is over. */
const OUTDATED: readonly (ServerErrorType | undefined)[] = ["not_redeemable", "expired"];
const NOT_FOUND = 404;

/** What the shop shows can't be bought as it stands there. Any other failure leaves the shop as good as before. */
const shouldReinitializeShopOnError = (error: unknown) =>
  isApiError(error)
    ? error.status === NOT_FOUND || isCurrencyError(error) || OUTDATED.includes(error.serverInfo.type)
    : error instanceof OfferOverError || (error instanceof Error && error.name === "Error");

export const ShopHelpers = { shouldReinitializeShopOnError };
