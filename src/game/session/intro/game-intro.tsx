/*
 * Covers the screen with the game's loading picture and, once the game in play is the one this
 * overlay was opened for, lays the title, the details and a close button over it. The game is
 * looked up among the available lobby games; if it isn't there, nothing is drawn and an effect
 * closes the intro. A new league rate found at mounting is stored as seen when the intro goes
 * away.
 */
import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { GameInfoHeader } from "#lobby/cards/decorations/game-info-header.tsx";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { selectNewLeaguePointsDivisor } from "#teams/league/team-league-selectors.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { HighrollerCornerDecoration } from "#vip/highroller/marks/highroller-corner-decoration.tsx";
import { CurrentGameSelectors } from "../current-game-selectors.ts";
import { selectGamePlayGameId } from "../game-play-state.ts";
import { InGameThunks } from "../in-game/in-game-thunks.ts";
import { Certificate } from "./certificate.tsx";
import classes from "./game-intro.module.css";
import { GameIntroDetails } from "./game-intro-details.tsx";
import { LeagueInfo } from "./league-info.tsx";

/** Covers the screen while a game loads, and tells what there is to win in it. */
export default function GameIntro({ gameId }: OverlayProps<"game-intro">) {
  const dispatch = useAppDispatch();
  const game = useAppSelector((state) =>
    LobbySelectors.lobbyGamesAllAvailable(state).find(({ id }) => id === gameId),
  );
  // While the last game still closes, this one can't be left yet.
  const isCurrent = useAppSelector(selectGamePlayGameId) === gameId;
  const supplier = useAppSelector(CurrentGameSelectors.currentlyPlayingGameVersion)?.supplier;
  const isForHighrollers = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  const newDivisor = useAppSelector(selectNewLeaguePointsDivisor);

  // The effect depends on this boolean instead of the record, so a refreshed record of the same
  // game doesn't run it again.
  const isMissing = !game;
  useEffect(() => {
    if (isMissing) dispatch(InGameThunks.closeIntro(gameId));
  }, [isMissing, gameId, dispatch]);
  // State without a setter keeps the value of the first render, whatever the selector gives later.
  const [firstDivisor] = useState(newDivisor);
  useEffect(() => {
    // The work is in the clean-up, because a rate stored as seen is no longer given by the
    // selector: stored at once, it would vanish from the screen while the player reads it. Without
    // a new rate there is nothing to clean up.
    if (firstDivisor) return () => void dispatch(TeamUiThunks.storeLastDivisorSeen(firstDivisor));
  }, [firstDivisor, dispatch]);

  // Has to stay below the hooks, since React needs the same hooks in each render.
  if (!game) return null;
  return (
    <div className={classes.ground} style={{ backgroundColor: game.backgroundColor ?? undefined }}>
      <CachedBackground
        styleCSS="loading-bg"
        src={game.loadingImageUrl ?? undefined}
        cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
      />
      {isCurrent && (
        <div className={classes.content}>
          {isForHighrollers && (
            <div className={classes.jewels}>
              <HighrollerCornerDecoration />
            </div>
          )}
          <CloseButton
            shouldUseSimpleButton
            styleCSS="overlay"
            onAction={() => dispatch(InGameThunks.closeIntro(gameId))}
          />
          <GameInfoHeader title={game.title} slogan={game.slogan} />
          <GameIntroDetails game={game} />
          {newDivisor && <LeagueInfo divisor={newDivisor} />}
          {supplier === "brassmoor" && <Certificate />}
        </div>
      )}
    </div>
  );
}
