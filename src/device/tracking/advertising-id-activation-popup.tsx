/*
 * Prepares the player for the system's tracking question while the status is undetermined, and
 * afterwards says where the answer can be changed. Status and earlier tries are read from the
 * store, so an answer that the thunks bring in redraws the popup. Its one button either asks or
 * leads to the device's settings.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { popupTry } from "#overlays/ui-actions.ts";
import { hasTriedPopup } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { Device } from "../device.ts";
import classes from "./advertising-id-activation-popup.module.css";
import { AppTrackingAuthorization } from "./app-tracking-thunks.ts";
import { selectTrackingAuthorizationStatus } from "./apple-tracking-state.ts";

/** Says what the system's question is about, or where the answer can be changed. */
export default function AdvertisingIdActivationPopup() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectTrackingAuthorizationStatus);
  // An unknown status (undefined) doesn't count as undetermined: it gets the text for a denied
  // answer and the settings button.
  const isUndetermined = status === "NotDetermined";
  const hasAsked = useAppSelector(hasTriedPopup("advertising-id-activation"));
  const changeOfMind = t("popups.idfa.description.part2");
  const hide = () => dispatch(UiActions.hidePopup("advertising-id-activation"));
  const ask = () => {
    // Noted before the request, so that the popup can be closed by hand even if the system's
    // question doesn't come.
    dispatch(popupTry({ type: "advertising-id-activation" }));
    // Where tracking is restricted, the thunk hides this popup itself once the request has
    // settled, also when that failed.
    dispatch(AppTrackingAuthorization.requestTrackingAuthorization());
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-green-rays"
      buttonTextKey={isUndetermined ? "popups.idfa.button" : "popups.pushPermissionError.button"}
      onAction={isUndetermined ? ask : Device.openNativeNotificationSettings}
      // The system's question lies over the popup. Whoever still sees this one hasn't got it.
      onActionCloseBtn={isUndetermined && !hasAsked ? undefined : hide}
    >
      <h1>{t("popups.idfa.headline")}</h1>
      <div className={classes.content}>
        <div className={classes["badge-idfa"]} />
        {status === "Authorized" ? (
          <p>{changeOfMind}</p>
        ) : (
          <p>
            {t(isUndetermined ? "popups.idfa.notDetermined" : "popups.idfa.denied")}{" "}
            {t("popups.idfa.description")}
          </p>
        )}
      </div>
      {isUndetermined && <p className={classes.later}>{changeOfMind}</p>}
    </PopupShellNew>
  );
}
