import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import { watchForLostPictures } from "#device/images/lost-pictures.ts";
import { preloadPictures } from "#device/images/preload-pictures.ts";

/** Fetches what must show at once when it is wanted. */
export function preload() {
  watchForLostPictures();
  // The page that tells of a lost network can't ask for its button then.
  preloadPictures(pictureUrl("btn-big"), pictureUrl("loader-btn-big"));
  FirstScreen.isThere().then(() => {
    preloadPictures(
      pictureUrl("icon-warning"),
      pictureUrl("loader-content"),
      pictureUrl("mystery-box"),
      pictureUrl("mystery-text"),
      pictureUrl("mystery-lobby-badge"),
    );
    fetchMoments();
  });
}

/** The app can't begin again for the code of these: what they are about would be over, or what was typed lost. */
const fetchMoments = () =>
  Promise.allSettled([
    import("#accounts/connect/user-switch-loader.tsx"),
    import("#app/lists/pushed-events.ts"),
    import("#friends/screenshots/browser-screenshots.ts"),
    import("#lobby/highlight/highlight-game-popup.tsx"),
    import("#lobby/page/search/game-search.tsx"),
  ]);
