/*
 * Offers a row for each login that is still missing from the account, and starts the matching
 * connect thunk when its button is touched. The store supplies both halves of the decision: which
 * profiles exist and which logins the device can handle. Email depends on the profile alone, and
 * its row is followed by a way to type in the key by hand while a verification is under way. Once
 * a profile appears in the store, its row goes away by itself.
 */
import { promptVerificationToken, startVerification } from "#accounts/connect/email-connect-thunks.ts";
import activation from "#accounts/connect/manual-email-profile-activation.module.css";
import {
  hasAppleProfile,
  hasEmailProfile,
  hasFacebookProfile,
  hasGoogleProfile,
  selectEmailConnect,
} from "#accounts/connect/profiles-state.ts";
import {
  startAppleConnect,
  startFacebookConnect,
  startGoogleConnect,
} from "#accounts/connect/provider-connect-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { selectLevel } from "#profile/level-state.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { LinkButton } from "../link-button.tsx";

/** The logins that the device offers and the account doesn't have yet. */
export function ConnectContent() {
  const dispatch = useAppDispatch();
  const { isCapableOfFacebook, isCapableOfAppleLogin, isCapableOfGoogleLogin } = useAppSelector(
    DeviceCapabilities.loginCapabilities,
  );
  // Either bonus may be undefined, which Offer accepts. Facebook has none here, so its row passes
  // a plain text.
  const { googleConnectBonusCredits, appleConnectBonusCredits } = useAppSelector(selectLevel);
  const isWithoutEmail = !useAppSelector(hasEmailProfile);
  // The selector hook stands to the left of && in these lines so that it runs on every render.
  // With the capability first, a false value would skip the hook and change the hook order, which
  // React forbids.
  const isGoogleOffered = !useAppSelector(hasGoogleProfile) && isCapableOfGoogleLogin;
  const isAppleOffered = !useAppSelector(hasAppleProfile) && isCapableOfAppleLogin;
  const isFacebookOffered = !useAppSelector(hasFacebookProfile) && isCapableOfFacebook;
  // Returning null also leaves out the closing rule, so no stray line remains when there is
  // nothing to offer. The return has to stay below the hooks. For example, an account with email
  // and Google on a device that can do Google only has all four flags false and ends here.
  if (!isWithoutEmail && !isGoogleOffered && !isAppleOffered && !isFacebookOffered) return null;
  return (
    <>
      {isWithoutEmail && (
        <LinkButton
          title={t("overlays.preferences.account.register.button")}
          description={t("overlays.preferences.account.register.emailPromo")}
          styleCSS="round-email"
          onAction={() => dispatch(startVerification(false, false))}
        />
      )}
      {isWithoutEmail && <ManualActivation />}
      {isGoogleOffered && (
        <LinkButton
          title={t("popups.login.google")}
          description={
            <Offer
              text="overlays.preferences.connect.description.google"
              credits={googleConnectBonusCredits}
            />
          }
          styleCSS="round-google"
          onAction={() => dispatch(startGoogleConnect())}
        />
      )}
      {isAppleOffered && (
        <LinkButton
          title={t("popups.login.apple")}
          description={
            <Offer text="overlays.preferences.connectApple.description" credits={appleConnectBonusCredits} />
          }
          styleCSS="round-apple"
          onAction={() => dispatch(startAppleConnect())}
        />
      )}
      {isFacebookOffered && (
        <LinkButton
          title={t("overlays.preferences.connect.facebook")}
          description={t("overlays.preferences.connect.descriptionOpen")}
          styleCSS="round-fb"
          onAction={() => dispatch(startFacebookConnect())}
        />
      )}
      <hr />
    </>
  );
}

/**
 * Offer puts the amount into one of these two texts under the name credits. With credits at 500
 * the player sees that text with 500 and a coin; with 0 or undefined the condition is falsy and
 * the general description is shown instead.
 */
type OfferProps = {
  text: "overlays.preferences.connect.description.google" | "overlays.preferences.connectApple.description";
  credits: number | undefined;
};

/** Without a bonus there is still a reason. */
const Offer = ({ text, credits }: OfferProps) =>
  credits ? (
    <Markup text={text} spans={{ credits: () => <CreditsWithCoin credits={credits} /> }} />
  ) : (
    t("overlays.preferences.connect.descriptionOpen")
  );

/** For a player who reads the mail with the link elsewhere. */
function ManualActivation() {
  const dispatch = useAppDispatch();
  const { status } = useAppSelector(selectEmailConnect);
  // The parent mounts this whenever the email profile is missing, but it stays empty until a mail
  // has been sent. Any other status hides it again.
  if (status !== "VERIFICATION_SENT") return null;
  return (
    <p className={activation.text}>
      {t("overlays.preferences.account.profile.manualText")}{" "}
      <span className={activation.highlight}>
        <TextClick onAction={() => dispatch(promptVerificationToken())}>
          {t("overlays.preferences.account.profile.enterManualKey")}
        </TextClick>
      </span>
    </p>
  );
}
