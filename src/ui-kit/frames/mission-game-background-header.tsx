import type { ReactNode } from "react";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { CachedBackground } from "../pictures/cached-background.tsx";
import classes from "./mission-game-background-header.module.css";

interface MissionGameBackgroundHeaderProps {
  /** Unknown until the game is loaded, or when it is no longer offered. */
  game?: Pick<GameRecord, "id" | "backgroundColor" | "loadingImageUrl">;
  children?: ReactNode;
}

/** The upper part of a mission's screen: on the picture of its game stands what the team has to do. */
export const MissionGameBackgroundHeader = ({ game, children }: MissionGameBackgroundHeaderProps) => (
  <div className={classes.header} style={{ backgroundColor: game?.backgroundColor ?? undefined }}>
    {game?.loadingImageUrl && (
      <CachedBackground
        styleCSS="positioned-top"
        src={game.loadingImageUrl}
        cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", game.id)}
      />
    )}
    <div className={classes["content-container"]}>
      <div className={classes.briefing}>{children}</div>
    </div>
  </div>
);
