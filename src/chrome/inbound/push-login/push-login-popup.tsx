/*
 * Lets the player go over to one of the given accounts or stay with the present one. The choice is
 * kept as a place in loginData, and only on the action is the secret of that account handed to
 * PushLogin. The status goes from undefined to LOADING and, if the switch fails, to ERROR, from
 * where the player can try again or stay. A switch that succeeds sets no status here, so the popup
 * goes on loading.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { LoginData } from "#core/storage/local-store.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { RadioClick } from "#ui-kit/toggles/radio-click.tsx";
import { AccountInformation } from "./account-information.tsx";
import classes from "./push-login-popup.module.css";
import { PushLogin } from "./push-login-thunks.ts";

/** Offers the accounts of this device that a message is for. */
export default function PushLoginPopup({ loginData, inboundTarget }: PopupProps<"push-login">) {
  const dispatch = useAppDispatch();
  // The first account is chosen from the start, so a single one needs no click.
  const [selected, setSelected] = useState(0);
  const [status, setStatus] = useState<"LOADING" | "ERROR">();
  // Passes on the data the popup was opened with, which hidePopup gets as well.
  const stay = () => dispatch(PushLogin.stay({ loginData, inboundTarget }));
  // Undefined when loginData is empty, which leads to the notice below. The hooks stand above that
  // early return because React needs them in the same order on each render.
  const account = loginData[selected];
  if (!account) {
    return (
      <PopupShellNew
        styles={classes}
        styleCSS="popup-yellow"
        buttonTextKey="common.ok"
        buttonStyle="small"
        onAction={stay}
      >
        <h1>{t("error.title")}</h1>
        <div className={classes.message}>
          <Markup text="popups.pushLogin.error" />
        </div>
      </PopupShellNew>
    );
  }

  // Also takes the close button away, as stay does nothing while a switch is under way.
  const isLoading = status === "LOADING";
  const changeAccount = () => {
    setStatus("LOADING");
    // The catch turns a failed switch into a message in the popup, and the action button works
    // again.
    dispatch(PushLogin.changeAccount(account.userDeviceSecret)).catch(() => setStatus("ERROR"));
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-yellow"
      buttonTextKey="popups.pushLogin.changeAccount"
      buttonStyle={isLoading ? "small-loading" : "small"}
      onAction={changeAccount}
      onActionCloseBtn={isLoading ? undefined : stay}
    >
      <h1>{t("error.title")}</h1>
      <div className={classes.message}>
        {status === "ERROR" ? (
          t("popups.unexpectedError.description")
        ) : (
          <Markup text="popups.pushLogin.description" />
        )}
      </div>
      <div className={classes[isLoading ? "user-list-loading" : "user-list"]}>
        <Accounts loginData={loginData} selected={selected} onSelect={setSelected} />
      </div>
    </PopupShellNew>
  );
}

interface AccountsProps {
  loginData: readonly LoginData[];
  selected: number;
  onSelect: (place: number) => void;
}

/** Known by their places: what leads to an account stays out of the page. */
function Accounts({ loginData, selected, onSelect }: AccountsProps) {
  // Looking at two places is enough to tell one account from several; a single one is shown
  // without a radio button.
  const [only, another] = loginData;
  if (only && !another) return <AccountInformation {...only} />;
  return loginData.map((account, place) => (
    <RadioClick
      key={account.userDeviceSecret}
      id={`account-${place}`}
      styleCSS="absolute-right"
      checked={place === selected}
      onChange={() => onSelect(place)}
    >
      <AccountInformation {...account} />
    </RadioClick>
  ));
}
