/** Remembers which actions came last, so that a report of an error tells what led to it. */
import { isAction } from "@reduxjs/toolkit";
import type { AppMiddleware } from "#core/store/root-state.ts";

const MOST_REMEMBERED = 100;

const types: string[] = [];

export const actionHistoryMiddleware: AppMiddleware = () => (next) => (action) => {
  if (isAction(action)) types.push(action.type);
  if (types.length > MOST_REMEMBERED) types.shift();
  return next(action);
};

/** The oldest first. */
export const getRecentActions = (count: number) => (count > 0 ? types.slice(-count) : []);
