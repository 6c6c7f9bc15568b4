import type { UnknownAction } from "@reduxjs/toolkit";
import type { AppThunk } from "#core/store/root-state.ts";

/** What the back button does on a screen, from the data that this was opened with. */
type Rule<Data> = (data: Data) => AppThunk<unknown> | UnknownAction;

/** Screens without a rule are simply closed. */
export type BackRules<All> = { readonly [Type in keyof All]?: Rule<All[Type]> };

/** The player can't get past the screen this way. */
export const stay = (): AppThunk => () => {};
