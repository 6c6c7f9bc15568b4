import { createAction, type PayloadAction, type UnknownAction } from "@reduxjs/toolkit";
import type { UserBalances } from "#profile/player-records.ts";

/** For what has cost or brought something: the server tells what the player has now with it, as `user`. */
export const createBalanceAction = <Payload extends { user: UserBalances }>(type: string) =>
  createAction(type, (payload: Payload) => ({ payload, meta: { changesBalance: true } }));

/** Every action that is made by it. */
export const changesBalance = (action: UnknownAction): action is PayloadAction<{ user: UserBalances }> =>
  Object(action.meta).changesBalance === true;
