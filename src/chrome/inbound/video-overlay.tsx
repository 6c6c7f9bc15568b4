import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { YoutubeFilm } from "#ui-kit/frames/youtube-film.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./video-overlay.module.css";

/** A film to which a link or a message has led. It stops as soon as it is closed, while the screen still fades away. */
export default function VideoOverlay({ youtubeId }: OverlayProps<"video">) {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => overlayTypesAsList(state).includes("video"));
  return (
    <div className={classes.screen}>
      <GoldenFrame styleCSS="less-radius">
        <div className={classes.film}>
          <LoaderContent styleCSS="loader" />
          {isOpen && <YoutubeFilm youtubeId={youtubeId} />}
        </div>
      </GoldenFrame>
      <CloseButton
        shouldUseSimpleButton
        styleCSS="overlay"
        onAction={() => dispatch(UiActions.hideOverlay("video", { youtubeId }))}
      />
    </div>
  );
}
