/*
 * Shows the camera button, hides the console's controls while a picture is taken and then tells
 * the outcome for a short time. Pressing the button already hides the controls, and letting go
 * doesn't bring them back while a picture is being taken. They return when the thunk has answered
 * or the time limit has passed, whichever is first.
 */
import { useEffect, useRef, useState } from "react";
import { getScreenshotsNotificationText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { HIDE_FOR_SCREENSHOT, hideForScreenshot } from "./hide-for-screenshot.ts";
import classes from "./screenshot-button.module.css";
import { type ScreenshotOutcome, takeScreenshot } from "./take-screenshot-thunks.ts";

/** The device has taken the picture by then, and may need longer to keep it. The player needs the buttons back. */
const HIDDEN_AT_MOST_MS = 1000;

/** The camera above the console. */
export function ScreenshotButton() {
  const canTakeScreenshots = useAppSelector(selectSystem).capabilities?.takingLocalScreenshots;
  const dispatch = useAppDispatch();
  // A ref rather than state, because it changes at once: a second tap before the next render
  // already finds it true.
  const isTaking = useRef(false);
  const { outcome, tell } = useOutcome();
  // Stands after the hooks, which React needs to be called in the same order on every render.
  if (!canTakeScreenshots) return null;

  const take = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    const showButtons = () => {
      isTaking.current = false;
      hideForScreenshot(false);
    };
    // If taking needs 300 ms, the timer is cleared and the controls return then. If it needs 1400
    // ms, they return at 1000 and the outcome follows at 1400.
    const timer = setTimeout(showButtons, HIDDEN_AT_MOST_MS);
    const result = await dispatch(takeScreenshot());
    clearTimeout(timer);
    showButtons();
    tell(result);
  };
  return (
    <div className={`${HIDE_FOR_SCREENSHOT} ${classes.place}`}>
      {outcome && <output>{getScreenshotsNotificationText(outcome)}</output>}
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

const OUTCOME_SHOWS_MS = 2500;

/** Tells beside the camera what has become of the picture. */
function useOutcome() {
  const [outcome, tell] = useState<ScreenshotOutcome>();
  useEffect(() => {
    if (!outcome) return;
    const timer = setTimeout(() => tell(undefined), OUTCOME_SHOWS_MS);
    // Clears the older timer when another outcome arrives, so that the new one gets its full time,
    // and also on unmounting.
    return () => clearTimeout(timer);
  }, [outcome]);
  return { outcome, tell };
}
