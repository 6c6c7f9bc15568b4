/*
 * Shows the invitation kept in the store and lets the player accept it, or shows a footer in place
 * of the main action when something must come first. Accepting sends the token and waits for the
 * answer, with local state tracking the wait and a failure.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectTeamInvite } from "../teams-state.ts";
import { TeamOperations } from "../teams-thunks.ts";
import classes from "./team-invitation-received-popup.module.css";

/** Somebody invites the player into a team. The footer says what is still missing to follow. */
export default function TeamInvitationReceivedPopup({
  footerType,
  showLogin,
}: PopupProps<"team-invitation-received">) {
  const dispatch = useAppDispatch();
  const invite = useAppSelector(selectTeamInvite);
  // Undefined means idle, both before the first try and after a successful one.
  const [status, setStatus] = useState<"LOADING" | "ERROR">();
  // Stands below the hooks, since React needs them to run in the same order on every render, with
  // or without an invitation.
  if (!invite) return null;

  const { inviteToken, userName, teamName, avatarUrl, facebookId } = invite;
  // Handed to the footer so that it can lead back to this invitation: the token names it, and the
  // params hold what this popup displays.
  const wayBack = {
    target: "team_link",
    value: inviteToken,
    params: { userName, teamName, avatarUrl, facebookId },
  };
  const close = () => dispatch(UiActions.hidePopup("team-invitation-received", { footerType, showLogin }));
  /** What the answer opens takes the place of this popup. */
  const follow = async () => {
    setStatus("LOADING");
    const isAnswered = await dispatch(TeamOperations.activateInviteLink(inviteToken));
    // A falsy answer shows the error text and gives the button its normal look again, so the
    // player can retry with the same token.
    setStatus(isAnswered ? undefined : "ERROR");
  };
  /** The same popup again, which takes the place of this one. */
  const toggleLogin = () =>
    dispatch(UiActions.showPopup("team-invitation-received", { footerType, showLogin: !showLogin }));
  // With a footerType there is no main action, so the invitation cannot be followed from here. The
  // personal title needs both names; if either is missing or empty, the general one is used.
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-connect"
      buttonTextKey="general.continue"
      buttonStyle={status === "LOADING" ? "medium-loading" : "medium"}
      onAction={footerType ? undefined : follow}
      onActionCloseBtn={close}
      footer={
        <PopupFooter
          footerType={footerType}
          showLogin={showLogin}
          onToggleLoginRegister={toggleLogin}
          wayBack={wayBack}
        />
      }
    >
      <div className={classes.header}>
        <div className={classes["profile-image"]}>
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} />
        </div>
        <div className={classes["icon-mission"]} />
      </div>
      <h2>
        {userName && teamName
          ? t("popup.teamInvite.registrationRequired.title", { username: userName, teamname: teamName })
          : t("popup.teamInvite.title")}
      </h2>
      {status === "ERROR" && <p>{t("popups.unexpectedError.description")}</p>}
    </PopupShellNew>
  );
}
