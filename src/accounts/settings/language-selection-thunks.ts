/** The player chooses the language of the app. */
import type { Language } from "#core/i18n/locale-data.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish, isUnderWay } from "#core/utils/one-wish.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LocaleThunks } from "./locale-thunks.ts";

/** The app starts anew in the other language: only a failure comes back. */
const choose = (language: Language): AppThunk<Promise<void>> =>
  asOneWish("choose language", async (dispatch) => {
    await dispatch(LocaleThunks.updateLocaleLanguage(language));
    dispatch(UiActions.showPopup("unexpected-error"));
  });

/** The app may start anew at any moment: nobody shall be in a game by then. */
const leave = (): AppThunk => (dispatch) => {
  if (!dispatch(isUnderWay("choose language"))) dispatch(UiActions.hidePopup("language-selection"));
};

export const LanguageSelection = { choose, leave };
