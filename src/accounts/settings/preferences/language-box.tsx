/*
 * Names the current language and opens the popup for choosing another. The title key ends in the
 * language code, so "de" would look up "overlays.preferences.language.de", and each selectable
 * language needs such a text.
 */
import { I18n, t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LinkButton } from "./link-button.tsx";
import { SettingsBox } from "./settings-box.tsx";

export function LanguageBox() {
  const dispatch = useAppDispatch();
  return (
    <SettingsBox title={t("overlays.preferences.language")}>
      <LinkButton
        title={t(`overlays.preferences.language.${I18n.getLanguage()}`)}
        styleCSS="round-language"
        onAction={() => dispatch(UiActions.showPopup("language-selection"))}
      />
    </SettingsBox>
  );
}
