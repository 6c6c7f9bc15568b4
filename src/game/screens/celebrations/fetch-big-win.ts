import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { preloadPictures } from "#device/images/preload-pictures.ts";

/** The first spin may win. A celebration that waits for its pictures is none. */
export function fetchBigWin() {
  // What doesn't come now is fetched again when it is needed.
  import("./big-win.tsx").catch(() => {});
  preloadPictures(
    pictureUrl(`big-win-text-${I18n.getLocalizedImage("bigWin")}`),
    pictureUrl("rays-and-shine"),
    pictureUrl("sunbeams"),
    pictureUrl("btn-bg-red"),
  );
}
