/*
 * Announces that bundles are open to the player, and offers a way to the lobby. Showing the
 * overlay is what marks the bundles as introduced; the buttons only decide where the player goes
 * next. Closing hides the overlay, while the main button also leads to the lobby if the player is
 * elsewhere.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { goToLobbyFromOverlay } from "#lobby/state/go-to-lobby-thunks.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { markBundlesAsIntroduced } from "../introduce-bundles-thunks.ts";
import { HighrollerCornerDecoration } from "../marks/highroller-corner-decoration.tsx";
import classes from "./highroller-bundles-available.module.css";

/** The player may sit down with the high rollers from now on. */
export default function HighrollerBundlesAvailable() {
  const dispatch = useAppDispatch();
  const isInLobby = useAppSelector(PageSelectors.current) === "LOBBY";
  // The empty list makes this run on mount and not on later renders, so the mark is set however
  // the player leaves. React takes what the function returns as a cleanup, so it must return
  // nothing or a function.
  useEffect(markBundlesAsIntroduced, []);
  const hide = () => dispatch(UiActions.hideOverlay("highroller-bundles-available"));
  const goThere = () => {
    // In the lobby there is nowhere to go, so hiding is enough, and popups are left alone. From
    // another page the move to the lobby is dispatched first, then the hiding of the less
    // important popups.
    if (isInLobby) return hide();
    dispatch(goToLobbyFromOverlay({ type: "highroller-bundles-available" }));
    dispatch(UiActions.hideNotImportantPopups());
  };
  return (
    <Background styleCSS="level-up-highroller">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />
      <HighrollerCornerDecoration />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <div className={classes.rays}>
            <AnimatedRays styleCSS="blue" />
          </div>
          <div className={classes.diamond} />
          <h1 className={classes.header}>{t("highrollerRooms.unlocked.header")}</h1>
          <p className={classes.text}>{t("highrollerRooms.unlocked.body")}</p>
          <Button styleCSS="small" onAction={goThere}>
            {t("overloadError.reload")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
