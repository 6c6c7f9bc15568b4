/*
 * Shows the note on responsible gaming with its badge, and below it a translated sentence in which
 * some words open the FAQ. `Markup` puts the sentence together and calls back here for the
 * clickable part.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import responsible from "#ui-kit/badges/responsible-entertainment.module.css";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { HelpLinks } from "../help-links.ts";
import classes from "./responsible-gaming-box.module.css";
import { SettingsBox } from "./settings-box.tsx";

export function ResponsibleGamingBox() {
  const dispatch = useAppDispatch();
  return (
    <SettingsBox title={t("overlays.preferences.responsibleGaming.title")}>
      <div className={responsible["responsible-text"]}>
        <i className={classes.adults} />
        <p>{t("overlays.preferences.responsibleGaming.description")}</p>
      </div>
      <Markup
        text="overlays.preferences.responsibleGaming.buttonText2"
        spans={{
          // The words come from the translation, so each language decides which part of its
          // sentence can be clicked. Only the action is fixed here.
          responsible: (words) => (
            <TextClick onAction={() => dispatch(HelpLinks.openFAQ())}>{words}</TextClick>
          ),
        }}
      />
    </SettingsBox>
  );
}
