import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import {
  type ContinuablePurchase,
  isPaidStep,
  type Product,
  type PurchasableType,
} from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";

const selectPurchases = (state: RootState) => state.get("shop").get("continuablePurchases");

/** Begun on this device and not ended yet. */
export const incompletePurchases = createSelector([selectPurchases], (purchases) =>
  [...purchases.values()].filter(({ type }) => type === "INCOMPLETE"),
);

const isPaid = ({ type, state }: ContinuablePurchase) => type !== "INCOMPLETE" || isPaidStep(state);

/** Paid for and not delivered: the player is offered to complete them. */
export const continuablePurchases = createSelector([selectPurchases], (purchases) =>
  [...purchases.values()].filter(isPaid),
);

export const isKnownAsPaid = (state: RootState, reference: string) =>
  continuablePurchases(state).some(({ purchase }) => purchase.reference === reference);

type Wanted = Pick<Product, "identifier" | "gameId">;

/** The player has paid for this product and not got it: there is nothing more to pay. */
export const findPaidPurchase = (state: RootState, product: Wanted) => findOwn(state, product, isPaid);

/** It has come to nothing here, and the game server hasn't said yet what has become of it. */
export const findUnclearPurchase = (state: RootState, product: Wanted) => findOwn(state, product, isUnclear);

const isUnclear = (each: ContinuablePurchase) =>
  !isPaid(each) &&
  (each.state === "PENDING"
    ? HAD_ONCE.includes(each.purchase.purchasableType)
    : !PurchasesUnderWay.has(each.purchase.reference));

/** While the money for it is on its way, there is no other to buy. */
const HAD_ONCE: readonly string[] = ["game", "game_discount", "piggy_bank"] satisfies PurchasableType[];

/** A game is the same at each of its prices. */
const isSame = ({ identifier, gameId }: PurchaseRecord, product: Wanted) =>
  identifier === product.identifier || (product.gameId !== undefined && gameId === product.gameId);

const findOwn = (state: RootState, product: Wanted, isMeant: typeof isPaid) =>
  [...selectPurchases(state).values()]
    .filter(isMeant)
    .map(({ purchase }) => purchase)
    .find((purchase) => isSame(purchase, product) && isOwnPurchase(state, purchase));

/** Another account of the device has the others. */
export const isOwnPurchase = (state: RootState, { userId }: PurchaseRecord) =>
  !userId || userId === selectCurrentUserId(state);
