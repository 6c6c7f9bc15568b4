import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { ConsentThunks } from "../consents/consent-thunks.ts";
import classes from "./terms-and-conditions-popup.module.css";
import { TermsText } from "./terms-text.tsx";
import { useAnswer } from "./use-answer.ts";

/**
 * The terms have changed while the player was in the game, or a link leads to them. If the server can't hear of the
 * answer, nobody has to wait here: it takes no request until the new terms are accepted, and so asks again.
 */
function TermsAndConditionsPopup() {
  const dispatch = useAppDispatch();
  const { isSending, hasFailed, send } = useAnswer();
  return (
    <PopupShellNew
      styles={classes}
      buttonTextKey="common.ok"
      buttonStyle={isSending ? "medium-loading" : "medium"}
      onAction={() => send(ConsentThunks.accept("terms_and_conditions"))}
      onActionCloseBtn={hasFailed ? () => dispatch(UiActions.hidePopup("terms-and-conditions")) : undefined}
    >
      <div className={classes["info-icon"]} />
      <h1>{t("overlays.preferences.legal.title")}</h1>
      <p className={classes["sub-headline"]}>
        {hasFailed ? <Markup text="warning.serverDown" /> : <TermsText />}
      </p>
    </PopupShellNew>
  );
}

export default TermsAndConditionsPopup;
