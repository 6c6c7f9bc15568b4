/*
 * Offers the ways to register or log in, and starts the one that the player picks. The device's
 * capabilities and the profiles in the store decide which services appear, their number decides
 * the layout, and `showLogin` decides the wording. Each way dispatches a thunk of its own and
 * hands `wayBack` along. Switching between login and registration is left to the caller, as no
 * state is kept here.
 */
import { startVerification } from "#accounts/connect/email-connect-thunks.ts";
import { GuestLoss } from "#accounts/connect/guest-loss.tsx";
import { hasGoogleProfile } from "#accounts/connect/profiles-state.ts";
import { startAppleConnect, startGoogleConnect } from "#accounts/connect/provider-connect-thunks.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { Button } from "../../controls/button.tsx";
import { TextClick } from "../../controls/text-click.tsx";
import { TouchClick } from "../../controls/touch-click.tsx";
import classes from "./connect-profile-footer.module.css";
import { countConnectButtons } from "./count-connect-buttons.ts";

type ConnectProfileFooterProps = {
  footerType: "CONNECT_PROFILE" | "TEAM_MISSIONS_CONNECT_PROFILE";
  /** For a player who has an account already. */
  showLogin?: boolean;
  /**
   * Called by the link at the bottom. The texts change only when the caller then passes another
   * `showLogin`.
   */
  onToggleLoginRegister?: () => void;
  /** Where the player goes on afterwards. */
  wayBack?: InboundTask;
};

/**
 * Looked up by the footer type first and then by `showLogin`, so both types need both texts.
 */
const headlines = {
  CONNECT_PROFILE: { login: "popups.login.with", registration: "popups.register.with" },
  TEAM_MISSIONS_CONNECT_PROFILE: {
    login: "popup.teamInvite.loginRequired.text",
    registration: "popup.teamInvite.registrationRequired.text",
  },
} as const;

/** Registers the player, or logs them in, by one of the ways that the device offers. */
export function ConnectProfileFooter({
  footerType,
  showLogin = false,
  onToggleLoginRegister,
  wayBack,
}: ConnectProfileFooterProps) {
  const dispatch = useAppDispatch();
  const { isCapableOfAppleLogin, isCapableOfGoogleLogin } = useAppSelector(
    DeviceCapabilities.loginCapabilities,
  );
  // A player who is connected with Google isn't offered it again. The hook stands to the left of
  // `&&` so that it runs on each render; on the right it would be skipped at times, and React
  // needs the same hooks in the same order.
  const isGoogleOffered = !useAppSelector(hasGoogleProfile) && isCapableOfGoogleLogin;
  const count = countConnectButtons(isCapableOfAppleLogin, isGoogleOffered);
  // With both services the count is 2, and all three buttons take their small styles. With one or
  // none, Google and e-mail take the medium styles, and Apple becomes a round control without
  // words.
  const hasRoom = count < 2;
  // The stem of three keys: `.left`, `.button` and `.right` are added below, so that the link
  // stands between two pieces of text.
  const hint = showLogin ? "popups.login.registerHint" : "popups.register.loginHint";

  // `showLogin` goes along because a player who logs in confirms a switch of accounts in advance.
  // Google gets false in either case.
  const connectWithApple = () => dispatch(startAppleConnect(showLogin, wayBack));
  return (
    <div className={classes.connect}>
      <h2>{t(headlines[footerType][showLogin ? "login" : "registration"])}</h2>
      <div className={classes[hasRoom ? "button-container" : "button-container-fixed-width"]}>
        {isCapableOfAppleLogin &&
          (hasRoom ? (
            <TouchClick nodeName="div" styleCSS="round-apple" onAction={connectWithApple} />
          ) : (
            <Button styleCSS="small-apple" onAction={connectWithApple}>
              {t("popups.login.apple")}
            </Button>
          ))}
        {isGoogleOffered && (
          <Button
            styleCSS={hasRoom ? "medium-google" : "small-google"}
            onAction={() => dispatch(startGoogleConnect(false, wayBack))}
          >
            {t("popups.login.google")}
          </Button>
        )}
        {count === 1 && <span>{t("common.or")}</span>}
        <Button
          styleCSS={hasRoom ? "medium" : "small"}
          onAction={() => dispatch(startVerification(false, showLogin, wayBack))}
        >
          {t("popups.login.email")}
        </Button>
      </div>
      {showLogin && <GuestLoss className={classes.loss} />}
      <p>{t(`${hint}.left`)}</p>
      <span className={classes.link}>
        <TextClick onAction={onToggleLoginRegister}>{t(`${hint}.button`)}</TextClick>
      </span>
      <p>{t(`${hint}.right`)}</p>
    </div>
  );
}
