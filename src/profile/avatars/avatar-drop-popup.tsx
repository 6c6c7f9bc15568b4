/*
 * Announces new avatars in a popup and asks the server for the player's avatars as soon as it
 * mounts, so that the store can have them before the player goes on to the avatars overlay. The
 * main button closes the popup and opens that overlay; the close button only closes it.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { NewAvatarFigure } from "#ui-kit/avatars/new-avatar-figure.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { PlayerProfileThunks } from "../player-profile-thunks.ts";
import classes from "./avatar-drop-popup.module.css";
import { AvatarThunks } from "./avatars-thunks.ts";

/** After a game: it has brought new avatars, among which the player may choose. */
export default function AvatarDropPopup() {
  const dispatch = useAppDispatch();
  // `void` drops the promise, since an effect may return nothing but a cleanup function. A failed
  // fetch shows nothing here: the thunk catches it and gives false.
  useEffect(() => void dispatch(AvatarThunks.fetchUserAvatars()), [dispatch]);
  const hide = UiActions.hidePopup("avatar-drop");
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonTextKey="common.letsgo"
      onAction={() => {
        dispatch(hide);
        dispatch(PlayerProfileThunks.showOverlay("avatars"));
      }}
      onActionCloseBtn={() => dispatch(hide)}
    >
      <h1>{t("overlays.avatars.drop.title")}</h1>
      <NewAvatarFigure styleCSS="regular" />
      <div className={classes.description}>{t("overlays.avatars.description")}</div>
    </PopupShellNew>
  );
}
