/*
 * Shows the invite link in one of three states: a failure with a retry, a loader while there is no
 * link yet, or the link with ways to share it. All of them derive from the link and its status in
 * the store, so a successful retry redraws the popup without any local state. Opening it requests
 * nothing by itself; only the retry does.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { shareOrigin } from "#friends/invite-link-thunks.ts";
import { BrowserShareButtons } from "#friends/share/browser-share-buttons.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectTeamsState } from "../teams-state.ts";
import { TeamOperations } from "../teams-thunks.ts";
import classes from "./team-invite-popup.module.css";

/** The link that leads into the player's team, and the ways to send it. */
export default function TeamInvitePopup() {
  const dispatch = useAppDispatch();
  const { inviteLink, inviteLinkInitializationStatus } = useAppSelector(selectTeamsState);
  // A link that is already there wins over an error status, so a later failure does not take a
  // usable link away.
  const hasFailed = !inviteLink && inviteLinkInitializationStatus === "ERROR";
  // The retry action is passed only after a failure. While loading or with a link at hand, the
  // shell gets no main action.
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-default"
      buttonTextKey="warning.retry"
      onAction={hasFailed ? () => dispatch(TeamOperations.createInviteLink()) : undefined}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("team-invite"))}
    >
      <h1>{t("popup.teamInvite.title")}</h1>
      {hasFailed ? (
        <div className={classes["icon-container"]}>
          <div className={classes["warning-icon"]} />
          {t("popups.unexpectedError.description")}
        </div>
      ) : (
        <>
          <div className={classes["sub-headline"]}>{t("popup.teamInvite.text")}</div>
          {inviteLink ? <Ways inviteLink={inviteLink} /> : <Loader />}
        </>
      )}
    </PopupShellNew>
  );
}

/**
 * Uses the same container as the error message, so both take the same place in the popup.
 */
const Loader = () => (
  <div className={classes["icon-container"]}>
    <LoaderContent styleCSS="loader" />
  </div>
);

/** Browsers have no sheet that shares with other apps. */
function Ways({ inviteLink }: { inviteLink: string }) {
  const dispatch = useAppDispatch();
  // In a browser the link is printed as text beside the share buttons.
  if (shareOrigin === "browser") {
    return (
      <>
        <div className={classes["box-horizontal"]}>{inviteLink}</div>
        <BrowserShareButtons inviteLink={inviteLink} shareMessage={t("popup.teamInvite.message")} />
      </>
    );
  }
  // Elsewhere the link becomes the label of a single button, and the thunk does the sharing.
  return (
    <LabelButton
      styles={classes}
      styleCSS="slim"
      description={inviteLink}
      buttonStyle="round-share-android"
      onAction={() => dispatch(TeamOperations.shareInviteLink(inviteLink))}
    />
  );
}
