import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { wrapperGameInitialized } from "../bridge/wrapper-actions.ts";
import { CurrentGameSelectors } from "../session/current-game-selectors.ts";
import {
  selectEmbedUrl,
  selectGameSessionData,
  selectGameSessionHighrollerLevel,
} from "../session/game-play-state.ts";
import { InGameThunks } from "../session/in-game-thunks.ts";
import classes from "./in-game-page.module.css";

/** The game that is played, and the way back to the lobby. */
export default function InGamePage() {
  const dispatch = useAppDispatch();
  const game = useAppSelector(CurrentGameSelectors.currentlyPlaying);
  const embedUrl = useAppSelector(selectEmbedUrl);
  const gameMode = useAppSelector(selectGameSessionData)?.gameMode;
  const highrollerLevel = useAppSelector(selectGameSessionHighrollerLevel);
  const tellInitialized = () => {
    if (game && gameMode) dispatch(wrapperGameInitialized({ gameId: game.id, gameMode, highrollerLevel }));
  };
  return (
    <div className={classes.game}>
      {embedUrl && (
        <iframe id="slot" title={game?.title} src={embedUrl} allow="autoplay" onLoad={tellInitialized} />
      )}
      <CloseButton styleCSS="overlay" onAction={() => dispatch(InGameThunks.leaveGame())} />
    </div>
  );
}
