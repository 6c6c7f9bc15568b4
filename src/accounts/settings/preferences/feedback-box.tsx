/*
 * Offers two ways to write to the support: a suggestion and an error report. Both go through the
 * same contactSupport thunk and differ only in its argument, "FEEDBACK" for the first and "HELP"
 * for the second, besides their texts and icons.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { contactSupport } from "../support-thunks.ts";
import { LinkButton } from "./link-button.tsx";
import { SettingsBox } from "./settings-box.tsx";

export function FeedbackBox() {
  const dispatch = useAppDispatch();
  return (
    <SettingsBox title={t("overlays.preferences.feedback")}>
      <LinkButton
        title={t("overlays.preferences.makeSuggestion.title")}
        description={t("overlays.preferences.makeSuggestion.description")}
        styleCSS="round-idea"
        onAction={() => dispatch(contactSupport("FEEDBACK"))}
      />
      <LinkButton
        title={t("overlays.preferences.reportError.title")}
        description={t("overlays.preferences.reportError.description")}
        styleCSS="round-problem"
        onAction={() => dispatch(contactSupport("HELP"))}
      />
    </SettingsBox>
  );
}
