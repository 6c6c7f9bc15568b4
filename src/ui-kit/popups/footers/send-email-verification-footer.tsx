/*
 * Tells the player how to go on while the activation e-mail is awaited. During sending the
 * container stays empty; after that, the status picks a countdown, a refusal, or links to send
 * again or change the address. The status comes as a prop, while the countdown takes its seconds
 * from the store.
 */
import { retryVerification, startVerification } from "#accounts/connect/email-connect-thunks.ts";
import type { EmailProfileConnectStatus } from "#accounts/connect/profiles-records.ts";
import { phrase, t } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TextClick } from "../../controls/text-click.tsx";
import { EmailResendCountdown } from "./email-resend-countdown.tsx";
import classes from "./send-email-verification-footer.module.css";

type SendEmailVerificationFooterProps = {
  /** The e-mail is just being sent. */
  isLoading?: boolean;
  emailConnectStatus?: EmailProfileConnectStatus;
};

/** For a player who waits for the e-mail with the activation link. */
export const SendEmailVerificationFooter = ({
  isLoading,
  emailConnectStatus,
}: SendEmailVerificationFooterProps) => (
  <div className={classes.connect}>
    {!isLoading && (
      <>
        <h2>{t("popups.loginEmail.footer.title")}</h2>
        <WaysOn emailConnectStatus={emailConnectStatus} />
      </>
    )}
  </div>
);

/**
 * Each of the two limits replaces the links, so that the player can't ask again from here while it
 * holds. Any other status, undefined included, gets the links.
 */
function WaysOn({ emailConnectStatus }: Pick<SendEmailVerificationFooterProps, "emailConnectStatus">) {
  const dispatch = useAppDispatch();
  // The countdown is put in place of the `seconds` token, so it can tick as a component of its own
  // within the translated sentence.
  if (emailConnectStatus === "TIME_LIMIT_REACHED") {
    return (
      <div className={classes.error}>
        {replaceTokensWithComponents(phrase("register.email.countdown"), {
          seconds: { component: EmailResendCountdown, props: {} },
        })}
      </div>
    );
  }
  if (emailConnectStatus === "COUNT_LIMIT_REACHED") {
    return <div className={classes.error}>{t("register.email.tooManyTries")}</div>;
  }
  // Sending again has a thunk of its own. Changing the address starts the verification with true,
  // where the e-mail button of the connect footer passes false.
  return (
    <div className={classes.links}>
      <TextClick onAction={() => dispatch(retryVerification())}>
        {t("popups.loginEmail.footer.sendAgain")}
      </TextClick>
      <TextClick onAction={() => dispatch(startVerification(true))}>
        {t("popups.loginEmail.footer.changeEmail")}
      </TextClick>
    </div>
  );
}
