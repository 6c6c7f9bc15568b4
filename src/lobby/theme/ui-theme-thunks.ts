/*
 * Fetches the lobby's theme and puts it into the store, or clears the store's theme when the
 * answer has none.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { uiThemeReceive, uiThemeReset } from "./ui-theme-actions.ts";
import { mapApiUiTheme } from "./ui-theme-records.ts";

/** On most days there is none. */
export const fetchUiTheme = (): AppThunk<Promise<void>> => async (dispatch) => {
  // A failed request rejects here, before any dispatch, so the theme in the store stays.
  const { uiTheme } = await ApiClient.fetchUiTheme();
  dispatch(uiTheme ? uiThemeReceive({ uiTheme: mapApiUiTheme(uiTheme) }) : uiThemeReset());
};
