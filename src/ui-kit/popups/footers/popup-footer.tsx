/*
 * Turns a footer type and the loose props of a popup into one footer, or into nothing. A switch
 * picks the component and hands it the props meant for it, and the result is put into the common
 * wrapper. The rules of `shouldShowPopupFooter` aren't applied here: a caller that wants them has
 * to ask beforehand, or a registered player would get the login reminder too.
 */
import type { EmailProfileConnectStatus } from "#accounts/connect/profiles-records.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import type { RateMeOrigin } from "#game/outro/rate-me-reminder-state.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { AvatarDropAvailable } from "./avatar-drop-available.tsx";
import { ConnectProfileFooter } from "./connect-profile-footer.tsx";
import { FooterWrapper } from "./footer-wrapper.tsx";
import { LoginReminderFooter } from "./login-reminder-footer.tsx";
import { RateReminderFooter } from "./rate-reminder-footer.tsx";
import { SendEmailVerificationFooter } from "./send-email-verification-footer.tsx";
import { TeamLeagueFooter } from "./team-league-footer.tsx";
import { TeamMissionsMinLevel } from "./team-missions-min-level.tsx";

type PopupFooterProps = {
  /** As the server sent it: nothing shows for one that the app does not know. */
  footerType?: PopupFooterType;
  rateMeOrigin?: RateMeOrigin;
  useGameDescription?: boolean;
  /**
   * This, `onToggleLoginRegister` and `wayBack` matter only to the two types that connect a
   * profile.
   */
  showLogin?: boolean;
  onToggleLoginRegister?: () => void;
  wayBack?: InboundTask;
  /**
   * This and `emailConnectStatus` matter only to `SEND_EMAIL_VERIFICATION`.
   */
  isLoading?: boolean;
  emailConnectStatus?: EmailProfileConnectStatus;
};

/** The strip under a popup's body: a reminder or an offer beside what the popup itself has to say. */
export function PopupFooter(props: PopupFooterProps) {
  // Null is returned as it is; inside the wrapper it would leave two empty boxes on the page.
  const footer = chooseFooter(props);
  return footer && <FooterWrapper>{footer}</FooterWrapper>;
}

function chooseFooter({ footerType, ...props }: PopupFooterProps) {
  // What is left in `connect` is spread into `ConnectProfileFooter`. A prop added to this
  // component goes there as well, unless it is taken out here.
  const { rateMeOrigin, useGameDescription, isLoading, emailConnectStatus, ...connect } = props;
  switch (footerType) {
    case "AVATAR_DROP_AVAILABLE":
      return <AvatarDropAvailable />;
    case "RATE_REMINDER":
      return <RateReminderFooter rateMeOrigin={rateMeOrigin} />;
    case "LOGIN_REMINDER":
      return <LoginReminderFooter useGameDescription={useGameDescription} />;
    case "CONNECT_PROFILE":
    case "TEAM_MISSIONS_CONNECT_PROFILE":
      return <ConnectProfileFooter footerType={footerType} {...connect} />;
    case "SEND_EMAIL_VERIFICATION":
      return <SendEmailVerificationFooter isLoading={isLoading} emailConnectStatus={emailConnectStatus} />;
    case "TEAM_MISSIONS_MIN_LEVEL":
      return <TeamMissionsMinLevel />;
    case "TEAM_LEAGUE":
      return <TeamLeagueFooter />;
    // Reached without a type, and with one that the app doesn't know.
    default:
      return null;
  }
}
