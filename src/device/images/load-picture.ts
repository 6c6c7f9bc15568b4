/** Settles when the browser has the picture. */
export async function loadPicture(url: string) {
  const image = new Image();
  image.src = url;
  await image.decode();
}
