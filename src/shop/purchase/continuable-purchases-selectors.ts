import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import { type ContinuablePurchase, isPaidStep } from "./purchase-records.ts";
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

/** The player has paid for this product and not got it: there is nothing more to pay. */
export const findPaidPurchase = (state: RootState, identifier: string) => findOwn(state, identifier, isPaid);

/** It has come to nothing here, and the game server hasn't said yet what has become of it. */
export const findUnclearPurchase = (state: RootState, identifier: string) =>
  findOwn(state, identifier, isUnclear);

const isUnclear = (each: ContinuablePurchase) =>
  !isPaid(each) && each.state !== "PENDING" && !PurchasesUnderWay.has(each.purchase.reference);

const findOwn = (state: RootState, identifier: string, isMeant: typeof isPaid) =>
  [...selectPurchases(state).values()]
    .filter(isMeant)
    .map(({ purchase }) => purchase)
    .find((purchase) => purchase.identifier === identifier && isOwnPurchase(state, purchase));

/** Another account of the device has the others. */
export const isOwnPurchase = (state: RootState, { userId }: PurchaseRecord) =>
  !userId || userId === selectCurrentUserId(state);
