/*
 * Carries a new theme to `uiThemeReducer`, or tells it to drop the old one.
 */
import { createAction } from "@reduxjs/toolkit";
import type { UiThemeRecord } from "./ui-theme-records.ts";

export const uiThemeReceive = createAction<{ uiTheme: UiThemeRecord }>("UI_THEME_RECEIVE");
export const uiThemeReset = createAction("UI_THEME_RESET");
