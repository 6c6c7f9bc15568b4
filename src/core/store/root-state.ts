/** The types that selectors and thunks are written against. Holds no code, so anyone may import it. */
import type { Middleware, ThunkAction, ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "#app/lists/root-reducer.ts";

export type { RootState };
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;
export type AppMiddleware = Middleware<unknown, RootState, AppDispatch>;

/** A feature's lines, in `*-wiring.ts`: they lead what happens outside the store to it. */
export type Wire = (dispatch: AppDispatch) => void;
