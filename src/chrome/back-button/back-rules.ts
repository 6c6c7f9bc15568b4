import type { UnknownAction } from "@reduxjs/toolkit";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";

/** What the back button does on a screen, from the data that this was opened with. */
type Rule<Data> = (data: Data) => AppThunk<unknown> | UnknownAction;

/** Screens without a rule are simply closed. */
export type BackRules<All> = { readonly [Type in keyof All]?: Rule<All[Type]> };

/** The player can't get past the screen this way. */
export const stay = (): AppThunk => () => {};

/** A gift is there to be taken. Once that has failed, or it is gone, its screen has a button to close it, and so this. */
export const leaveGift =
  (bonusId: number | undefined, hide: UnknownAction): AppThunk =>
  (dispatch, getState) => {
    const bonus = bonusId === undefined ? undefined : selectBonusEntities(getState()).get(bonusId);
    if (!bonus || bonus.hasClaimFailed) dispatch(hide);
  };
