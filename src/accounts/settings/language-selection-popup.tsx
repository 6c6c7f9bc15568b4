import { useState } from "react";
import { I18n, t } from "#core/i18n/i18n.ts";
import type { Language } from "#core/i18n/locale-data.ts";
import { LocaleThunks } from "#core/i18n/locale-thunks.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./language-selection-popup.module.css";

/** All languages that the app and the server speak, each in its own words. */
export default function LanguageSelectionPopup() {
  const dispatch = useAppDispatch();
  const current = I18n.getLanguage();
  const [chosen, setChosen] = useState<Language>();
  const hide = () => dispatch(UiActions.hidePopup("language-selection"));

  const choose = async (language: Language) => {
    if (language === current) return hide();
    setChosen(language);
    // The app starts anew in the other language: only a failure comes back.
    await dispatch(LocaleThunks.updateLocaleLanguage(language));
    setChosen(undefined);
    dispatch(UiActions.showPopup("unexpected-error"));
  };
  const lookOf = (language: Language) => {
    if (chosen) return language === chosen ? "small-loading" : "small-inactive";
    return language === current ? "small-green" : "small";
  };

  return (
    <PopupShellNew styles={classes} styleCSS="popup-custom-bg" onActionCloseBtn={chosen ? undefined : hide}>
      <h1>{t("popups.language.select.headline")}</h1>
      <div className={classes["flex-container"]}>
        {I18n.getAvailableLanguages().map((language) => (
          <Button key={language} styleCSS={lookOf(language)} onAction={() => choose(language)}>
            {t(`overlays.preferences.language.${language}`)}
          </Button>
        ))}
      </div>
    </PopupShellNew>
  );
}
