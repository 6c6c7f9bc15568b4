import { useAppSelector } from "#core/store/hooks.ts";
import { FadingImage } from "#ui-kit/pictures/fading-image.tsx";
import { selectLobbyBackgroundImageUrl } from "../theme/ui-theme-state.ts";
import classes from "./lobby-background.module.css";

/** The fair by night. On some days a theme of the server's covers it. */
export function LobbyBackground() {
  const imageUrl = useAppSelector(selectLobbyBackgroundImageUrl);
  return (
    <div className={classes.background}>
      <div className={classes.theme}>{imageUrl && <FadingImage src={imageUrl} />}</div>
    </div>
  );
}
