import { pictureUrl } from "#assets/pictures/picture-url.ts";

/** Fetches what must show at once when it is wanted, even when the network is gone. */
export function preloadPictures() {
  const urls = [
    pictureUrl("icon-warning"),
    pictureUrl("bg-yellow-no-connection"),
    pictureUrl("bg-red-error"),
    pictureUrl("loader-content"),
    pictureUrl("mystery-box"),
    pictureUrl("mystery-text"),
    pictureUrl("mystery-lobby-badge"),
  ];
  for (const href of urls) {
    const link = document.createElement("link");
    document.head.append(Object.assign(link, { rel: "preload", as: "image", href }));
  }
}
