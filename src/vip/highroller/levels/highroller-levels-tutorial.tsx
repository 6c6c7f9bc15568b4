/*
 * Explains the levels on a full screen and lists the highest bet of each. Two overlays share it:
 * the overlay's type picks the headline, while the text below depends on whether a game is
 * embedded at that moment. Opening the screen is enough to record it as seen in the store. The
 * button and the optional close button both lead to the same action, which hides the current
 * overlay.
 */
import { useEffect } from "react";
import { HIGHROLLER_LEVELS } from "#core/constants.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { BetLimits } from "#game/session/bets/bet-limits.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { uiLobbyHighrollerOnboardingSeen } from "#lobby/state/ui-lobby-actions.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { HighrollerCornerDecoration } from "../marks/highroller-corner-decoration.tsx";
import classes from "./highroller-levels-tutorial.module.css";

/**
 * A further overlay type added here would get the headline for established players, since only the
 * general tutorial is compared by name.
 */
type HighrollerLevelsTutorialProps = OverlayProps<
  "highroller-levels-general-tutorial" | "highroller-levels-established-tutorial"
>;

/** What the levels of a game bring. Who knows the high games from before hears first that they have changed. */
export default function HighrollerLevelsTutorial({
  overlayType,
  shouldRenderCloseButton,
}: HighrollerLevelsTutorialProps) {
  const dispatch = useAppDispatch();
  const isInGame = useAppSelector(isGameEmbedded);
  // These are the limits by level, without the adjustments that getMaxBetForGame makes for a
  // single game. A level without an entry is shown with a highest bet of 0.
  const limits = useAppSelector(BetLimits.selectBetLimitsPerHighrollerLevel);
  // Runs when the screen appears and not when it is closed, so the tutorial counts as seen however
  // the player leaves it.
  useEffect(() => {
    dispatch(uiLobbyHighrollerOnboardingSeen({ hasSeenHighrollerOnboarding: true }));
  }, [dispatch]);
  const hide = () => dispatch(UiActions.hideCurrentOverlay());
  return (
    <Background styleCSS="level-up-highroller">
      {shouldRenderCloseButton && <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />}
      <HighrollerCornerDecoration />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <h1 className={classes.header}>
            {t(
              overlayType === "highroller-levels-general-tutorial"
                ? "lobby.filter.highrollers"
                : "overlays.highrollerRooms.onboardingScreen1.established.header",
            )}
          </h1>
          <p className={classes.text}>
            {t(
              isInGame
                ? "overlays.highrollerRooms.onboardingScreen1.establishedPlayers.body2"
                : "overlays.highrollerLevels.onboardingScreen4.allPlayers.body",
            )}
          </p>
          <div className={classes.levels}>
            {HIGHROLLER_LEVELS.map((number) => (
              <div key={number} className={classes.level}>
                <div className={classes.diamond}>{number}</div>
                {t("popups.xp.maxBet")}
                <b>{formatCredits(limits[number]?.maxBet ?? 0)}</b>
              </div>
            ))}
          </div>
          <Button styleCSS="medium" alternateKey="SPACEBAR" onAction={hide}>
            {t("common.letsgo")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
