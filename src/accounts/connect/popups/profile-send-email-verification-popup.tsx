/*
 * Shows one of three views, chosen from the e-mail connect record in the store: a loader, an
 * error, or the notice that the mail has gone. The popup only reads that record, so it changes
 * view whenever a reducer moves the status on. Closing hides the popup without touching the
 * record, and the button of the last view dispatches the thunk that asks for the code.
 */
import { formatEmail } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { promptVerificationToken } from "../email-connect-thunks.ts";
import { hasMail, selectEmailConnect } from "../profiles-state.ts";
import classes from "./profile-send-email-verification-popup.module.css";

/** Tells what has become of the e-mail with the link, and takes its code by hand. */
export default function ProfileSendEmailVerificationPopup() {
  const dispatch = useAppDispatch();
  const record = useAppSelector(selectEmailConnect);
  const { status } = record;
  const isLoading = status === "LOADING";
  // The status alone doesn't decide. With TIME_LIMIT_REACHED the notice still shows if the mail
  // went to the wanted address. If the mail went to address A and the player now wants B, hasMail
  // is false and the error shows. While loading this may be true as well, which is why the view
  // checks isLoading first.
  const isMissing = status === "ERROR" || !hasMail(record);
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-connect"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("profile-send-email-verification"))}
      footer={
        <PopupFooter footerType="SEND_EMAIL_VERIFICATION" isLoading={isLoading} emailConnectStatus={status} />
      }
    >
      {isLoading && <Loading />}
      {!isLoading && (isMissing ? <VerificationError /> : <VerificationSent />)}
    </PopupShellNew>
  );
}

const Loading = () => (
  <>
    <h1>{t("popups.loading.title")}</h1>
    <LoaderContent styleCSS="loader-popup" />
  </>
);

const VerificationError = () => (
  <>
    <div className={classes.warning} />
    <h1>{t("popups.loginEmail.error.title")}</h1>
  </>
);

/** Also while no other mail may go out: the first one still counts. */
function VerificationSent() {
  const dispatch = useAppDispatch();
  // The default is there for the type: the popup renders this view only when hasMail holds, and
  // that needs a defined address.
  const { verificationEmail = "" } = useAppSelector(selectEmailConnect);
  return (
    <>
      <h1>{t("popups.loginEmail.verificationSent.title")}</h1>
      <p className={classes.address}>{formatEmail(verificationEmail)}</p>
      <div className={classes.code}>
        {t("popups.loginEmail.verificationSent.description")}
        <Button styleCSS="medium" onAction={() => dispatch(promptVerificationToken())}>
          {t("overlays.preferences.account.profile.enterManualKey")}
        </Button>
      </div>
    </>
  );
}
