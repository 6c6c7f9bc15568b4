/*
 * Draws the login page, which offers the provider and e-mail logins the device can handle and,
 * below them, play as a guest. The store decides what is visible: a login that is passing replaces
 * the choices with a loader, and an invalid Apple profile takes the guest's way out. The buttons
 * only dispatch thunks, and the page hears of their progress through the bootup state.
 */
import { type ReactNode, useEffect } from "react";
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import { processInboundTasks } from "#chrome/inbound/process-inbound-tasks-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectBootupErrorType, selectIsPassingLoginPage } from "#core/start/bootup-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { Logo } from "#ui-kit/avatars/logo.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { startVerification } from "./email-connect-thunks.ts";
import classes from "./login.module.css";
import { playAsGuest } from "./play-as-guest-thunks.ts";
import { startAppleConnect, startGoogleConnect } from "./provider-connect-thunks.ts";

/** Shows when the device has no account that it may open by itself. */
export default function Login() {
  const dispatch = useAppDispatch();
  // While this is true the options are not mounted at all, so a second login can't be started from
  // here during the first.
  const isPassing = useAppSelector(selectIsPassingLoginPage);
  // A guest's new account would take the place of the one that is still open here.
  const isAccountOpen = useAppSelector(selectBootupErrorType) === "APPLE_PROFILE_INVALID";
  // The link of an e-mail may have led here.
  useEffect(() => {
    // Runs after the page has mounted and not on each render, since dispatch stays the same for
    // one store.
    dispatch(processInboundTasks(["email"], false, true));
  }, [dispatch]);
  return (
    <Background styleCSS="funfair-characters">
      <div className={classes.content}>
        <Logo styleCSS="login" />
        <h1>{t("pages.login.welcome")}</h1>
        {isPassing ? (
          <div className={classes.waiting}>
            <LoaderContent styleCSS="loader" />
          </div>
        ) : (
          <div className={classes.box}>
            <Options />
            {!isAccountOpen && (
              <>
                <div className={classes.divider} />
                <Guest />
              </>
            )}
          </div>
        )}
      </div>
    </Background>
  );
}

function Options() {
  const dispatch = useAppDispatch();
  const { isCapableOfAppleLogin, isCapableOfGoogleLogin } = useAppSelector(
    DeviceCapabilities.loginCapabilities,
  );
  const logInWithEmail = () => dispatch(startVerification(false, true));
  // With e-mail as the only way, a button with words takes the place of the row of round icons,
  // and the list of services is not needed.
  if (!isCapableOfAppleLogin && !isCapableOfGoogleLogin) {
    return (
      <Option description={<Markup text="pages.login.connect.login.email" />}>
        <Button styleCSS="medium" onAction={logInWithEmail}>
          {t("pages.login.login.button")}
        </Button>
      </Option>
    );
  }
  // A service the device can't handle leaves false in the list, which filter(Boolean) drops before
  // the join. With Google but no Apple, the three entries shrink to two, and the line reads as the
  // Google text, " - " and the e-mail text.
  const services = [
    isCapableOfAppleLogin && t("common.apple"),
    isCapableOfGoogleLogin && t("popups.login.google"),
    t("overlays.preferences.connect.email"),
  ];
  return (
    <Option
      description={
        <>
          {t("pages.login.connect.login")}
          <br />
          {services.filter(Boolean).join(" - ")}
        </>
      }
    >
      {isCapableOfAppleLogin && (
        <TouchClick
          nodeName="div"
          styleCSS="round-apple"
          onAction={() => dispatch(startAppleConnect(true))}
        />
      )}
      {isCapableOfGoogleLogin && (
        <TouchClick nodeName="div" styleCSS="round-google" onAction={() => dispatch(startGoogleConnect())} />
      )}
      <TouchClick nodeName="div" styleCSS="round-email" onAction={logInWithEmail} />
    </Option>
  );
}

function Guest() {
  const dispatch = useAppDispatch();
  const play = async () => {
    // The guest account is opened only after this promise has resolved. If it rejects, playAsGuest
    // is not reached and no account is made.
    await dispatch(PageThunks.showOverlay());
    await dispatch(playAsGuest());
  };
  return (
    <Option description={<Markup text="pages.login.connect.guest" />}>
      <Button styleCSS="medium-green" onAction={play}>
        {t("common.playNow")}
      </Button>
    </Option>
  );
}

/**
 * The common frame of both choices, a description above a row of buttons, which keeps Options and
 * Guest alike in layout.
 */
const Option = ({ description, children }: { description: ReactNode; children: ReactNode }) => (
  <div className={classes.option}>
    <p>{description}</p>
    <div className={classes.buttons}>{children}</div>
  </div>
);
