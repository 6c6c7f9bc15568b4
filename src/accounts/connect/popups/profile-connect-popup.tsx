/*
 * Shows a popup that switches between registering and logging in. The type it was opened with
 * chooses the first view, the footer and the reason given for registering. The chosen view lives
 * in local state: the footer toggles it, and the content, the background and the footer all follow
 * it.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { Characters } from "./characters.tsx";
import classes from "./profile-connect-popup.module.css";
import { RegisterBenefits } from "./register-benefits.tsx";

/** Asks a guest to register, and tells why just now. Who has an account already logs in instead. */
export default function ProfileConnectPopup({ type, wayBack }: PopupProps<"profile-connect">) {
  const dispatch = useAppDispatch();
  // The type is read for the first render only. Afterwards the toggle alone decides, even if the
  // popup gets another type while mounted.
  const [showLogin, setShowLogin] = useState(type === "LOGIN");
  return (
    <PopupShellNew
      styles={classes}
      styleCSS={showLogin ? "popup-custom-bg" : "popup-connect"}
      onActionCloseBtn={() =>
        dispatch(UiActions.hidePopup("profile-connect", { type, ...(wayBack && { wayBack }) }))
      }
      footer={
        <PopupFooter
          footerType={type === "REGISTER_TEAM_MISSIONS" ? "TEAM_MISSIONS_CONNECT_PROFILE" : "CONNECT_PROFILE"}
          showLogin={showLogin}
          onToggleLoginRegister={() => setShowLogin(!showLogin)}
          wayBack={wayBack}
        />
      }
    >
      {showLogin ? <Login /> : <Registration type={type} />}
    </PopupShellNew>
  );
}

const Login = () => (
  <>
    <h1 className={classes["between-characters"]}>
      <Markup text="popups.login.profile.connect.title" />
    </h1>
    <Characters />
  </>
);

/**
 * Words the reason by type. The level is read before the switch because hooks must run on every
 * render, though only the level-up text uses it.
 */
function Registration({ type }: Pick<PopupProps<"profile-connect">, "type">) {
  const level = useAppSelector(selectCurrentUserLevel);
  switch (type) {
    // Has a layout of its own without the benefits, since this player is asked to reconnect.
    case "APPLE_PROFILE_INVALID":
      return (
        <div className={classes.apple}>
          <h1>{t("popups.loginEmail.appleID.notAvailable")}</h1>
          <p>{t("popups.loginEmail.appleID.notAvailable.reconnect")}</p>
        </div>
      );
    case "REGISTER_LEVEL_UP":
      return (
        <RegisterBenefits>
          {t("popups.profileConnect.registerRequired.description", { level })}
        </RegisterBenefits>
      );
    case "REGISTER_SHOP":
      return <RegisterBenefits>{t("popups.profileConnect.registerShop.description")}</RegisterBenefits>;
    // Also covers LOGIN: a popup opened with that type lands here once the player toggles to
    // registration. REGISTER and REGISTER_TEAM_MISSIONS get the same hint, though the latter has
    // another footer.
    default:
      return <RegisterBenefits>{t("popup.register.hint")}</RegisterBenefits>;
  }
}
