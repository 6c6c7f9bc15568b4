/*
 * Switches the lobby between its usual and its high-roller mode with one icon, and covers each
 * change with the overlay for that direction. The mode lives in the store, and the icon's look
 * follows from it.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { LobbyThunks } from "#lobby/state/lobby-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./highroller-mode-switch.module.css";

/** Leads into the lobby of the high rollers, and out of it again. */
export function HighrollerModeSwitch() {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  const change = () => {
    // Both dispatches use the mode as it was when the icon was rendered: with isOn false, the
    // lobby switches to true and the intro is shown.
    dispatch(LobbyThunks.switchLobbyMode(!isOn));
    dispatch(UiActions.showOverlay(isOn ? "highroller-levels-outro" : "highroller-levels-intro"));
  };
  return (
    <TouchClickSelectableIcon onAction={change}>
      <div className={classes[isOn ? "on" : "off"]} />
    </TouchClickSelectableIcon>
  );
}
