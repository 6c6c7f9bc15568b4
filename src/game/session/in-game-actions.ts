import { createAction } from "@reduxjs/toolkit";

/** Celebrates a win that is many times the bet. The steps grow with it. */
export const bigWinShow = createAction<{ step: number; win: number }>("SHOW_BIG_WIN");
/** The next time that the credits run out, the instant deal is offered again. */
export const resetShowInstantDealPopup = createAction("RESET_SHOW_INSTANT_DEAL_POPUP");
