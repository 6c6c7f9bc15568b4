import { createAction } from "@reduxjs/toolkit";
import type { CurrentUserRecord } from "#core/data/player-records.ts";

export const currentUserReceive = createAction<CurrentUserRecord>("CURRENT_USER_RECEIVE");
/** The player has come to this account from another one. */
export const currentUserSwitchSuccessRestore = createAction("CURRENT_USER_SWITCH_SUCCESS_RESTORE");
