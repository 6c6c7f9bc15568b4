/** Asks once more for a picture that was asked for before: it may have got lost. */
export function preloadPictures(...urls: string[]) {
  for (const href of urls) {
    document.head.querySelector(`link[href="${href}"]`)?.remove();
    const link = document.createElement("link");
    document.head.append(Object.assign(link, { rel: "preload", as: "image", href }));
  }
}
