import { createAction } from "@reduxjs/toolkit";
import { toldAt } from "#core/api/told-at.ts";
import type { UserBalances } from "./player-records.ts";

/**
 * For what has cost or brought something: the server tells the player's new balance with it, as `user`. The answers may
 * overtake each other, so the action knows when each was given.
 */
export const createBalanceAction = <Payload extends { user: UserBalances }>(type: string) =>
  createAction(type, (payload: Payload) => ({ payload: { ...payload, toldAt: toldAt(payload.user) } }));
