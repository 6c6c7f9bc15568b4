import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./arcade-room-info.module.css";
import { ArcadeRoomInfoRules } from "./arcade-room-info-rules.tsx";

/** The rules once more, for those who come when the room is open. */
export default function ArcadeRoomInfoPopup() {
  const dispatch = useAppDispatch();
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("arcade-room-info"))}
    >
      <ArcadeRoomInfoRules />
    </PopupShellNew>
  );
}
