/*
 * Shows the cached pictures in the gallery: the background once for each look in its stylesheet,
 * and the plain picture with and without a source. Both use the same photo and title, so that
 * specimens differ only in look or state.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { Specimens } from "#gallery/specimens.tsx";
import backgrounds from "./cached-background.module.css";
import { CachedBackground } from "./cached-background.tsx";
import { CachedImage } from "./cached-image.tsx";
import classes from "./pictures-gallery.module.css";

/**
 * `picture` is the class of the inner box, so it is taken out before the remaining class names
 * become specimens.
 */
const { picture: _, ...looks } = backgrounds;
const photo = { src: pictureUrl("lobby-bg"), cachePath: "gallery" };
const title = "Quillora Golden Reef Deluxe";

export default function PicturesGallery() {
  return (
    <>
      <Specimens title="A cached picture under a title" of={looks}>
        {(look) => (
          <div className={classes.room}>
            <CachedBackground {...photo} styleCSS={look}>
              {title}
            </CachedBackground>
          </div>
        )}
      </Specimens>
      <Specimens title="A cached picture" of={{ there: photo.src, "not yet there": undefined }}>
        {(state) => (
          <div className={classes.room}>
            <CachedImage
              cachePath={photo.cachePath}
              src={state === "there" ? photo.src : undefined}
              placeholder={title}
            />
          </div>
        )}
      </Specimens>
    </>
  );
}
