/*
 * Greets the player with name, picture and level from the profile in the store, and with one
 * sentence that depends on how they got here. The button hides the popup and hands on the
 * reactivated flag only when it is set, otherwise an empty object. Without a name the title falls
 * back to the general one.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { userProfile } from "#profile/profile-selectors.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { useWayBack } from "../use-way-back.ts";
import classes from "./user-switch-success-popup.module.css";

/** Welcomes the player who has logged in, or come from another account. */
export default function UserSwitchSuccessPopup({
  popupType,
  reactivated,
}: PopupProps<"user-switch-success">) {
  const dispatch = useAppDispatch();
  useWayBack();
  const { name, avatarUrl, levelId } = useAppSelector(userProfile);
  // Counts only when the account wasn't reactivated: that text goes first, so the two never show
  // together. If neither applies, the paragraph stays empty.
  const hasSwitched = useAppSelector((state) => state.get("uiUserProfile").get("hasUserSwitched"));
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-funfair-rays"
      buttonStyle="medium"
      buttonTextKey="common.letsgo"
      onAction={() => dispatch(UiActions.hidePopup(popupType, reactivated ? { reactivated } : {}))}
    >
      <h1>{name ? t("popups.login.title.name", { name }) : t("popups.login.title")}</h1>
      <div className={classes.container}>
        <div className={classes["profile-image"]}>
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} levelId={levelId} />
        </div>
        <p className={classes.description}>
          {reactivated && t("popups.userSwitchSuccess.reactivated.description")}
          {!reactivated && hasSwitched && t("popups.account.switched.description")}
        </p>
      </div>
    </PopupShellNew>
  );
}
