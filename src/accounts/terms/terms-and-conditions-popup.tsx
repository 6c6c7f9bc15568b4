import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { popupTry } from "#overlays/ui-actions.ts";
import { hasTriedPopup } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { ConsentThunks } from "../consents/consent-thunks.ts";
import { selectIsAccepting } from "../consents/consents-state.ts";
import classes from "./terms-and-conditions-popup.module.css";
import { TermsText } from "./terms-text.tsx";

/**
 * The terms have changed while the player was in the game, or a link leads to them. If the server can't hear of the
 * answer, nobody has to wait here: it takes no request until the new terms are accepted, and so asks again.
 */
function TermsAndConditionsPopup() {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(selectIsAccepting("terms_and_conditions"));
  const hasFailed = useAppSelector(hasTriedPopup("terms-and-conditions"));
  const accept = () =>
    dispatch(ConsentThunks.accept("terms_and_conditions")).catch(() =>
      dispatch(popupTry({ type: "terms-and-conditions" })),
    );
  return (
    <PopupShellNew
      styles={classes}
      buttonTextKey="common.ok"
      buttonStyle={isSending ? "medium-loading" : "medium"}
      onAction={accept}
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
