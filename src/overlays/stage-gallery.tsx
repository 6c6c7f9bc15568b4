/*
 * Mounts the whole `Stage` without the rest of the app, next to a row of buttons that each
 * dispatch one action to open or hide a screen.
 */
import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import Stage from "./stage.tsx";
import classes from "./stage-gallery.module.css";
import { forcedPageSet } from "./ui-actions.ts";
import { UiActions } from "./ui-thunks.ts";

/**
 * Each entry is a function that runs at the press, so pressing a button again makes a new action.
 */
const actions = {
  overlay: () => UiActions.showOverlay("user-switch-loader", { loadingText: "…" }),
  popup: () => UiActions.showPopup("quit-app"),
  "another popup": () => UiActions.showPopup("purchase-error"),
  terms: () => UiActions.showPopup("terms-and-conditions"),
  "hide popup": UiActions.hideCurrentPopup,
  "hide overlay": UiActions.hideCurrentOverlay,
};

/** Shows how screens come, go and take each other's place. */
function StageGallery() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    SoundPlayer.initialize(false);
    // `PAGE_FILTERS` lets screens show by page, and nothing else in the gallery chooses one.
    dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  }, [dispatch]);
  return (
    <>
      <Stage />
      <div className={classes.controls}>
        {Object.entries(actions).map(([name, act]) => (
          <Button key={name} onAction={() => dispatch(act())}>
            {name}
          </Button>
        ))}
      </div>
    </>
  );
}

export default StageGallery;
