/*
 * Shows the frame of a screenshot as specimens, once at rest and once under the overlay seen while
 * it is being pinned. The class names come from the view's own stylesheet, so the nesting here has
 * to follow what those styles expect.
 */
import { Specimens } from "#gallery/specimens.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./screenshot-image-view.module.css";
import gallery from "./screenshot-image-view-gallery.module.css";

export default function ScreenshotImageViewGallery() {
  // Each key of `of` arrives as `look`. Only "print" is checked, so a further key would be drawn
  // with the pinning overlay too.
  return (
    <Specimens title="Screenshots" of={{ print: false, "being pinned": true }}>
      {(look) => (
        <div className={gallery.place}>
          <div className={classes["image-box"]}>
            <div className={classes["image-container"]}>
              <div className={gallery.picture} />
            </div>
            {look === "print" ? (
              <div className={classes["fullscreen-toggle"]} />
            ) : (
              <>
                <div className={classes["image-uploading-overlay"]}>
                  <div className={classes["uploading-text"]}>Pinning</div>
                  <div className={classes["loader-positioner"]}>
                    <LoaderContent styleCSS="loader" />
                  </div>
                </div>
                <div className={classes["fullscreen-toggle-uploading"]} />
              </>
            )}
          </div>
        </div>
      )}
    </Specimens>
  );
}
