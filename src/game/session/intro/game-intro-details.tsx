/*
 * Composes the body of the intro from the game's record and the wrapper's loading state: an info
 * panel on either side, and a foot with the late-loading report, the session's notes and the
 * progress bar. The notes go straight from their hook into the rotating box, while the bar and the
 * loading text both hang on one progress number.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { InstallProgressBar } from "#ui-kit/loading/install-progress-bar.tsx";
import { LoadingText } from "#ui-kit/loading/loading-text.tsx";
import { FadingInfoBox } from "./fading-info-box.tsx";
import { GameInfo } from "./game-info.tsx";
import classes from "./game-intro-details.module.css";
import { ReportLoadingError } from "./report-loading-error.tsx";
import { useSessionNotes } from "./use-session-notes.ts";

/** What the game has to offer, what it is played for this time, and how far it has loaded. */
export function GameIntroDetails({ game }: { game: GameRecord }) {
  const { gameState } = useAppSelector(selectGameWrapper);
  // Any state but "Loading", and no state at all, counts as 100. At 40 the bar gets 40 and the
  // loading text is absent.
  const progress = gameState?.name === "Loading" ? gameState.loadingProgress : 100;
  return (
    <>
      <GameInfo
        styleCSS="left"
        title={game.loadingLeftTitle}
        text={game.loadingLeftText}
        imageUrl={game.loadingLeftImageUrl}
      />
      <GameInfo
        styleCSS="right"
        title={game.loadingRightTitle}
        text={game.loadingRightText}
        imageUrl={game.loadingRightImageUrl}
      />
      <div className={classes.foot}>
        <ReportLoadingError />
        <FadingInfoBox blocks={useSessionNotes(game)} />
        <div className={classes.progress}>
          <InstallProgressBar progress={progress} />
          {progress === 100 && (
            <div className={classes.status}>
              <LoadingText />
            </div>
          )}
        </div>
      </div>
    </>
  );
}
