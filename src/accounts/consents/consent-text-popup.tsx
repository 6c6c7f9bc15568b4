/*
 * Shows a web page in a frame inside a popup, with a loader until the frame reports that it has
 * loaded. The address comes in as the popup's parameter, and the same address goes back to
 * hidePopup on closing.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./consent-text-popup.module.css";

/** The page on which the player reads what a consent, or its withdrawal, means. */
export default function ConsentTextPopup({ consentTextUrl }: PopupProps<"consent-text">) {
  const dispatch = useAppDispatch();
  // The frame has to be mounted from the start, or onLoad would never fire, so it is hidden by a
  // class until then.
  const [hasLoaded, setHasLoaded] = useState(false);
  return (
    <PopupShellNew
      styles={classes}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("consent-text", { consentTextUrl }))}
    >
      {!hasLoaded && <LoaderContent styleCSS="loader-popup" />}
      <iframe
        className={hasLoaded ? undefined : classes["hide-iframe"]}
        title={t("overlays.preferences.legal.title")}
        src={consentTextUrl}
        onLoad={() => setHasLoaded(true)}
      />
    </PopupShellNew>
  );
}
