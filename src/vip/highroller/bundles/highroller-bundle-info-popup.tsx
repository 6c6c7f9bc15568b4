/*
 * Shows a popup that explains bundles with a header and a row of pictures with texts, built from a
 * constant table. It holds no state; closing it only dispatches the hiding of the popup.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./highroller-bundle-info.module.css";

/**
 * Each icon serves both as a class name in the CSS module and as the React key, so it needs a
 * matching class and must not occur twice.
 */
const rules = [
  { icon: "bundle", text: "overlays.highrollerRooms.onboardingScreen1.newPlayers.body" },
  { icon: "unlock", text: "overlays.highrollerRooms.onboardingScreen1.establishedPlayers.body1" },
  { icon: "level", text: "highrollerRooms.unlocked.body" },
] as const;

/** What bundles are, in three pictures. */
export default function HighrollerBundleInfoPopup() {
  const dispatch = useAppDispatch();
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("highroller-bundle-info"))}
    >
      <h1>{t("overlays.highrollerRooms.onboardingScreen1.newPlayers.header")}</h1>
      <div className={classes.rules}>
        {rules.map(({ icon, text }) => (
          <div key={icon}>
            <div className={classes[icon]} />
            <p>{t(text)}</p>
          </div>
        ))}
      </div>
    </PopupShellNew>
  );
}
