import { useAppSelector } from "#core/store/hooks.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import classes from "./tessaline-background.module.css";

/** The game's own picture, out of focus, beside a game that keeps its shape on wider screens. */
export function TessalineBackground() {
  const { loadingImageUrl } = useAppSelector(CurrentGameSelectors.currentlyPlaying) ?? {};
  return (
    loadingImageUrl && <img className={classes.tessaline_play_background} src={loadingImageUrl} alt="" />
  );
}
