import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { watchForLostPictures } from "#device/images/lost-pictures.ts";
import { FirstScreen } from "./first-screen.ts";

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

/** Asks once more for a picture that was asked for before: it may have got lost. */
export function preloadPictures(...urls: string[]) {
  for (const href of urls) {
    document.head.querySelector(`link[href="${href}"]`)?.remove();
    const link = document.createElement("link");
    document.head.append(Object.assign(link, { rel: "preload", as: "image", href }));
  }
}
