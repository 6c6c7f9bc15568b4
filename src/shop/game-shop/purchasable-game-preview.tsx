/*
 * Shows up to two teasers of a game in a row, and a large copy of the one that the player taps. A
 * teaser is a source with its cache path, or undefined if the game has no source for it, and then
 * nothing is drawn. The only state is the enlarged picture: a tap on a framed one sets it, a tap
 * on the large one clears it.
 */
import { useState } from "react";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./purchasable-game-preview.module.css";
import { Youtube } from "./youtube.tsx";

/** Two looks into the game. A film takes the place of the first; a tap enlarges a picture. */
export function PurchasableGamePreview({ game }: { game: GameRecord }) {
  // Holds the picture itself, not its side, so the large copy stays what was tapped even if the
  // game changes.
  const [enlarged, setEnlarged] = useState<Picture>();
  const left = pictureOf(game, game.teaserLeftImageUrl, ImageCachePaths.GAME_TEASER_LEFT_IMAGE);
  const right = pictureOf(game, game.teaserRightImageUrl, ImageCachePaths.GAME_TEASER_RIGHT_IMAGE);
  // With a film, the left picture leaves this list but still serves as the film's placeholder.
  // Without a film and with only a left source, the list is [left, undefined], and one frame is
  // drawn.
  const pictures = [game.youtubeId ? undefined : left, right];
  return (
    <div className={classes.row}>
      {game.youtubeId && <Youtube youtubeId={game.youtubeId} gameId={game.id} placeholder={left} />}
      {pictures.map(
        (picture) =>
          picture && (
            <GoldenFrame key={picture.cachePath} styleCSS="less-radius">
              <TouchClick nodeName="div" onAction={() => setEnlarged(picture)}>
                <div className={classes.picture}>
                  <CachedImage {...picture} />
                </div>
              </TouchClick>
            </GoldenFrame>
          ),
      )}
      {enlarged && (
        <TouchClick nodeName="div" onAction={() => setEnlarged(undefined)}>
          <div className={classes.enlarged}>
            <CachedImage {...enlarged} />
          </div>
        </TouchClick>
      )}
    </div>
  );
}

export interface Picture {
  src: string;
  cachePath: string;
}

/**
 * An empty source counts as none, just like null. The game's id goes into the path to keep the
 * pictures of different games apart; the path is also the React key above.
 */
const pictureOf = ({ id }: GameRecord, src: string | null | undefined, path: string): Picture | undefined =>
  src ? { src, cachePath: replaceToken(path, "gameId", id) } : undefined;
