/*
 * Shows a short transition screen that closes itself. The overlay's type decides everything: how
 * long it stays, which way the animation goes, and whether there is a text, which only the intro
 * has. The timer and a tap dispatch the same action, so it doesn't matter which comes first.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./highroller-levels-passage.module.css";

type HighrollerLevelsPassageProps = OverlayProps<"highroller-levels-intro" | "highroller-levels-outro">;

const DURATION_MS = { "highroller-levels-intro": 3000, "highroller-levels-outro": 1300 };

/** Into the lobby of the high rollers, and out of it. It goes by itself, and sooner with a tap. */
export default function HighrollerLevelsPassage({ overlayType }: HighrollerLevelsPassageProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const end = setTimeout(() => dispatch(UiActions.hideOverlay(overlayType)), DURATION_MS[overlayType]);
    // After a tap the timer is still running. Without this it could later close an overlay of the
    // same type that was opened in the meantime.
    return () => clearTimeout(end);
  }, [overlayType, dispatch]);
  const isIntro = overlayType === "highroller-levels-intro";
  return (
    <TouchClick nodeName="div" onAction={() => dispatch(UiActions.hideOverlay(overlayType))}>
      <div className={classes.screen}>
        <div>
          <div className={classes[isIntro ? "in" : "out"]} />
          {isIntro && (
            <>
              <h1 className={classes.header}>{t("lobby.filter.highrollers")}</h1>
              <p className={classes.text}>
                {t("overlays.highrollerLevels.onboardingScreen4.allPlayers.body")}
              </p>
            </>
          )}
        </div>
      </div>
    </TouchClick>
  );
}
