/*
 * Shows another player's boxes in a popup shell; closing it hides the popup under the same userId,
 * and the popup view type gives a plain name with the friend status beside it, not a button to
 * change the name.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./player-profile-popup.module.css";
import { ProfileBoxes } from "./profile-boxes.tsx";

/** The profile of another player. */
export default function PlayerProfilePopup({ userId }: PopupProps<"player-profile">) {
  const dispatch = useAppDispatch();
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("player-profile", { userId }))}
    >
      <ProfileBoxes userId={userId} viewType="popup" />
    </PopupShellNew>
  );
}
