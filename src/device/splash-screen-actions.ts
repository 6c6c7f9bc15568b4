/*
 * Payload-free actions that tell the store when the start screen comes and goes.
 */
import { createAction } from "@reduxjs/toolkit";

export const splashScreenShow = createAction("SPLASH_SCREEN_SHOW");
export const splashScreenHide = createAction("SPLASH_SCREEN_HIDE");
