import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import { watchForLostPictures } from "#device/images/lost-pictures.ts";
import { preloadPictures } from "#device/images/preload-pictures.ts";

/** Fetches what must show at once when it is wanted. */
export function preload() {
  watchForLostPictures();
  // The page that tells of a lost network can't ask for its button then.
  preloadPictures(pictureUrl("btn-big"), pictureUrl("loader-btn-big"));
  FirstScreen.isThere().then(() =>
    preloadPictures(
      pictureUrl("icon-warning"),
      pictureUrl("loader-content"),
      pictureUrl("mystery-box"),
      pictureUrl("mystery-text"),
      pictureUrl("mystery-lobby-badge"),
    ),
  );
}
