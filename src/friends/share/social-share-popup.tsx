/*
 * Shows the share buttons for the player's invite link in a popup, which its close button hides.
 * The link comes from the store; as long as there is none, `BrowserShareButtons` draws nothing and
 * the title stands alone.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { FriendsSelectors } from "../friends-selectors.ts";
import { BrowserShareButtons } from "./browser-share-buttons.tsx";
import classes from "./social-share-popup.module.css";

export default function SocialSharePopup() {
  const dispatch = useAppDispatch();
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-default"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("social-share"))}
    >
      <h1>{t("popups.share.title")}</h1>
      <BrowserShareButtons
        inviteLink={useAppSelector(FriendsSelectors.inviteLink)}
        shareMessage={t("email.nativeShare.message")}
      />
    </PopupShellNew>
  );
}
