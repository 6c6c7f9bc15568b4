/*
 * Offers the available languages as buttons and hands the choice to the thunks. While a choice is
 * under way it is kept in local state, which changes the look of the buttons and takes the close
 * action away.
 */
import { useState } from "react";
import { I18n, t } from "#core/i18n/i18n.ts";
import type { Language } from "#core/i18n/locale-data.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./language-selection-popup.module.css";
import { LanguageSelection } from "./language-selection-thunks.ts";

/** All languages that the app and the server speak, each in its own words. */
export default function LanguageSelectionPopup() {
  const dispatch = useAppDispatch();
  const current = I18n.getLanguage();
  // Undefined means that no choice is under way.
  const [chosen, setChosen] = useState<Language>();
  const leave = () => dispatch(LanguageSelection.leave());

  const choose = async (language: Language) => {
    if (language === current) return leave();
    setChosen(language);
    // A successful change restarts the app and this never settles, so the line below frees the
    // buttons only after a failure.
    await dispatch(LanguageSelection.choose(language));
    setChosen(undefined);
  };
  // With "en" spoken and "de" chosen, "de" shows the loader and the others, "en" included, look
  // inactive. Before a choice "en" is green.
  const lookOf = (language: Language) => {
    if (chosen) return language === chosen ? "small-loading" : "small-inactive";
    return language === current ? "small-green" : "small";
  };

  return (
    <PopupShellNew styles={classes} styleCSS="popup-custom-bg" onActionCloseBtn={chosen ? undefined : leave}>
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
