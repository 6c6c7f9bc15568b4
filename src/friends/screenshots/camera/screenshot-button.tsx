import { useRef } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { HIDE_FOR_SCREENSHOT, hideForScreenshot } from "./hide-for-screenshot.ts";
import classes from "./screenshot-button.module.css";
import { takeScreenshot } from "./take-screenshot-thunks.ts";

/** The device has taken the picture by then, and may need longer to keep it. The player needs the buttons back. */
const HIDDEN_AT_MOST_MS = 1000;

/** The camera above the console. What has become of the picture is news of the game. */
export function ScreenshotButton() {
  const canTakeScreenshots = useAppSelector(selectSystem).capabilities?.takingLocalScreenshots;
  const dispatch = useAppDispatch();
  const isTaking = useRef(false);
  if (!canTakeScreenshots) return null;

  const take = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    const showButtons = () => {
      isTaking.current = false;
      hideForScreenshot(false);
    };
    const timer = setTimeout(showButtons, HIDDEN_AT_MOST_MS);
    await dispatch(takeScreenshot());
    clearTimeout(timer);
    showButtons();
  };
  return (
    <div id="screenshot-button" className={`${HIDE_FOR_SCREENSHOT} ${classes.place}`}>
      <TouchClick
        nodeName="div"
        onAction={take}
        touchAnimationCallback={(isPressed) => hideForScreenshot(isPressed || isTaking.current)}
      >
        <div className={classes.button}>
          <IconSolid styleCSS="camera" />
        </div>
      </TouchClick>
    </div>
  );
}
