/*
 * Draws the overlay for connecting a login by Apple, e-mail, Facebook or Google. The overlay type
 * picks an entry from a table that holds what differs between the services, and the status in the
 * store then decides which content is drawn. Handlers only dispatch thunks or actions; the next
 * view comes from the status they lead to, so the components keep no state of their own.
 */
import type { UnknownAction } from "@reduxjs/toolkit";
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { confirmSwitch, isBeyondRecall } from "../connect-flow-thunks.ts";
import { connectEmail, returnToMail } from "../email-connect-thunks.ts";
import { profileEmailSwitchConfirmationAbort } from "../profiles-actions.ts";
import type { ConnectType } from "../profiles-records.ts";
import { selectConnect } from "../profiles-state.ts";
import {
  abortSwitch,
  connect,
  hideConnectOverlay,
  type ProviderConnectType,
} from "../provider-connect-thunks.ts";
import { useWayBack } from "../use-way-back.ts";
import { CommonConnect } from "./common-connect.tsx";
import classes from "./connect.module.css";
import { ConnectError } from "./connect-error.tsx";
import { SwitchUserConfirmation } from "./switch-user-confirmation.tsx";

type ConnectOverlay = "apple-connect" | "email-connect" | "facebook-connect" | "google-connect";

/**
 * What sets one service apart from another. Connect looks it up by overlay type and passes it on
 * to Progress, which needs no knowledge of the single services beyond the e-mail note.
 */
interface Way {
  connectType: ConnectType;
  title: PlainTextKey;
  /** Tells that it hasn't worked, and what the button says that tries again. */
  failure: () => string;
  retryTextKey: PlainTextKey;
  retry: () => AppThunk<Promise<void>>;
  /** The player stays with this account. */
  decline: () => AppThunk | UnknownAction;
}

/**
 * The three provider logins differ only in these arguments, so their failure text, retry and
 * decline are built here once.
 */
const byService = (
  connectType: ProviderConnectType,
  title: PlainTextKey,
  service: "popups.login.apple" | "popups.login.facebook" | "popups.login.google",
): Way => ({
  connectType,
  title,
  // A function, so that t runs when the error is drawn. Called directly, it would run while the
  // module loads, perhaps before the texts are there.
  failure: () => t("overlays.login.error.description", { service: t(service) }),
  retryTextKey: "overlays.facebook.error.connect",
  retry: () => connect(connectType),
  decline: () => abortSwitch(connectType),
});

/**
 * The Record type demands an entry for each overlay type, so a new one can't be added to
 * ConnectOverlay without its way.
 */
const ways: Record<ConnectOverlay, Way> = {
  "apple-connect": byService("appleConnect", "common.apple", "popups.login.apple"),
  "facebook-connect": byService("facebookConnect", "overlays.facebook.title", "popups.login.facebook"),
  "google-connect": byService("googleConnect", "popups.login.google", "popups.login.google"),
  "email-connect": {
    connectType: "emailConnect",
    title: "overlays.loginEmail.title",
    failure: () => t("overlays.loginEmail.error"),
    retryTextKey: "overlays.loginEmail.retry",
    retry: connectEmail,
    decline: profileEmailSwitchConfirmationAbort,
  },
};

/** Shows how a login is being connected, and asks what there is to decide on the way. */
export default function Connect({ overlayType, isInEnterTransition }: OverlayProps<ConnectOverlay>) {
  const dispatch = useAppDispatch();
  const way = ways[overlayType];
  // Once this holds, the title bar gets no onClose, and the player has to wait for the outcome.
  const isLate = useAppSelector(isBeyondRecall(way.connectType));
  const close = () => dispatch(hideConnectOverlay(way.connectType));
  useWayBack();
  return (
    <CommonConnect
      title={t(way.title)}
      onClose={isLate ? undefined : close}
      isInEnterTransition={isInEnterTransition}
    >
      <Progress {...way} onClose={close} />
    </CommonConnect>
  );
}

/**
 * Expects the way spread into its props: connectType and onClose are taken out, and the rest is
 * gathered as way again.
 */
function Progress({ connectType, onClose, ...way }: Way & { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const { status, switchUserProps, tooManyConnectsProps } = useAppSelector(selectConnect(connectType));
  const isEmail = connectType === "emailConnect";
  switch (status) {
    case "LOADING":
      return <LoaderContent />;
    case "SWITCHING":
      return (
        <>
          <LoaderContent />
          <p className={classes.switching}>{t("popups.account.switchingUser")}</p>
        </>
      );
    // The one status whose button tries again; it dispatches the thunk that the way's retry
    // creates.
    case "ERROR":
      return (
        <ConnectError
          description={way.failure()}
          buttonText={t(way.retryTextKey)}
          onRetry={() => dispatch(way.retry())}
          hasEmailNote={isEmail}
        />
      );
    // The sentence needs both limits, so nothing is drawn while they are absent. ConnectError's
    // onRetry only closes here, because another attempt would meet the same limit.
    case "TOO_MANY_CONNECTS":
      return (
        tooManyConnectsProps && (
          <ConnectError
            description={t("overlays.account.login.error.maxAccountNumber", { ...tooManyConnectsProps })}
            buttonText={t("common.cancel")}
            onRetry={onClose}
            hasEmailNote={isEmail}
          />
        )
      );
    // Drawn only when the other account is known. Confirming is the same thunk for all services,
    // but declining is not: a provider login dispatches abortSwitch with its connect type, e-mail
    // a plain action.
    case "SWITCH_CONFIRM":
      return (
        switchUserProps && (
          <SwitchUserConfirmation
            switchUserProps={switchUserProps}
            onConfirm={() => dispatch(confirmSwitch(connectType))}
            onDecline={() => dispatch(way.decline())}
            onShowSupport={() => dispatch(HelpLinks.openFAQ())}
          />
        )
      );
    case "INVALID_DEVICE":
      return (
        <WarningContent
          messageKey="overlays.loginEmail.error.invalidDevice"
          buttonTextKey="common.ok"
          onAction={onClose}
        />
      );
    // Leaves by returnToMail and not by onClose, unlike the invalid device above.
    case "ACTIVATION_LINK_INVALID":
      return (
        <WarningContent
          messageKey="overlays.loginEmail.invalidActivationLink"
          buttonTextKey="common.ok"
          onAction={() => dispatch(returnToMail())}
        />
      );
    // A status without a view of its own leaves just the background and the title bar.
    default:
      return null;
  }
}
