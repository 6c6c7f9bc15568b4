import { pictureUrl } from "#assets/pictures/picture-url.ts";

/** Fetches what must show at once when it is wanted: also the page that tells of a lost network. */
export function preload() {
  preloadPictures(
    pictureUrl("btn-big"),
    pictureUrl("loader-btn-big"),
    pictureUrl("icon-warning"),
    pictureUrl("loader-content"),
    pictureUrl("mystery-box"),
    pictureUrl("mystery-text"),
    pictureUrl("mystery-lobby-badge"),
  );
  // A font that can't be had is replaced by the system's.
  document.fonts.load("1em SourceSansPro-BoldItalic").catch(() => {});
}

export function preloadPictures(...urls: string[]) {
  for (const href of urls) {
    const link = document.createElement("link");
    document.head.append(Object.assign(link, { rel: "preload", as: "image", href }));
  }
}
