import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { ConsentThunks } from "./consent-thunks.ts";
import classes from "./terms-and-conditions-popup.module.css";
import { TermsText } from "./terms-text.tsx";
import { useAnswer } from "./use-answer.ts";

/** The terms have changed while the player was in the game. The server takes no request until they are accepted. */
function TermsAndConditionsPopup() {
  const { isSending, hasFailed, send } = useAnswer();
  return (
    <PopupShellNew
      styles={classes}
      buttonTextKey="common.ok"
      buttonStyle={isSending ? "medium-loading" : "medium"}
      onAction={() => send(ConsentThunks.accept("terms_and_conditions"))}
    >
      <h1>{t("overlays.preferences.legal.title")}</h1>
      <p>{hasFailed ? <Markup text="warning.serverDown" /> : <TermsText />}</p>
    </PopupShellNew>
  );
}

export default TermsAndConditionsPopup;
