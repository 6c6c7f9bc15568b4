/*
 * Plays a film in a golden frame and shows a placeholder picture until the film has loaded and a
 * short delay has passed. The list of overlays in the store decides whether the film is mounted at
 * all, and local state holds whether it is ready.
 */
import { useEffect, useRef, useState } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { YoutubeFilm } from "#ui-kit/frames/youtube-film.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { Picture } from "./purchasable-game-preview.tsx";
import classes from "./youtube.module.css";

/** The player has drawn its first picture by then. */
const DRAWING_MS = 100;

type YoutubeProps = { youtubeId: string; gameId: number; placeholder?: Picture };

/** A film about the game. It stops as soon as its screen is closed, while that still fades away. */
export function Youtube({ youtubeId, gameId, placeholder }: YoutubeProps) {
  // The gameId is compared too, so a shop overlay for another game doesn't keep this film running.
  const isOpen = useAppSelector((state) =>
    selectUi(state)
      .get("overlays")
      .some(({ type, data }) => type === "shop-game" && "gameId" in data && data.gameId === gameId),
  );
  const [isReady, setIsReady] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The ref is read at unmount, so the latest timer is cleared and can't set state afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  const showWhenDrawn = () => {
    timer.current = setTimeout(() => setIsReady(true), DRAWING_MS);
  };
  return (
    <GoldenFrame styleCSS="less-radius">
      <div className={classes.film}>
        {isOpen && <YoutubeFilm youtubeId={youtubeId} onLoad={showWhenDrawn} />}
        <div className={classes[isOpen && isReady ? "placeholder-hidden" : "placeholder"]}>
          {placeholder && <CachedImage {...placeholder} />}
        </div>
      </div>
    </GoldenFrame>
  );
}
